using Game.Analytics.Catalogue;

namespace Game.Analytics.Senders;

public static class AnalyticsDeviceInfo
{
    const int Unknown = -1;

    /// <summary>Megabytes and processors. The rest no machine tells without being asked in its own way.</summary>
    public static void SendDeviceInfo() =>
        GameAnalytics.SendEvent(
            new DeviceInfo
            {
                SystemMem = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20),
                CpuFrequency = Unknown,
                CpuCount = Environment.ProcessorCount,
                GpuMem = Unknown,
                GpuMulti = Unknown,
            }
        );
}
