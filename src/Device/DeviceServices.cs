using Device.Analytics;
using Device.Experiments;

namespace Device;

/// <summary>Registers local stand-ins for the phone's services. No data leaves this machine.</summary>
public static class DeviceServices
{
    const int ApiLevel = 33;

    /// <summary>Must be called before the game's first frame.</summary>
    public static void Connect(App app)
    {
        app.MakeCurrent();
        app.Phone.Add(new("android.os.Build$VERSION") { ["SDK_INT"] = () => ApiLevel });
        AnalyticsService.Create();
        ExperimentService.Create();
    }
}
