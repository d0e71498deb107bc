using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Drawing.Repainting;

/// <summary>A 64-bit hash of everything that decides what a drawing call paints.</summary>
readonly record struct Fingerprint(ulong Value)
{
    /// <summary>Starts with the name of the calling method, so that an oval differs from a box of its size.</summary>
    public static Fingerprint Of<T>(T numbers, [CallerMemberName] string call = "")
        where T : unmanaged => default(Fingerprint).Mix((uint)RuntimeHelpers.GetHashCode(call)).With(numbers);

    /// <summary>Adds a value that consists of 32-bit fields.</summary>
    public Fingerprint With<T>(T numbers)
        where T : unmanaged
    {
        var result = this;
        foreach (var word in MemoryMarshal.Cast<T, uint>(new ReadOnlySpan<T>(in numbers)))
            result = result.Mix(word);
        return result;
    }

    public Fingerprint With(Fingerprint other) => Mix(other.Value);

    /// <summary>Adds an object that never changes, such as an image or a shader. Skia reuses addresses.</summary>
    public Fingerprint WithIdentity(SKObject? thing) =>
        thing == null ? Mix(0) : Mix((ulong)thing.Handle).Mix((uint)RuntimeHelpers.GetHashCode(thing));

    public Fingerprint With(SKPath path)
    {
        var result = With((path.FillType, path.VerbCount));
        for (int i = 0, count = path.PointCount; i < count; i++)
            result = result.With(path.GetPoint(i));
        return result;
    }

    public Fingerprint With(SKPaint paint)
    {
        var result = With((paint.Color, paint.BlendMode, paint.IsAntialias ? 1 : 0))
            .WithIdentity(paint.Shader)
            .WithIdentity(paint.ColorFilter);
        return paint.Style == SKPaintStyle.Fill
            ? result
            : result.With((paint.Style, paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin, paint.StrokeMiter));
    }

    Fingerprint Mix(ulong word)
    {
        var mixed = (Value ^ word) * 0x9e3779b97f4a7c15 + 1;
        return new(mixed ^ mixed >> 29);
    }
}
