/*
 * Maps elapsed time to progress for tweens, with ready-made eases and ways to build others. Each
 * instance pairs a shape function with two parameters, which At passes on with the time. Many
 * eases grow from one "in" shape: Reversed mirrors it into the "out" form, and InOut joins two
 * halves. Instances do not change, so the static ones can be shared and With makes a copy. Named
 * finds them by field name, so renaming a field breaks data that uses it.
 */
namespace Engine.Timing.Tweening;

/// <summary>An easing function: it maps elapsed time to progress, both from 0 to 1. Some overshoot.</summary>
public sealed class Ease
{
    /// <summary>Back uses the overshoot; elastic and flash use it as their amplitude, with the period.</summary>
    delegate float Shape(float t, float overshoot, float period);

    readonly Shape shape;
    readonly float overshoot;
    readonly float period;

    /// <summary>
    /// A period of 0 means none was given: Wave then picks its own, and Flashing leaves all flashes
    /// at full strength.
    /// </summary>
    Ease(Shape shape, float overshoot = 1.70158f, float period = 0)
    {
        this.shape = shape;
        this.overshoot = overshoot;
        this.period = period;
    }

    /// <summary>
    /// The function sees only the time, so With cannot change the result of such an ease.
    /// </summary>
    public Ease(Func<float, float> at)
        : this((t, _, _) => at(t)) { }

    public float At(float t) => shape(t, overshoot, period);

    /// <summary>The value that <see cref="With"/> would give, without making a copy.</summary>
    public float At(float t, float overshoot, float period) => shape(t, overshoot, period);

    /// <summary>A copy with another overshoot (back), amplitude (elastic) or number of flashes.</summary>
    public Ease With(float overshoot, float period = 0) => new(shape, overshoot, period);

    /// <summary>Looks up an ease by a name from data, such as "OutBack"; throws if there is none.</summary>
    public static Ease Named(string name) =>
        typeof(Ease).GetField(name)?.GetValue(null) as Ease
        ?? throw new ArgumentException($"There is no ease '{name}'");

    /// <summary>A smooth ease through points whose x is time and y is progress, both from 0 to 1.</summary>
    public static Ease Through(params Vector2[] points)
    {
        var curve = new Curve([.. points.Select(p => new Keyframe(p.X, p.Y))]);
        return new(t => curve.At(t).X);
    }

    /// <summary>
    /// Tween compares with this very instance to pass its time on as an unrounded double; a copy
    /// goes through float instead.
    /// </summary>
    public static readonly Ease Linear = new(static (t, _, _) => t);
    public static readonly Ease InSine = new(Sine);
    public static readonly Ease OutSine = new(Reversed(Sine));
    public static readonly Ease InOutSine = InOut(Sine);
    public static readonly Ease InQuad = new(Quad);
    public static readonly Ease OutQuad = new(Reversed(Quad));
    public static readonly Ease InOutQuad = InOut(Quad);
    public static readonly Ease InCubic = new(Cubic);
    public static readonly Ease OutCubic = new(Reversed(Cubic));
    public static readonly Ease InOutCubic = InOut(Cubic);
    public static readonly Ease InQuart = new(Quart);
    public static readonly Ease OutQuart = new(Reversed(Quart));
    public static readonly Ease InOutQuart = InOut(Quart);
    public static readonly Ease InQuint = new(Quint);
    public static readonly Ease OutQuint = new(Reversed(Quint));
    public static readonly Ease InOutQuint = InOut(Quint);
    public static readonly Ease InExpo = new(Expo);
    public static readonly Ease OutExpo = new(Reversed(Expo));
    public static readonly Ease InOutExpo = InOut(Expo);
    public static readonly Ease InCirc = new(Circ);
    public static readonly Ease OutCirc = new(Reversed(Circ));
    public static readonly Ease InOutCirc = InOut(Circ);
    public static readonly Ease InBack = new(Back);
    public static readonly Ease OutBack = new(Reversed(Back));
    /// <summary>
    /// InOut halves the dip of Back, so the overshoot is raised to make up for it: 1.70158 * 1.525
    /// is about 2.595, which dips to about -.2, or -.1 once halved, as deep as InBack.
    /// </summary>
    public static readonly Ease InOutBack = InOut(static (t, s, p) => Back(t, s * 1.525f, p));
    public static readonly Ease InBounce = new(Bounce);
    public static readonly Ease OutBounce = new(Reversed(Bounce));
    public static readonly Ease InOutBounce = InOut(Bounce);
    public static readonly Ease InElastic = new(ElasticIn);
    public static readonly Ease OutElastic = new(ElasticOut);
    /// <summary>
    /// The default period is filled in here, before Wave can replace 0 by .3. Within a half, .45 is
    /// .225 of the whole time.
    /// </summary>
    public static readonly Ease InOutElastic = InOut(
        static (t, a, p) => ElasticIn(t, a, p == 0 ? .45f : p),
        static (t, a, p) => ElasticOut(t, a, p == 0 ? .45f : p)
    );
    /// <summary>
    /// The default overshoot of 1.70158 is cut to a count of 1, so the flash eases run forwards
    /// once until With asks for more.
    /// </summary>
    public static readonly Ease Flash = Flashes(static t => t);
    public static readonly Ease InFlash = Flashes(static t => t * t);
    public static readonly Ease OutFlash = Flashes(static t => t * (2 - t));
    public static readonly Ease InOutFlash = Flashes(static t => t < .5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t));

    /// <summary>
    /// Mirrors time and progress, so a slow start becomes a slow end: Quad at .25 turns into 1 -
    /// .75 * .75 = .4375.
    /// </summary>
    static Shape Reversed(Shape shape) => (t, o, p) => 1 - shape(1 - t, o, p);

    static Ease InOut(Shape first, Shape? second = null)
    {
        second ??= Reversed(first);
        // InOutQuad gives .5 * .5 / 2 = .125 at .25, and (1 + .75) / 2 = .875 at .75.
        return new((t, o, p) => t < .5f ? first(2 * t, o, p) / 2 : (1 + second(2 * t - 1, o, p)) / 2);
    }

    static float Sine(float t, float o, float p) => 1 - MathF.Cos(t * MathF.PI / 2);

    static float Quad(float t, float o, float p) => t * t;

    static float Cubic(float t, float o, float p) => t * t * t;

    static float Quart(float t, float o, float p) => t * t * t * t;

    static float Quint(float t, float o, float p) => t * t * t * t * t;

    /// <summary>
    /// The power is still about .001 at 0, so that end is returned exactly.
    /// </summary>
    static float Expo(float t, float o, float p) => t == 0 ? 0 : MathF.Pow(2, 10 * (t - 1));

    static float Circ(float t, float o, float p) => 1 - MathF.Sqrt(1 - t * t);

    static float Back(float t, float overshoot, float p) => t * t * ((overshoot + 1) * t - overshoot);

    static float Bounce(float t, float o, float p)
    {
        t = (1 - t) * 2.75f;
        // Counted back from the end, the arcs are 1, 1, .5 and .25 wide, 2.75 in all. Each later
        // floor is 1 minus the square of half the width, as in .75 = 1 - .5 * .5, so the result
        // touches 0 where arcs meet.
        var (middle, floor) =
            t < 1 ? (0, 0)
            : t < 2 ? (1.5f, .75f)
            : t < 2.5f ? (2.25f, .9375f)
            : (2.625f, .984375f);
        return 1 - (t - middle) * (t - middle) - floor;
    }

    static float ElasticIn(float t, float amplitude, float period) =>
        t is 0 or 1 ? t : -Wave(t - 1, 10 * (t - 1), amplitude, period);

    static float ElasticOut(float t, float amplitude, float period) =>
        t is 0 or 1 ? t : 1 + Wave(t, -10 * t, amplitude, period);

    static float Wave(float t, float power, float amplitude, float period)
    {
        if (period == 0)
            period = .3f;
        // Shifts the sine so that the wave is -1 at time 0, where ElasticOut must start from 0.
        // Below an amplitude of 1 the arcsine has no value, so a quarter period is used and the
        // height stays 1.
        var shift = amplitude < 1 ? .25f : MathF.Asin(1 / amplitude) / MathF.Tau;
        return Math.Max(1, amplitude) * MathF.Pow(2, power) * MathF.Sin((t / period - shift) * MathF.Tau);
    }

    /// <summary>
    /// Goes back and forth, as many times as the amplitude says. A positive period makes the flashes die away, a
    /// negative one makes them grow.
    /// </summary>
    static Ease Flashes(Func<float, float> ease) => new((t, amplitude, period) => Flashing(ease, t, amplitude, period));

    static float Flashing(Func<float, float> ease, float t, float amplitude, float period)
    {
        var count = Math.Max(1, (int)amplitude);
        // With 4 flashes, t = .375 lies 1.5 steps in: step 2, which runs back, and ease gets .5.
        // The clamp puts t = 0 in step 1.
        var step = Math.Clamp((int)MathF.Ceiling(t * count), 1, count);
        var back = step % 2 == 0;
        var odd = count % 2 == 1;
        var value = ease(back ? step - t * count : t * count - step + 1);
        if (period == 0)
            return value;
        // Makes neighbouring steps share a weight: steps 1 to 4 of 4 count as 2, 2, 4, 4, and 1 to
        // 3 of 3 as 1, 3, 3.
        if (back == odd)
            step++;
        var weighted = value * (period > 0 ? count - step : step) / count;
        // An odd count ends at 1, so flashes that die away are lifted towards 1 instead of sinking
        // to 0.
        var offset = period > 0 && odd ? step / (float)count : 0;
        // The size of the period blends from the plain value at 0 to the weighted one at 1. With 4
        // flashes, period 1 and t = .25, value is 1 and weighted is 1 * (4 - 2) / 4, so the first
        // peak is .5.
        return Math.Min(1, value + (weighted - value) * Math.Abs(period) + offset);
    }
}
