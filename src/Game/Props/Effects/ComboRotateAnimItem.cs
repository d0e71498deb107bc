using Game.Foundation.Pools;
using Game.Shell.Kit;

namespace Game.Props.Effects;

/// <summary>A rotate item on its way to its button. It turns while it flies.</summary>
sealed class ComboRotateAnimItem : Node
{
    const float Grow = .3f;
const float Move = .7f;
    public const float FlightSeconds = Grow + Move;

    readonly Image icon = new(Sprites.MarkRotate) { Size = new(120), Solid = false };
    readonly Particles burst = new(Sprays.Sparkles, Sprays.MostSparkles);

    public ComboRotateAnimItem() => this.With(icon, burst);

    protected override void OnEnable() => icon.TurnTo(-360, 1, Ease.Linear, from: 0).Loop(-1);

    public void Fly(Vector2 from, Node target, float delay)
    {
        Position = from;
Scale = default;
icon.Alpha = 1;
        new Sequence(this)
            .Append(this.ScaleTo(1, Grow, Ease.OutBack))
            .Append(this.MoveTo(target.WorldCenter, Move, Ease.InExpo, world: true))
            .Join(this.ScaleTo(.8f, Move))
            .Append(() => burst.Burst(10))
            .Append(icon.FadeTo(0, .3f))
            .Pause(.2f)
            .After(delay)
            .Then(() => GameObjectPool.Instance.Despawn(this));
    }
}
