namespace Engine.Timing.Tweening;

/// <summary>
/// A named tween attached to a node, paused until it is played and replayable. "in" and "out" play when a screen opens
/// and closes.
/// </summary>
public sealed class Motion(string id, Func<Node, Tween> make) : Component
{
    Tween? tween;

    public string Id => id;
    public Tween Tween => tween ??= make(Node).Pause();
}
