using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>
/// The image that sprites are cut from, in one or more pixel densities, each loaded on first use. It can be
/// shared between threads and running games.
/// </summary>
public sealed class SpriteSheet
{
    readonly Func<SKImage>[] loaders;
    readonly Lazy<SKImage>[] byDensity;
    readonly Task?[] loading;
    readonly Lazy<SKShader>[] shaders;
    readonly ConcurrentDictionary<(SKRect Source, int Density), SKRect> trimmed = [];

    /// <summary>
    /// Takes one loader per density: one pixel per canvas unit, then two, and so on. Each call makes a new image.
    /// </summary>
    public SpriteSheet(params Func<SKImage>[] byDensity)
    {
        loaders = byDensity;
        this.byDensity = [.. byDensity.Select(read => new Lazy<SKImage>(read))];
        loading = new Task?[byDensity.Length];
        shaders = [.. byDensity.Select((_, i) => new Lazy<SKShader>(() => CreateShader(density: i + 1)))];
    }

    public SpriteSheet(SKImage picture)
        : this(() => SKImage.FromPixelCopy(picture.PeekPixels())) => byDensity[0] = new(picture);

    /// <summary>
    /// The density to use at a canvas scale. It is slow to round up, because a little blur is cheaper than four times
    /// the memory.
    /// </summary>
    public int DensityFor(float scale) => Math.Clamp((int)MathF.Ceiling(scale - .25f), 1, byDensity.Length);

    /// <summary>Loads the image on another thread, so that it is there when it is first drawn.</summary>
    public void Preload(float scale) => LoadInBackground(DensityFor(scale));

    /// <summary>
    /// Never waits: while the right density loads on another thread, this is any that is loaded already, or null.
    /// </summary>
    internal int? LoadedDensityFor(float scale)
    {
        var wanted = DensityFor(scale);
        if (IsLoaded(wanted) || (loading[wanted - 1] ?? LoadInBackground(wanted)).IsCompleted)
            return wanted; // also after a failure, which drawing then reports
        for (var density = byDensity.Length; density > 0; density--)
            if (IsLoaded(density))
                return density;
        return null;
    }

    bool IsLoaded(int density) => byDensity[density - 1].IsValueCreated;

    Task LoadInBackground(int density) => loading[density - 1] ??= Task.Run(() => _ = ImageAt(density));

    internal static SKRect InPixels(SKRect units, int density) =>
        new(units.Left * density, units.Top * density, units.Right * density, units.Bottom * density);

    /// <summary>Blocks until the image is loaded. The sheet owns it.</summary>
    public SKImage ImageAt(int density) => byDensity[density - 1].Value;

    /// <summary>For an image that is needed only once: the sheet does not keep it, even if it was preloaded.</summary>
    internal void UseOnce(int density, Action<SKImage> use)
    {
        var i = density - 1;
        if (byDensity[i].IsValueCreated || loading[i] != null)
        {
            use(ImageAt(density));
            // Left to the collector, because another thread may be drawing it.
            (byDensity[i], loading[i]) = (new(loaders[i]), null);
            return;
        }
        using var image = loaders[i]();
        use(image);
    }

    /// <summary>Frees the pixels of a sheet that nobody will draw again, without waiting for the collector.</summary>
    public void Free()
    {
        foreach (var image in byDensity.Where(static image => image.IsValueCreated))
            image.Value.Dispose();
    }

    /// <summary>The sheet as a shader whose coordinates are canvas units at any density.</summary>
    internal SKShader ShaderAt(int density) => shaders[density - 1].Value;

    /// <summary>A sprite's rectangle without most of its transparent margin, in canvas units.</summary>
    internal SKRect Trimmed(SKRect source, int density) =>
        trimmed.GetOrAdd((source, density), static (key, sheet) => sheet.Trim(key.Source, key.Density), this);

    SKRect Trim(SKRect source, int density)
    {
        // Whole steps keep the mipmaps' pixels where they were, and the clear margin keeps the edges smooth.
        const int Step = 4;
        const int Margin = 2;
        using var sheet = ImageAt(density).PeekPixels();
        if (sheet is not { BytesPerPixel: 4, AlphaType: SKAlphaType.Premul })
            return source;
        var pixels = SKRectI.Round(InPixels(source, density));
        var min = new Vector2(source.Width, source.Height);
        var max = Vector2.Zero;
        for (var y = 0; y < pixels.Height; y++)
        {
            // Premultiplied, a transparent pixel is zero in all its channels.
            var row = MemoryMarshal.Cast<byte, uint>(sheet.GetPixelSpan(pixels.Left, pixels.Top + y))[..pixels.Width];
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0)
                continue;
            min = Vector2.Min(min, new Vector2(first, y) / density);
            max = Vector2.Max(max, new Vector2(row.LastIndexOfAnyExcept(0u) + 1, y + 1) / density);
        }
        var visible = new SKRect(Down(min.X), Down(min.Y), Up(max.X), Up(max.Y));
        visible.Offset(source.Location);
        return SKRect.Intersect(visible, source);

        static float Down(float edge) => MathF.Floor((edge - Margin) / Step) * Step;
        static float Up(float edge) => MathF.Ceiling((edge + Margin) / Step) * Step;
    }

    SKShader CreateShader(int density)
    {
        var toUnits = SKMatrix.CreateScale(1f / density, 1f / density);
        return ImageAt(density).ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Painter.Sampling, toUnits);
    }
}
