/*
 * Bends the progress of a change: Tween hands At the share of a round that has passed and shows
 * what comes back, which may lie below 0 or above 1. An ease binds two numbers to one function and
 * is not altered afterwards, so With builds a new one. Turned and Both make further curves out of
 * the basic ones.
 */
namespace Engine.Timing;

/// <summary>How a change runs, from 0 to 1.</summary>
public sealed class Ease
{
    /// <summary>Back goes too far by the first number; elastic and flash are formed by both.</summary>
    delegate float Shape(float t, float overshoot, float period);

    readonly Shape shape;
    readonly float overshoot, period;

    /// <summary>
    /// The default overshoot also serves the elastic curves as amplitude. Flashes cuts it to 1, so
    /// a plain Flash goes one way only until With gives it a count.
    /// </summary>
    Ease(Shape shape, float overshoot = 1.70158f, float period = 0) => (this.shape, this.overshoot, this.period) = (shape, overshoot, period);
    public Ease(Func<float, float> at) : this((t, _, _) => at(t)) { }

    public float At(float t) => shape(t, overshoot, period);

    /// <summary>The same with another overshoot, amplitude or number of flashes.</summary>
    public Ease With(float overshoot, float period = 0) => new(shape, overshoot, period);

    /// <summary>For names that come from data: "OutBack".</summary>
    public static Ease Named(string name) =>
        typeof(Ease).GetField(name)?.GetValue(null) as Ease ?? throw new ArgumentException($"There is no ease '{name}'");

    /// <summary>Through key points: x is the time passed and y how far the change has come, both from 0 to 1.</summary>
    public static Ease Through(params Vector2[] points)
    {
        var curve = new Curve([.. points.Select(p => new KeyPoint(p.X, p.Y))]);
        return new(t => curve.At(t).X);
    }

    /// <summary>
    /// Named looks these up by field name, so renaming one breaks the data that uses it.
    /// </summary>
    public static readonly Ease
        Linear = new(static (t, _, _) => t),
        InSine = new(Sine), OutSine = new(Turned(Sine)), InOutSine = Both(Sine),
        InQuad = new(Quad), OutQuad = new(Turned(Quad)), InOutQuad = Both(Quad),
        InCubic = new(Cubic), OutCubic = new(Turned(Cubic)), InOutCubic = Both(Cubic),
        InQuart = new(Quart), OutQuart = new(Turned(Quart)), InOutQuart = Both(Quart),
        InQuint = new(Quint), OutQuint = new(Turned(Quint)), InOutQuint = Both(Quint),
        InExpo = new(Expo), OutExpo = new(Turned(Expo)), InOutExpo = Both(Expo),
        InCirc = new(Circ), OutCirc = new(Turned(Circ)), InOutCirc = Both(Circ),
        InBack = new(Back), OutBack = new(Turned(Back)), InOutBack = Both(static (t, s, p) => Back(t, s * 1.525f, p)),
        InBounce = new(Bounce), OutBounce = new(Turned(Bounce)), InOutBounce = Both(Bounce),
        InElastic = new(ElasticIn), OutElastic = new(ElasticOut),
        InOutElastic = Both(static (t, a, p) => ElasticIn(t, a, p == 0 ? .45f : p), static (t, a, p) => ElasticOut(t, a, p == 0 ? .45f : p)),
        Flash = Flashes(static t => t), InFlash = Flashes(static t => t * t), OutFlash = Flashes(static t => t * (2 - t)),
        InOutFlash = Flashes(static t => t < .5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t));

    /// <summary>
    /// Mirrors time and value, which makes an ending out of a beginning: OutQuad at .25 is 1 - .75
    /// * .75 = .4375.
    /// </summary>
    static Shape Turned(Shape shape) => (t, o, p) => 1 - shape(1 - t, o, p);
    static Ease Both(Shape first, Shape? second = null)
    {
        second ??= Turned(first);
        // Each half is a whole curve at half size. InOutQuad at .75 takes the turned Quad at .5,
        // which is .75, and gives (1 + .75) / 2 = .875.
        return new((t, o, p) => t < .5f ? first(2 * t, o, p) / 2 : (1 + second(2 * t - 1, o, p)) / 2);
    }

    static float Sine(float t, float o, float p) => 1 - MathF.Cos(t * MathF.PI / 2);
    static float Quad(float t, float o, float p) => t * t;
    static float Cubic(float t, float o, float p) => t * t * t;
    static float Quart(float t, float o, float p) => t * t * t * t;
    static float Quint(float t, float o, float p) => t * t * t * t * t;
    /// <summary>
    /// The power alone would give about .001 at 0, so the start is set apart.
    /// </summary>
    static float Expo(float t, float o, float p) => t == 0 ? 0 : MathF.Pow(2, 10 * (t - 1));
    static float Circ(float t, float o, float p) => 1 - MathF.Sqrt(1 - t * t);
    static float Back(float t, float overshoot, float p) => t * t * ((overshoot + 1) * t - overshoot);

    static float Bounce(float t, float o, float p)
    {
        // Time runs backwards over 2.75 units, split into four arcs. At .5 it becomes 1.375, in
        // the second arc: 1 - .015625 - .75 = .234375.
        t = (1 - t) * 2.75f;
        var (middle, floor) = t < 1 ? (0, 0) : t < 2 ? (1.5f, .75f) : t < 2.5f ? (2.25f, .9375f) : (2.625f, .984375f);
        return 1 - (t - middle) * (t - middle) - floor;
    }

    static float ElasticIn(float t, float amplitude, float period) => t is 0 or 1 ? t : -Wave(t - 1, 10 * (t - 1), amplitude, period);
    static float ElasticOut(float t, float amplitude, float period) => t is 0 or 1 ? t : 1 + Wave(t, -10 * t, amplitude, period);

    static float Wave(float t, float power, float amplitude, float period)
    {
        if (period == 0) period = .3f;
        // Places the sine so that the wave is -1 at t = 0: ElasticOut then sets out from 0 and
        // ElasticIn arrives at 1. An amplitude below 1 counts as 1.
        var shift = amplitude < 1 ? .25f : MathF.Asin(1 / amplitude) / MathF.Tau;
        return Math.Max(1, amplitude) * MathF.Pow(2, power) * MathF.Sin((t / period - shift) * MathF.Tau);
    }

    /// <summary>There and back as often as the amplitude says. With a period above 0 the flashes die away, below 0 they grow.</summary>
    static Ease Flashes(Func<float, float> way) => new((t, amplitude, period) =>
    {
        var count = Math.Max(1, (int)amplitude);
        // The clamp keeps t = 0 in step 1. With a count of 4, t = .375 lies 1.5 steps along: step
        // 2, on the way back, at 2 - 1.5 = .5.
        var step = Math.Clamp((int)MathF.Ceiling(t * count), 1, count);
        var (back, odd) = (step % 2 == 0, count % 2 == 1);
        var r = way(back ? step - t * count : t * count - step + 1);
        if (period == 0) return r;
        // Gives both ways of a flash the same weight, so that its height does not jump at the
        // turn. With a count of 4 the steps become 2, 2, 4, 4, and a period of -1 makes peaks of
        // .5 and 1.
        if (back == odd) step++;
        var weighted = r * (period > 0 ? count - step : step) / count;
        return Math.Min(1, r + (weighted - r) * Math.Abs(period) + (period > 0 && odd ? step / (float)count : 0));
    });
}
