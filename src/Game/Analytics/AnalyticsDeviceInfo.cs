using Game.Analytics.Catalogue;

namespace Game.Analytics;

public static class AnalyticsDeviceInfo
{
    const int Untold = -1;

    /// <summary>Megabytes and processors. The rest no machine tells without being asked in its own way.</summary>
    public static void SendDeviceInfo() => GameAnalytics.SendEvent(new DeviceInfo
    {
        SystemMem = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
        CpuFrequency = Untold,
        CpuCount = Environment.ProcessorCount,
        GpuMem = Untold,
        GpuMulti = Untold,
    });
}
