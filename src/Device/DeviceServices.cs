using Device.Activity;
using Device.Ads;
using Device.AdvertisingId;
using Device.Analytics;
using Device.Browser;
using Device.Chat;
using Device.Crashes;
using Device.Experiments;
using Device.Facts;
using Device.Identifier;
using Device.LifeCycle;
using Device.Links;
using Device.Notifications;
using Device.Photos;
using Device.Push;
using Device.Sharing;
using Device.SignIn;
using Device.Vibrator;

namespace Device;

/// <summary>
/// Registers local stand-ins for the phone's services. Only sign-in and the help chat send data, to the servers that the
/// settings name.
/// </summary>
public static class DeviceServices
{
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
        FactsService.Create();
        ActivityService.Create();
        LinkService.Create();
        BrowserService.Create();
        SharingService.Create();
        PhotoService.Create();
        ChatService.Create();
        VibratorService.Create();
        AdvertisingIdService.Create();
        AttributionEventService.Create();
        AnalyticsService.Create();
        ExperimentService.Create();
        LuidService.Create();
        FirebaseService.Create();
        FacebookService.Create();
        CrashService.Create();
        PushService.Create();
        NotificationPermission.Create();
        AlarmService.Create();
        AdService.Create();
        LifeCycleService.Create();
    }
}
