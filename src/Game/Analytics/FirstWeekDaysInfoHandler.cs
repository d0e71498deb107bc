namespace Game.Analytics;

[Unbuilt]
public static class FirstWeekDaysInfoHandler
{
    public static void OnBreakRecord() { }
    public static void OnCombo() { }
    public static void OnFinishNormalGame() { }
}
