/*
 * Interpolates vectors between keyframes, each axis on its own. The constructor works out a slope
 * for every inner keyframe, and At finds the segment around a time and blends its two ends. At
 * least one keyframe is needed, since Length and At both index into the array.
 */
namespace Engine.Timing.Animation;

/// <summary>
/// A value over time, through keyframes sorted by time. The spline never overshoots them, and the value holds before
/// the first and after the last.
/// </summary>
public sealed class Curve
{
    readonly Keyframe[] keys;
    readonly Vector4[] slopes;

    public Curve(params Keyframe[] keys)
    {
        this.keys = keys;
        slopes = new Vector4[keys.Length];
        for (var i = 1; i < keys.Length - 1; i++)
        {
            var before = Slope(i - 1);
            var after = Slope(i);
            // The harmonic mean stays near the flatter side: slopes 1 and 3 give 1.5. At a peak or
            // a flat stretch the slope stays 0, which prevents overshoot.
            for (var axis = 0; axis < 4; axis++)
                if (before[axis] * after[axis] > 0)
                    slopes[i][axis] = 2 / (1 / before[axis] + 1 / after[axis]);
        }
    }

    public float Length => keys[^1].Time;

    Vector4 Slope(int i) => (keys[i + 1].Value - keys[i].Value) / (keys[i + 1].Time - keys[i].Time);

    public Vector4 At(float time)
    {
        var next = 0;
        // Stops at the first keyframe later than time, so the segment's length is above zero and
        // the last of several keyframes at one time wins.
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        if (next == 0 || next == keys.Length)
            return keys[next == 0 ? 0 : ^1].Value;
        var a = keys[next - 1];
        var b = keys[next];
        var length = b.Time - a.Time;
        var t = (time - a.Time) / length;
        if (a.Ease != null)
            return a.Value + (b.Value - a.Value) * a.Ease.At(t);
        // Without slopes this eases from one value to the other; the last term bends the ends to
        // the stored slopes, which are per second and so are scaled by length.
        var smoothStep = t * t * (3 - 2 * t);
        return a.Value
            + (b.Value - a.Value) * smoothStep
            + length * t * (1 - t) * ((1 - t) * slopes[next - 1] - t * slopes[next]);
    }
}
