namespace Engine.Timing.Tweening;

/// <summary>The way from one value to another; the share passed runs from 0 to 1, and some eases go beyond.</summary>
public delegate Vector4 Interpolation(Vector4 from, Vector4 to, float t);

/// <summary>One property of one thing. Without a value to start from, it starts from what it finds when it begins.</summary>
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
        Axes lanes,
        Vector4? from,
        Vector4 to,
        float seconds,
        Ease? ease = null,
        Interpolation? course = null
    )
        : base(target, seconds, ease ?? Ease.OutQuad)
    {
        this.property = property;
        this.axes = lanes;
        ownedAxes = lanes;
        explicitStart = from;
        this.to = to;
        this.interpolate = course ?? linear;
    }

    /// <summary>Takes the value as a distance from where it starts.</summary>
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

    internal override void Release(Component of, Property property, Axes lanes)
    {
        if (of != Owner || !property.SameAs(this.property))
            return;
        ownedAxes &= ~lanes;
        if (ownedAxes == 0)
            Kill();
    }

    internal override void Revive()
    {
        base.Revive();
        ownedAxes = axes;
    }
}
