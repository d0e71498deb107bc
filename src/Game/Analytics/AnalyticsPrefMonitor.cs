namespace Game.Analytics;

[Unbuilt]
public static class AnalyticsPrefMonitor
{
    public static void Init() { }
    public static void SendPerfMonitor(string step) { }
}
