/*
 * Flies one pooled icon to a target and then returns it to the pool. Fly first resets position,
 * scale and alpha, because a reused item still has the end state of its last flight, and then runs
 * a single sequence that ends in the despawn.
 */
namespace Game.Props.Effects;

/// <summary>A won rotate item that spins as it flies to the rotate button.</summary>
sealed class ComboRotateAnimItem : Node
{
    const float GrowSeconds = .3f;
    const float MoveSeconds = .7f;
    /// <summary>
    /// Growing plus moving, 1 second in all; the start delay, burst and fade are not counted.
    /// </summary>
    public const float FlightSeconds = GrowSeconds + MoveSeconds;

    readonly Image icon = new(Sprites.MarkRotate) { Size = new(120), BlocksPointer = false };
    readonly Particles burst = new(ParticlePresets.Sparkles, ParticlePresets.MaxSparkles);

    public ComboRotateAnimItem() => this.With(icon, burst);

    protected override void OnEnable() => icon.RotateTo(-360, 1, Ease.Linear, from: 0).Loop(-1);

    public void Fly(Vector2 from, Node target, float delay)
    {
        Position = from;
        Scale = default;
        icon.Alpha = 1;
        new Sequence(this)
            .Append(this.ScaleTo(1, GrowSeconds, Ease.OutBack))
            .Append(this.MoveTo(target.WorldCenter, MoveSeconds, Ease.InExpo, world: true))
            .Join(this.ScaleTo(.8f, MoveSeconds))
            .Append(() => burst.Burst(10))
            .Append(icon.FadeTo(0, .3f))
            .AppendDelay(.2f)
            .After(delay)
            .Then(() => GameObjectPool.Instance.Despawn(this));
    }
}
