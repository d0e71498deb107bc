namespace Game.Ads;

/// <summary>The window itself. As none is ever offered, it stays out of sight.</summary>
[Unbuilt]
public sealed class FloatWindowRewardUI : Node
{
    public void Apply() => Active = false;

    public void DisApply() => Active = false;

    /// <param name="rotateFallTarget">Where the turns that were won fly to.</param>
    public void Show(Node? rotateFallTarget) { }

    public void Close() { }
}
