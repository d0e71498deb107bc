namespace Engine.Timing;

/// <summary>The way from one value to another; the share passed runs from 0 to 1, and some eases go beyond.</summary>
public delegate Vector4 Course(Vector4 from, Vector4 to, float t);

/// <summary>One property of one thing. Without a value to start from, it starts from what it finds when it begins.</summary>
public sealed class Change : Tween
{
    static readonly Course line = static (from, to, t) => from + (to - from) * t;

    readonly Property property;
    readonly Lanes lanes;
    readonly Vector4? given;
    readonly Vector4 to;
    readonly Course course;
    Lanes held;
    Vector4? start;
    bool relative;

    public Change(Component target, Property property, Lanes lanes, Vector4? from, Vector4 to, float seconds, Ease? ease = null, Course? course = null)
        : base(target, seconds, ease ?? Ease.OutQuad) {
this.property = property;
this.lanes = lanes;
held = lanes;
given = from;
this.to = to;
this.course = course ?? line;
}

    /// <summary>Takes the value as a distance from where it starts.</summary>
    public Change Relative() { relative = true; return this; }

    protected override void Ready()
    {
        if (given is { } from) property.Set(Owner, from, held);
    }

    protected override void Show(double t)
    {
        var from = start ??= given ?? property.Get(Owner);
        property.Set(Owner, course(from, relative ? from + to : to, (float)t), held);
    }

    protected override void Claim() => Owner.App.Tweens.Claim(this, Owner, property, lanes);

    internal override void GiveWay(Component of, Property property, Lanes lanes)
    {
        if (of != Owner || !property.Is(this.property)) return;
        held &= ~lanes;
        if (held == 0) Kill();
    }

    internal override void Revive()
    {
        base.Revive();
        held = lanes;
    }
}
