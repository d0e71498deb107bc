using Dev.Gallery;
using Engine.Drawing.Repainting;
using SDL;
using Vorlet;

namespace Dev.Benchmarks;

/// <summary>
/// Opens every screen of the gallery in a process of its own, and measures its longest frame and what it allocates at
/// rest. A frame is all that the window does but the drawing calls: it includes building views and shaping texts. The
/// loading screen and the opening pass in real time, so other threads get as far with their work as in the window.
/// </summary>
sealed class ScreensBench : IProbe
{
    const double FrameBudget = 16;
    const int FrameMilliseconds = 16;
    const int OpeningFrames = 120;
    const int SettlingSeconds = 6;
    const int SteadyFrames = 180;

    /// <param name="SteadyBytes">The median, so that a label that counts seconds does not pass for every frame.</param>
    sealed record Figures(string Name, double LongestFrame, long SteadyBytes, int AllocatingFrames);

    readonly record struct Frame(double Milliseconds, long Bytes, bool ScreenOpen);

    public void Run(string folder)
    {
        var screens = ScreenSample.All.DistinctBy(static sample => sample.Type).ToArray();
        var all = new Figures[screens.Length];
        Parallel.For(
            0,
            all.Length,
            new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount - 2) },
            i => all[i] = FreshProcess.Ask<Figures>(this, screens[i].Name)
        );

        var slowestFirst = all.OrderByDescending(static screen => screen.LongestFrame).ToArray();
        var slow = slowestFirst.Where(static screen => screen.LongestFrame > FrameBudget).ToArray();
        Console.WriteLine(
            "longest frame of a first opening, without drawing it and without waiting for other threads: "
                + $"{slowestFirst[all.Length / 2].LongestFrame:0.0} ms in the median, "
                + $"{slowestFirst[0].LongestFrame:0.0} ms at worst; {slow.Length} of {all.Length} screens above {FrameBudget} ms"
        );
        foreach (var screen in slow)
            Console.WriteLine($"  {screen.Name}: {screen.LongestFrame:0.0} ms");

        Console.WriteLine(
            $"a steady frame allocates on {all.Count(static screen => screen.SteadyBytes > 0)} of {all.Length} screens"
        );
        foreach (var screen in all.Where(static screen => screen.AllocatingFrames > 0))
            Console.WriteLine(
                $"  {screen.Name}: {screen.SteadyBytes} bytes; {screen.AllocatingFrames} of {SteadyFrames} frames allocate"
            );
    }

    public object Measure(string subject, string folder)
    {
        var sample = ScreenSample.All.First(sample => sample.Name == subject);
        using var game = new HeadlessGame(new() { DataFolder = folder, Event = sample.Event });
        game.App.Resize(FrameCost.Width, FrameCost.Height);
        game.App.Stage.WaitsForPictures = false;
        var repainter = new Repainter(game.App.Stage);
        var frames = new List<Frame>();
        var inRealTime = true;
        var start = Now();
        game.FrameEnded += () =>
        {
            repainter.FindDamage();
            var end = Now();
            var open = UIManager.Exists && UIManager.Instance.IsUIOpened(sample.Type);
            frames.Add(new(end.Milliseconds - start.Milliseconds, end.Bytes - start.Bytes, open));
            if (inRealTime)
                SDL3.SDL_Delay(FrameMilliseconds);
            start = Now();
        };

        game.Start();
        inRealTime = false;
        sample.SetScene(game);
        var argument = sample.Argument?.Invoke();
        var shownAt = frames.Count;
        start = Now();
        UIManager.Instance.Show(sample.Type, argument);
        inRealTime = true;
        game.Run(OpeningFrames / 60f);
        inRealTime = false;
        game.Run(SettlingSeconds + (SteadyFrames - OpeningFrames) / 60f);

        // A page may have opened already while the scene was set.
        var openedAt = frames.FindIndex(0, shownAt, static frame => frame.ScreenOpen);
        var opening = frames.Skip(openedAt < 0 ? shownAt : openedAt).Take(OpeningFrames);
        var steady = frames.TakeLast(SteadyFrames).Select(static frame => frame.Bytes).Order().ToArray();
        return new Figures(
            subject,
            opening.Max(static frame => frame.Milliseconds),
            steady[SteadyFrames / 2],
            steady.Count(static bytes => bytes > 0)
        );
    }

    static (double Milliseconds, long Bytes) Now() =>
        (ThreadClock.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
}
