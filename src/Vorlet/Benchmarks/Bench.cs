/*
 * Runs the benchmarks in turn and prints their figures, keeping all data in a temporary folder
 * that is deleted even when one of them throws. The time to the first frame counts from the start
 * of the process, so it has to be taken before the rest. Report is shared with other benchmarks:
 * it sets the size, warms up and prints what Measure returns.
 */
using System.Diagnostics;
using Engine.Hosting;
using Game.Home;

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
            FirstFrame(Path.Combine(folder, "first")); // before anything is warm
            FoundationBench.Run(folder);
            SolverBench.Run(folder);
            // Declared inside the try block, so that it is disposed before the finally block
            // deletes the folder it uses.
            using var page = new HeadlessHost(new(new() { DataFolder = folder }));
            page.App.Root.Add(new StressPage());
            Report("page of 300 nodes, 100 cells and 300 particles", page, 540, 960);
            TimingBench.Run(folder);
            using var home = new HeadlessGame(new() { DataFolder = Path.Combine(folder, "home") });
            home.Start();
            Report("home page", home, 540, 960);
            PlayBench.Run(Path.Combine(folder, "play"));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
        return 0;
    }

    /// <summary>From the start of this process, the runtime's own start included.</summary>
    static void FirstFrame(string folder)
    {
        using var game = new HeadlessGame(new() { DataFolder = folder });
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        game.App.Resize(540, 960);
        game.Launch();
        game.RunUntil(() => game.All<LoadingUI>().Count > 0);
        game.App.Stage.Draw(surface.Canvas);
        using var process = Process.GetCurrentProcess();
        Console.WriteLine(
            $"start to first frame: {(TimeProvider.System.GetLocalNow() - process.StartTime).TotalSeconds:0.00} s"
        );
    }

    /// <summary>What a frame of the running game costs, without and with drawing it in software.</summary>
    public static void Report(string name, HeadlessHost game, int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        game.App.Resize(width, height);
        // This pass and the next throw their results away; they let both paths, with and without
        // drawing, get compiled and fill their caches.
        Measure(game, null); // warm
        Measure(game, surface.Canvas);
        var (frame, _) = Measure(game, null);
        // The bytes come from this pass, so they include what drawing allocates, while the printed
        // milliseconds a frame leave drawing out.
        var (drawn, bytes) = Measure(game, surface.Canvas);
        Console.WriteLine(
            $"{name}: {frame:0.000} ms a frame, {bytes} bytes allocated, {1000 / drawn:0} frames a second drawn in software"
        );
    }

    /// <summary>
    /// Averages over all frames. The bytes are those of this thread alone and are divided as whole
    /// numbers, so fewer than 600 in total show as 0.
    /// </summary>
    static (double milliseconds, long bytes) Measure(HeadlessHost game, SKCanvas? canvas)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Frames; i++)
        {
            // A fixed step, whatever the real time: 600 frames advance the game by ten seconds.
            game.App.Frame(1 / 60f);
            if (canvas != null)
                game.App.Stage.Draw(canvas);
        }
        return (
            Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames,
            (GC.GetAllocatedBytesForCurrentThread() - before) / Frames
        );
    }
}
