namespace Engine.Timing.Tweening;

/// <summary>The value between two others at progress t, which runs from 0 to 1 and may overshoot.</summary>
public delegate Vector4 Interpolation(Vector4 from, Vector4 to, float t);

/// <summary>
/// Tweens one property of a component. Without a start value it starts from the value found when its delay ends.
/// </summary>
public sealed class PropertyTween : Tween
{
    static readonly Interpolation linear = static (from, to, t) => from + (to - from) * t;

    readonly Property property;
    readonly Axes axes;
    readonly Vector4? explicitStart;
    readonly Vector4 to;
    readonly Interpolation interpolate;
    Axes ownedAxes;
    Vector4? start;
    bool relative;

    public PropertyTween(
        Component target,
        Property property,
        Axes axes,
        Vector4? from,
        Vector4 to,
        float seconds,
        Ease? ease = null,
        Interpolation? interpolate = null
    )
        : base(target, seconds, ease ?? Ease.OutQuad)
    {
        this.property = property;
        this.axes = axes;
        ownedAxes = axes;
        explicitStart = from;
        this.to = to;
        this.interpolate = interpolate ?? linear;
    }

    /// <summary>Treats the target value as an offset from the start.</summary>
    public PropertyTween Relative()
    {
        relative = true;
        return this;
    }

    protected override void ApplyStart()
    {
        if (explicitStart is { } from)
            property.Set(Owner, from, ownedAxes);
    }

    protected override void Apply(double t)
    {
        var from = start ??= explicitStart ?? property.Get(Owner);
        property.Set(Owner, interpolate(from, relative ? from + to : to, (float)t), ownedAxes);
    }

    protected override void Claim() => Owner.App.Tweens.Claim(this, Owner, property, axes);

    internal override void Release(Component target, Property property, Axes axes)
    {
        if (target != Owner || !property.SameAs(this.property))
            return;
        ownedAxes &= ~axes;
        if (ownedAxes == 0)
            Kill();
    }

    internal override void Revive()
    {
        base.Revive();
        ownedAxes = axes;
    }
}
