namespace Engine.Timing.Animation;

/// <summary>A value at a time. An ease says how it goes on from here; without one it runs smoothly through its neighbours.</summary>
public readonly record struct Keyframe(float Time, Vector4 Value, Ease? Ease = null)
{
    public Keyframe(float time, float value, Ease? ease = null)
        : this(time, new Vector4(value), ease) { }

    public Keyframe(float time, float x, float y, Ease? ease = null)
        : this(time, new Vector4(x, y, 0, 0), ease) { }

    public Keyframe(float time, SKColorF color, Ease? ease = null)
        : this(time, new Vector4(color.Red, color.Green, color.Blue, color.Alpha), ease) { }
}

/// <summary>A value over time, given by key points. It never swings beyond them, and rests before the first and after the last.</summary>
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
            for (var lane = 0; lane < 4; lane++)
                if (before[lane] * after[lane] > 0)
                    slopes[i][lane] = 2 / (1 / before[lane] + 1 / after[lane]);
        }
    }

    public float Length => keys[^1].Time;

    Vector4 Slope(int i) => (keys[i + 1].Value - keys[i].Value) / (keys[i + 1].Time - keys[i].Time);

    public Vector4 At(float time)
    {
        var next = 0;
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
        var bend = t * t * (3 - 2 * t);
        return a.Value
            + (b.Value - a.Value) * bend
            + length * t * (1 - t) * ((1 - t) * slopes[next - 1] - t * slopes[next]);
    }
}
