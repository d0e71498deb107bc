namespace Engine.Timing.Tweening;

/// <summary>
/// A tween that a screen's template carries under a name: "in" and "out" play when the screen comes and goes.
/// It rests until it is told to play, and starts anew as often as wanted.
/// </summary>
public sealed class Motion(string id, Func<Node, Tween> make) : Component
{
    Tween? tween;

    public string Id => id;
    public Tween Tween => tween ??= make(Node).Pause();
}
