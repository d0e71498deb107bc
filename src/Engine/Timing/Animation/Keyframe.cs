namespace Engine.Timing.Animation;

/// <summary>
/// A value at a time in seconds. The ease shapes the way to the next keyframe; without one the curve is a smooth
/// spline.
/// </summary>
public readonly record struct Keyframe(float Time, Vector4 Value, Ease? Ease = null)
{
    public Keyframe(float time, float value, Ease? ease = null)
        : this(time, new Vector4(value), ease) { }

    public Keyframe(float time, float x, float y, Ease? ease = null)
        : this(time, new Vector4(x, y, 0, 0), ease) { }

    public Keyframe(float time, SKColorF color, Ease? ease = null)
        : this(time, new Vector4(color.Red, color.Green, color.Blue, color.Alpha), ease) { }
}
