using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>
/// The image that sprites are cut from, in one or more pixel densities, each loaded on first use. It can be shared
/// between threads and running games, unless one of them frees its <see cref="IdleSheets"/>.
/// </summary>
public sealed class SpriteSheet
{
    readonly Pixels[] byDensity;
    readonly ConcurrentDictionary<(SKRect Source, int Density), SKRect> trimmed = [];

    /// <summary>
    /// Takes one loader per density: one pixel per canvas unit, then two, and so on. Each call makes a new image.
    /// </summary>
    public SpriteSheet(params Func<SKImage>[] loaders) =>
        byDensity = [.. loaders.Select(static (load, i) => new Pixels(load, density: i + 1))];

    public SpriteSheet(SKImage picture)
        : this(() => picture)
    {
        StaysLoaded = true;
        ImageAt(1);
    }

    /// <summary>Whether the image is kept however long nobody draws it.</summary>
    public bool StaysLoaded { get; set; }

    /// <summary>
    /// The density to use at a canvas scale. It is slow to round up, because a little blur is cheaper than four times
    /// the memory.
    /// </summary>
    public int DensityFor(float scale) => Math.Clamp((int)MathF.Ceiling(scale - .25f), 1, byDensity.Length);

    /// <summary>Loads the image on another thread, so that it is there when it is first drawn.</summary>
    public void Preload(float scale) => byDensity[DensityFor(scale) - 1].LoadInBackground();

    /// <summary>
    /// Never waits: while the right density loads on another thread, this is any that is loaded already, or null.
    /// </summary>
    internal int? LoadedDensityFor(float scale)
    {
        var wanted = DensityFor(scale);
        if (IsLoaded(wanted) || byDensity[wanted - 1].LoadInBackground().IsCompleted)
            return wanted; // also after a failure, which drawing then reports
        for (var density = byDensity.Length; density > 0; density--)
            if (IsLoaded(density))
                return density;
        return null;
    }

    bool IsLoaded(int density) => byDensity[density - 1].IsLoaded;

    internal static SKRect InPixels(SKRect units, int density) =>
        new(units.Left * density, units.Top * density, units.Right * density, units.Bottom * density);

    /// <summary>Blocks until the image is loaded. The sheet owns it.</summary>
    public SKImage ImageAt(int density) => byDensity[density - 1].Image;

    /// <summary>For an image that is needed only once: the sheet does not keep it, even if it was preloaded.</summary>
    internal void UseOnce(int density, Action<SKImage> use)
    {
        var pixels = byDensity[density - 1];
        if (!pixels.IsRequested)
        {
            using var image = pixels.Load();
            use(image);
            return;
        }
        use(pixels.Image);
        if (!StaysLoaded)
            Forget(density); // not disposed, because another thread may be drawing it
    }

    /// <summary>Frees the images at once. The next use loads them again.</summary>
    internal void Unload()
    {
        for (var density = 1; density <= byDensity.Length; density++)
        {
            byDensity[density - 1].Dispose();
            Forget(density);
        }
    }

    void Forget(int density) => byDensity[density - 1] = new(byDensity[density - 1].Load, density);

    /// <summary>The sheet as a shader whose coordinates are canvas units at any density.</summary>
    internal SKShader ShaderAt(int density) => byDensity[density - 1].Shader;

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

    /// <summary>The image in one density.</summary>
    sealed class Pixels(Func<SKImage> load, int density) : IDisposable
    {
        readonly Lazy<SKImage> image = new(load);
        SKShader? shader;
        Task? loading;

        public Func<SKImage> Load { get; } = load;
        public bool IsLoaded => image.IsValueCreated;
        public bool IsRequested => IsLoaded || loading != null;
        public SKImage Image => image.Value;
        public SKShader Shader => shader ??= CreateShader();

        public Task LoadInBackground() => loading ??= Task.Run(() => _ = Image);

        SKShader CreateShader()
        {
            var toUnits = SKMatrix.CreateScale(1f / density, 1f / density);
            return Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Painter.Sampling, toUnits);
        }

        public void Dispose()
        {
            shader?.Dispose();
            if (IsLoaded)
                Image.Dispose();
        }
    }
}
