using System.Diagnostics;
using Engine.Hosting;

namespace Dev.Benchmarks;

/// <summary>Measures what a frame of a running game costs, without and with drawing it in software.</summary>
static class FrameCost
{
    public const int Width = 540;
    public const int Height = 960;
    const int Frames = 600;

    public static void Report(string name, HeadlessHost game)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        game.App.Resize(Width, Height);
        // The first two rounds only warm the code up.
        Measure(game, null);
        Measure(game, surface.Canvas);
        var (updated, _) = Measure(game, null);
        var (drawn, bytes) = Measure(game, surface.Canvas);
        Console.WriteLine(
            $"{name}: {updated:0.000} ms a frame, {bytes} bytes allocated, "
                + $"{1000 / drawn:0} frames a second drawn in software"
        );
    }

    static (double Milliseconds, long Bytes) Measure(HeadlessHost game, SKCanvas? canvas)
    {
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Frames; i++)
        {
            game.App.Frame(1 / 60f);
            if (canvas != null)
                game.App.Stage.Draw(canvas);
        }
        var milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        return (milliseconds / Frames, (GC.GetAllocatedBytesForCurrentThread() - allocated) / Frames);
    }
}
