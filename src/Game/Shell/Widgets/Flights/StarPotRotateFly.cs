/*
 * A picture with sparkles for FlyAnimWidget to fly. Its hooks set the small scale and start the
 * sparkles at birth, then stop them on return to the pool, so each reuse begins alike.
 */
namespace Game.Shell.Widgets.Flights;

/// <summary>A flying picture that grows as it starts and trails sparkles.</summary>
public sealed class StarPotRotateFly : FlyThing
{
    readonly Particles sparkles = new(ParticlePresets.Sparkles, ParticlePresets.MaxSparkles) { Size = new(180) };

    public StarPotRotateFly(Sprite picture)
    {
        Size = new(96);
        this.With(sparkles, new Image(picture) { Anchor = Anchor.Fill, BlocksPointer = false });
    }

    public float scaleDuration { get; init; } = .3f;

    public override void OnBorn()
    {
        Scale = new(.4f);
        sparkles.Rate = 40;
    }

    /// <summary>
    /// Runs only for a leg marked IsHead; without one the picture stays at .4 scale.
    /// </summary>
    public override void OnFlyStarted() => this.ScaleTo(1, scaleDuration);

    public override void OnRecovered() => sparkles.Rate = 0;
}
