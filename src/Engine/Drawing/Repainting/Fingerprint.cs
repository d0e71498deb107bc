using System.Runtime.CompilerServices;

namespace Engine.Drawing.Repainting;

/// <summary>A 64-bit hash of everything that decides what a drawing call paints.</summary>
readonly record struct Fingerprint(ulong Value)
{
    /// <summary>Starts with the name of the calling method, so that an oval differs from a box of its size.</summary>
    public static Fingerprint Of(SKRect r, [CallerMemberName] string call = "") =>
        default(Fingerprint).Mix((uint)RuntimeHelpers.GetHashCode(call)).With(r);

    public Fingerprint With(params ReadOnlySpan<float> numbers)
    {
        var result = this;
        foreach (var number in numbers)
            result = result.Mix(BitConverter.SingleToUInt32Bits(number));
        return result;
    }

    public Fingerprint With(bool flag) => Mix(flag ? 1u : 0);

    public Fingerprint With(SKColor color) => Mix((uint)color);

    public Fingerprint With(SKPoint point) => With(point.X, point.Y);

    public Fingerprint With(SKRect r) => With(r.Left, r.Top, r.Right, r.Bottom);

    public Fingerprint With(in Matrix3x2 m) => With(m.M11, m.M12, m.M21, m.M22, m.M31, m.M32);

    public Fingerprint With(Fingerprint other) => Mix(other.Value);

    /// <summary>Adds an object that never changes, such as an image or a shader. Skia reuses addresses.</summary>
    public Fingerprint WithIdentity(SKObject? thing) =>
        thing == null ? Mix(0) : Mix((ulong)thing.Handle).Mix((uint)RuntimeHelpers.GetHashCode(thing));

    public Fingerprint With(SKPath path)
    {
        var result = With((int)path.FillType, path.VerbCount);
        for (int i = 0, count = path.PointCount; i < count; i++)
            result = result.With(path.GetPoint(i));
        return result;
    }

    public Fingerprint With(SKPaint paint)
    {
        var result = With(paint.Color)
            .With((int)paint.BlendMode)
            .With(paint.IsAntialias)
            .WithIdentity(paint.Shader)
            .WithIdentity(paint.ColorFilter);
        return paint.Style == SKPaintStyle.Fill
            ? result
            : result.With(
                (int)paint.Style,
                paint.StrokeWidth,
                (int)paint.StrokeCap,
                (int)paint.StrokeJoin,
                paint.StrokeMiter
            );
    }

    Fingerprint Mix(ulong word)
    {
        var mixed = (Value ^ word) * 0x9e3779b97f4a7c15 + 1;
        return new(mixed ^ mixed >> 29);
    }
}
