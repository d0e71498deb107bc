using Game.Analytics.Catalogue;

namespace Game.Analytics.Sessions;

public static class AnalyticsDeviceInfo
{
    const int Unknown = -1;

    /// <summary>Memory is in megabytes. The clock rate and the video memory have no portable API.</summary>
    public static void SendDeviceInfo() =>
        GameAnalytics.SendEvent(
            new DeviceInfo
            {
                SystemMem = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
                CpuFrequency = Unknown,
                CpuCount = Environment.ProcessorCount,
                GpuMem = Unknown,
                GpuMulti = 0, // all drawing is done on one thread
            }
        );
}
