using Device.Analytics;
using Device.Crashes;
using Device.Experiments;
using Device.Identifier;
using Device.LifeCycle;
using Device.Notifications;
using Device.Push;
using Device.SignIn;

namespace Device;

/// <summary>Registers local stand-ins for the phone's services. No data leaves this machine.</summary>
public static class DeviceServices
{
    const int ApiLevel = 33;

    /// <summary>Connects the services, adds the game and tells it of its launch, without running a frame.</summary>
    public static void Launch(App app, Component game)
    {
        Connect(app);
        app.Root.Add(game);
        LifeCycleService.Instance.Launch();
    }

    /// <summary>Must be called before the game's first frame.</summary>
    public static void Connect(App app)
    {
        app.MakeCurrent();
        app.Phone.Add(new("android.os.Build$VERSION") { ["SDK_INT"] = () => ApiLevel });
        app.Phone.Add(new("com.oskaro.engine.Utils"));
        AnalyticsService.Create();
        ExperimentService.Create();
        LuidService.Create();
        FirebaseService.Create();
        FacebookService.Create();
        CrashService.Create();
        PushService.Create();
        NotificationPermission.Create();
        AlarmService.Create();
        LifeCycleService.Create();
    }
}
