using Game.Analytics.Catalogue;

namespace Game.Analytics.Senders;

public static class AnalyticsDeviceInfo
{
    const int Unknown = -1;

    /// <summary>Reports memory in megabytes and the processor count. The other values have no portable API.</summary>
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
