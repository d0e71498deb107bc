namespace Game.Analytics;

[Unbuilt]
public static class AnalyticsDeviceInfo
{
    public static void SendDeviceInfo() { }
}
