namespace Engine.Timing.Animation;

/// <summary>One property that clips change: what it is without them, and what they make of it together.</summary>
sealed class AnimatedProperty(Component of, Property property)
{
    readonly bool isAngle = property == Property.Rotation;
    Vector4 restValue;
    Vector4 blended;
    Vector4 trackValue;
    float trackWeight;
    float maxWeight; // how much of the value comes from clips: of this track, and of any
    Axes ownedAxes;
    bool animated;

    public bool Is(Component component, Property other) => component == of && other == property;

    /// <summary>A tween on the same property ends.</summary>
    public void Claim(Tween by)
    {
        of.App.Tweens.Claim(by, of, property, property.Axes);
        ownedAxes = property.Axes;
    }

    public void Release(Component component, Property other, Axes lanes)
    {
        if (component == of && property.SameAs(other))
            ownedAxes &= ~lanes;
    }

    public void BeginPose()
    {
        if (!animated)
            restValue = ToBlendSpace(property.Get(of));
        blended = restValue;
        maxWeight = 0;
    }

    /// <summary>What this track has mixed so far shows less, because another clip comes over it.</summary>
    public void FadeOut(float weight)
    {
        weight = Snap(weight);
        trackValue = trackValue * (1 - weight);
        trackWeight = trackWeight * (1 - weight);
    }

    public void Blend(Vector4 value, float weight)
    {
        weight = Snap(weight);
        trackValue = trackValue + ToBlendSpace(value) * weight;
        trackWeight = trackWeight + weight;
    }

    public void EndTrack()
    {
        blended = blended * (1 - trackWeight) + trackValue;
        maxWeight = Math.Max(maxWeight, trackWeight);
        trackValue = default;
        trackWeight = 0;
    }

    /// <summary>Once no clip changes it any more, it goes back to what it was.</summary>
    public void Apply()
    {
        if ((animated || maxWeight > 0) && ownedAxes != 0)
            property.Set(of, isAngle ? new(MathF.Atan2(blended.Y, blended.X) * 180 / MathF.PI) : blended, ownedAxes);
        animated = maxWeight > 0 && ownedAxes != 0;
    }

    float Snap(float weight) => property.Discrete ? MathF.Round(weight) : weight;

    /// <summary>Angles are mixed as points on a circle: from 350 degrees to 10 it is not far.</summary>
    Vector4 ToBlendSpace(Vector4 value)
    {
        if (!isAngle)
            return value;
        var (sin, cos) = MathF.SinCos(value.X * MathF.PI / 180);
        return new(cos, sin, 0, 0);
    }
}
