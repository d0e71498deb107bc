using Game.Board;

namespace Game.Online;

/// <summary>The player among those next to them, between a game and its result. As long as nobody knows the ranks, it goes as soon as it has come.</summary>
[Unbuilt]
public sealed class LeaderboardWidget : Node
{
    public event Action? DisAppearAction;

    public void Apply(int bestScore, int prevBestScore) => Run(Leave());

    public void ApplyForNewResult(DashType type, int bestDashScore, int bestScore, int prevBestScore) => Run(Leave());

    IEnumerator<Wait> Leave()
    {
        yield return Wait.Frame;
        DisAppearAction?.Invoke();
        Destroy();
    }
}
