namespace Game.Modes.Results;

/// <summary>Turns for a video, after a game. Nobody is in the group that gets the offer, so it stays out of sight.</summary>
[Unbuilt]
public sealed class ResultVideoWidget : Node
{
    public void Apply(int curScore, int bestScore, EGameMode curGameMode) { }

    public void DisApply() => Active = false;
}
