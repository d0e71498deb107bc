namespace Game.Ads;

/// <summary>The floating reward window. It stays hidden, because no offer is made yet.</summary>
[Unbuilt]
public sealed class FloatWindowRewardUI : Node
{
    public void Apply() => Active = false;

    public void DisApply() => Active = false;

    /// <param name="rotateFallTarget">The node that the won rotate items fly to.</param>
    public void Show(Node? rotateFallTarget) { }

    public void Close() { }
}
