namespace Engine.Timing.Animation;

/// <summary>Blends the values that an animator's clips give one property over its rest value.</summary>
sealed class AnimatedProperty(Component target, Property property)
{
    readonly bool isAngle = property == Property.Rotation;
    Vector4 restValue;
    Vector4 blended;
    Vector4 trackValue;
    float trackWeight; // how much of the value comes from the current track's clips
    float maxWeight; // the largest weight of any track
    Axes ownedAxes;
    bool animated;

    public bool Is(Component component, Property other) => component == target && other == property;

    /// <summary>Takes the property over from any earlier tween.</summary>
    public void Claim(Tween playback)
    {
        target.App.Tweens.Claim(playback, target, property, property.Axes);
        ownedAxes = property.Axes;
    }

    public void Release(Component component, Property other, Axes axes)
    {
        if (component == target && property.SameAs(other))
            ownedAxes &= ~axes;
    }

    public void BeginPose()
    {
        if (!animated)
            restValue = ToBlendSpace(property.Get(target));
        blended = restValue;
        maxWeight = 0;
    }

    /// <summary>Scales down what the track has blended so far, to make room for a clip of this weight.</summary>
    public void FadeOut(float weight)
    {
        weight = Snap(weight);
        trackValue *= (1 - weight);
        trackWeight *= (1 - weight);
    }

    public void Blend(Vector4 value, float weight)
    {
        weight = Snap(weight);
        trackValue += ToBlendSpace(value) * weight;
        trackWeight += weight;
    }

    public void EndTrack()
    {
        blended = blended * (1 - trackWeight) + trackValue;
        maxWeight = Math.Max(maxWeight, trackWeight);
        trackValue = default;
        trackWeight = 0;
    }

    /// <summary>Writes the blended value, or restores the rest value once no clip animates the property.</summary>
    public void Apply()
    {
        if ((animated || maxWeight > 0) && ownedAxes != 0)
            property.Set(
                target,
                isAngle ? new(MathF.Atan2(blended.Y, blended.X) * 180 / MathF.PI) : blended,
                ownedAxes
            );
        animated = maxWeight > 0 && ownedAxes != 0;
    }

    float Snap(float weight) => property.Discrete ? MathF.Round(weight) : weight;

    /// <summary>Angles are blended as points on a circle, so that 350 to 10 degrees takes the short way.</summary>
    Vector4 ToBlendSpace(Vector4 value)
    {
        if (!isAngle)
            return value;
        var (sin, cos) = MathF.SinCos(value.X * MathF.PI / 180);
        return new(cos, sin, 0, 0);
    }
}
