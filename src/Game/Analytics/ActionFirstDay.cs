namespace Game.Analytics;

/// <summary>How the first day goes.</summary>
[Unbuilt]
public sealed class ActionFirstDay : Analyze
{
    public void OnRoundStart() { }
    public void OnCrush(int lines) { }
    public void OnScoreChange(int score) { }
    public void OnGameEnd(int score) { }
}
