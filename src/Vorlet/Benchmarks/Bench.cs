using System.Diagnostics;
using Engine.Hosting;

namespace Vorlet.Benchmarks;

/// <summary>Figures of one run on this machine, for comparing before and after.</summary>
static class Bench
{
    const int Frames = 600;

    public static int Run()
    {
        var folder = Directory.CreateTempSubdirectory("vorlet-bench").FullName;
        try
        {
            FoundationBench.Run(folder);
            FullPage(folder);
            TimingBench.Run(folder);
        }
        finally { Directory.Delete(folder, recursive: true); }
        return 0;
    }

    /// <summary>300 nodes, of which 60 turn, and a board's worth of cells.</summary>
    static void FullPage(string folder)
    {
        using var game = new Headless(new(new() { DataFolder = folder }));
        for (var i = 0; i < 300; i++)
        {
            var box = game.App.Root.Add(new Box(new SKColor(0xff447a88), 12) { Position = new(i % 20 * 50 - 475, i / 20 * 100 - 700), Size = new(44) });
            if (i % 5 == 0) box.Add(new Turning());
        }
        Report("page of 300 nodes", game, 540, 960);
    }

    sealed class Turning : Component
    {
        protected override void OnUpdate() => Node.Rotation += App.Clock.Delta * 90;
    }

    /// <summary>What a frame of the running game costs, without and with drawing it in software.</summary>
    public static void Report(string name, Headless game, int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        game.App.Resize(width, height);
        Measure(game, null);                                                 // warm
        Measure(game, surface.Canvas);
        var (frame, bytes) = Measure(game, null);
        var (drawn, _) = Measure(game, surface.Canvas);
        Console.WriteLine($"{name}: {frame:0.000} ms a frame, {bytes} bytes allocated, {1000 / drawn:0} frames a second drawn in software");
    }

    static (double milliseconds, long bytes) Measure(Headless game, SKCanvas? canvas)
    {
        var (before, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
        for (var i = 0; i < Frames; i++)
        {
            game.App.Frame(1 / 60f);
            if (canvas != null) game.App.Stage.Draw(canvas);
        }
        return (Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames, (GC.GetAllocatedBytesForCurrentThread() - before) / Frames);
    }
}
