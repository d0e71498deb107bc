namespace Game.Analytics;

[Unbuilt]
public static class RoundStepInfo
{
    public static void LoadRound() { }
    public static void SaveData() { }
    public static void OnRoundEnd() { }
}
