namespace Engine.Timing;

/// <summary>One property that clips change: what it is without them, and what they make of it together.</summary>
sealed class Channel(Component of, Property property)
{
    readonly bool turns = property == Property.Rotation;
    Vector4 own;
Vector4 all;
Vector4 track;
    float cover;
float most;                                                       // how much of the value comes from clips: of this track, and of any
    Lanes held;
    bool led;

    public bool Is(Component component, Property other) => component == of && other == property;

    /// <summary>A tween on the same property ends.</summary>
    public void Take(Tween by)
    {
        of.App.Tweens.Claim(by, of, property, property.Lanes);
        held = property.Lanes;
    }

    public void GiveWay(Component component, Property other, Lanes lanes)
    {
        if (component == of && property.Is(other)) held &= ~lanes;
    }

    public void Begin()
    {
        if (!led) own = Point(property.Get(of));
        all = own;
most = 0;
    }

    /// <summary>What this track has mixed so far shows less, because another clip comes over it.</summary>
    public void Dim(float weight)
    {
        weight = Step(weight);
        track = track * (1 - weight);
cover = cover * (1 - weight);
    }

    public void Mix(Vector4 value, float weight)
    {
        weight = Step(weight);
        track = track + Point(value) * weight;
cover = cover + weight;
    }

    public void EndTrack()
    {
        all = all * (1 - cover) + track;
most = Math.Max(most, cover);
        track = default;
cover = 0;
    }

    /// <summary>Once no clip changes it any more, it goes back to what it was.</summary>
    public void Show()
    {
        if ((led || most > 0) && held != 0) property.Set(of, turns ? new(MathF.Atan2(all.Y, all.X) * 180 / MathF.PI) : all, held);
        led = most > 0 && held != 0;
    }

    float Step(float weight) => property.Steps ? MathF.Round(weight) : weight;

    /// <summary>Angles are mixed as points on a circle: from 350 degrees to 10 it is not far.</summary>
    Vector4 Point(Vector4 value)
    {
        if (!turns) return value;
        var (sin, cos) = MathF.SinCos(value.X * MathF.PI / 180);
        return new(cos, sin, 0, 0);
    }
}
