using System.Diagnostics;
using Engine.Drawing.Repainting;
using Engine.Hosting;

namespace Dev.Benchmarks;

/// <summary>Measures what a frame of a running game costs: not drawn, drawn where it changed, and drawn whole.</summary>
static class FrameCost
{
    public const int Width = 540;
    public const int Height = 960;
    const int Frames = 600;

    // Drawing in software is slow, and varies little.
    const int DrawnFrames = 60;
    const int WholeFrames = 10;

    public static void Report(string name, HeadlessHost game, int width = Width, int height = Height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        var canvas = surface.Canvas;
        var repainter = new Repainter(game.App.Stage);
        game.App.Resize(width, height);

        void DrawChanges()
        {
            if (!repainter.FindDamage().IsEmpty)
                repainter.Repair(canvas);
        }

        Measure(game, Frames, null); // only lets the page settle
        var updated = Measure(game, Frames, null);
        Measure(game, WholeFrames, DrawChanges); // only warms the drawing up
        var partly = Measure(game, DrawnFrames, DrawChanges);
        var whole = Measure(game, WholeFrames, () => game.App.Stage.Draw(canvas));
        Console.WriteLine(
            $"{name}: {updated.Milliseconds:0.000} ms a frame, {partly.Milliseconds:0.00} ms with its changes drawn in "
                + $"software, {whole.Milliseconds:0.00} ms drawn whole; "
                + $"{partly.AllocatingFrames} of {DrawnFrames} frames allocate, {partly.Bytes} bytes in all"
        );
    }

    // Counts the frames that allocate, because an average would spread one timed save over all of them.
    static (double Milliseconds, int AllocatingFrames, long Bytes) Measure(HeadlessHost game, int frames, Action? draw)
    {
        var allocatingFrames = 0;
        var bytes = 0L;
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < frames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.App.Frame(1 / 60f);
            draw?.Invoke();
            var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            allocatingFrames += allocated > 0 ? 1 : 0;
            bytes += allocated;
        }
        return (Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames, allocatingFrames, bytes);
    }
}
