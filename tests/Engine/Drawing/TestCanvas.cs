/*
 * Gives tests a headless game whose stage is drawn into a bitmap that can be read pixel by pixel.
 * Show replaces what is on the stage and draws it; after a later change to a node, Draw must be
 * called before ColorAt or DrawnBounds, which read the last drawing. Coordinates are canvas units
 * with the origin in the middle and y upwards.
 */
namespace Tests.Drawing;

/// <summary>An empty stage drawn at one pixel per canvas unit, for checking pixels.</summary>
sealed class TestCanvas : IDisposable
{
    readonly TempFolder folder = new();
    readonly SKBitmap bitmap = new(1080, 1920);
    readonly SKCanvas canvas;

    public TestCanvas(string language = "en")
    {
        Game = new(
            new(new() { DataFolder = folder.Path, Settings = Settings.Defaults.With($"device.language={language}") })
        );
        canvas = new(bitmap);
        Game.App.Resize(bitmap.Width, bitmap.Height);
    }

    public HeadlessHost Game { get; }

    /// <summary>Draws the node alone on the stage.</summary>
    public T Show<T>(T node)
        where T : Node
    {
        Game.App.MakeCurrent();
        Game.App.Root.DestroyChildren();
        Game.App.Root.Add(node);
        Draw();
        return node;
    }

    public void Draw()
    {
        Game.Run(0);
        canvas.Clear();
        Game.App.Stage.Draw(canvas);
    }

    public SKColor ColorAt(float x, float y)
    {
        var pixel = Game.App.Stage.Viewport.ToPixel(new(x, y));
        return bitmap.GetPixel((int)pixel.X, (int)pixel.Y);
    }

    /// <summary>The bounding box of the pixels that were drawn.</summary>
    public Rect DrawnBounds()
    {
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        var pixels = bitmap.Pixels;
        for (var i = 0; i < pixels.Length; i++)
        {
            // Faint pixels, below a quarter of full alpha, do not count as drawn.
            if (pixels[i].Alpha < 64)
                continue;
            var place = Game.App.Stage.Viewport.ToCanvas(new(i % bitmap.Width + .5f, i / bitmap.Width + .5f));
            min = Vector2.Min(min, place);
            max = Vector2.Max(max, place);
        }
        // Measured between pixel centres, so ten pixels give a size of 9. Needs at least one drawn
        // pixel, or the start values remain and the size is negative infinity.
        return new(min, max - min);
    }

    public void Dispose()
    {
        // The canvas goes before the bitmap it draws into, and the game before its data folder.
        canvas.Dispose();
        bitmap.Dispose();
        Game.Dispose();
        folder.Dispose();
    }
}
