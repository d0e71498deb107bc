namespace Game.Progression.Trophies;

/// <summary>The board's trophy effect: the new cup drops in and knocks the old one away, or flies in from the middle.</summary>
public sealed class TrophyUpdateEffectTween : TrophyEffect
{
    const float DropHeight = 2000;
    const float ImpactSeconds = 1.6f;
    const float ShowSeconds = 1.75f;
    const float FlightSeconds = .6f;
    const float BigScale = 2.4f;

    static readonly Vector2 knockedAwayTo = new(1500, 1500);

    readonly Image rays = new(Sprites.Rays)
    {
        Size = new(800),
        BlocksPointer = false,
        Active = false,
    };
    readonly Particles sparkles = new(ParticlePresets.Sparkles, ParticlePresets.MaxSparkles);

    public TrophyUpdateEffectTween()
    {
        this.With(rays, sparkles);
        rays.MoveToBack();
    }

    protected override Tween PlayUpdate()
    {
        NewTrophy.Position = new(0, DropHeight);
        NewTrophy.Active = true;
        return new Sequence(this)
            .Append(NewTrophy.MoveYTo(0, ImpactSeconds, Ease.InExpo))
            .Insert(ImpactSeconds - .05f, Squash(OldTrophy, new(1.4f, .6f), .05f))
            .Insert(ImpactSeconds, Squash(NewTrophy, new(1.3f, .8f), .1f))
            .Insert(ImpactSeconds, Sparkle)
            .Insert(ImpactSeconds, OldTrophy.MoveTo(knockedAwayTo, .8f))
            .Join(OldTrophy.RotateTo(-480, .8f, Ease.Linear))
            .AppendDelay(.4f);
    }

    protected override Tween PlayUnlock()
    {
        BigTrophy.WorldPosition = rays.WorldPosition = Page.At(540, 876);
        BigTrophy.Scale = default;
        BigTrophy.Active = rays.Active = true;
        rays.Alpha = 0;
        return new Sequence(this)
            .Append(BigTrophy.ScaleTo(BigScale, .4f, Ease.OutBack))
            .Join(rays.FadeTo(1, .4f))
            .Join(rays.RotateTo(-12, ShowSeconds, Ease.Linear, from: 0))
            .Insert(ShowSeconds, BigTrophy.MoveYTo(0, FlightSeconds, Ease.OutBack))
            .Join(BigTrophy.MoveXTo(0, FlightSeconds))
            .Join(BigTrophy.ScaleTo(1, FlightSeconds))
            .Join(rays.FadeTo(0, .2f))
            .Join(OldTrophy.FadeTo(0, .3f))
            .Append(Sparkle)
            .AppendDelay(.3f);
    }

    protected override void ResetAnimationState()
    {
        base.ResetAnimationState();
        rays.Active = false;
    }

    void Sparkle() => sparkles.Burst(12);

    static Tween Squash(Node node, Vector2 scale, float seconds) => node.ScaleTo(scale, seconds).Loop(2, yoyo: true);
}
