/*
 * Runs the flying icon through three hooks: OnBorn resets the pose, OnFlyStarted starts the tweens
 * that change it, and OnRecovered stops the spin.
 */
using Game.Shell.Widgets.Flights;

namespace Game.Props.Rotate;

/// <summary>A rotate item that spins and shrinks while a <see cref="FlyAnimWidget"/> flies it.</summary>
public sealed class BoardRotateFly : FlyThing
{
    readonly Image icon = new(Sprites.MarkRotate) { Anchor = Anchor.Fill, BlocksPointer = false };
    Tween? spin;

    public BoardRotateFly()
    {
        Size = new(96);
        Add(icon);
    }

    public float scale { get; init; } = .8f;
    public float scaleDuration { get; init; } = .5f;

    public override void OnBorn()
    {
        Scale = Vector2.One;
        icon.Rotation = 0;
    }

    public override void OnFlyStarted()
    {
        spin = icon.RotateTo(-360, 1, Ease.Linear, from: 0).Loop(-1);
        this.ScaleTo(scale, scaleDuration);
    }

    /// <summary>
    /// The spin loops without end, so it has to be killed here.
    /// </summary>
    public override void OnRecovered() => spin?.Kill();
}
