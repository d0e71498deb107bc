using Device.Analytics;
using Device.Experiments;

namespace Device;

/// <summary>The phone that is not there: what it would do for the game is done on this machine, and nothing leaves it.</summary>
public static class DeviceServices
{
    const int ApiLevel = 33;

    /// <summary>Before the game's first step.</summary>
    public static void Connect(App app)
    {
        app.MakeCurrent();
        app.Phone.Add(new("android.os.Build$VERSION") { ["SDK_INT"] = () => ApiLevel });
        AnalyticsService.Create();
        ExperimentService.Create();
    }
}
