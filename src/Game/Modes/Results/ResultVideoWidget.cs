namespace Game.Modes.Results;

/// <summary>Offers rotate items for watching a video. No experiment group gets the offer, so it stays hidden.</summary>
[Unbuilt]
public sealed class ResultVideoWidget : Node
{
    public void Apply(int curScore, int bestScore, EGameMode curGameMode) { }

    public void DisApply() => Active = false;
}
