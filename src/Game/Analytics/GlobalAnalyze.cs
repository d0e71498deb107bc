namespace Game.Analytics;

/// <summary>The milestones of a player's first days.</summary>
[Unbuilt]
public sealed class GlobalAnalyze : Analyze
{
    public void Init() { }
    public void OnAhaHappy() { }
    public void EnterHomePage() { }
    public void OnScoreUpdate(int score) { }
}
