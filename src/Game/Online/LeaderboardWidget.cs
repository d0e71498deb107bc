using Game.Board;

namespace Game.Online;

/// <summary>
/// Shows the player's rank between a game and its result. Without rank data it closes after one frame.
/// </summary>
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
