using Dev.ThirtyDays;

namespace Dev.Benchmarks;

/// <summary>Lets the bot play one run of the program, with ads and server, for an hour of frames.</summary>
sealed class MemoryBench : IProbe
{
    const int FramesInAnHour = 60 * 60 * 60;

    // Enough to load every picture that is seen; drawing all frames would take minutes.
    const int FramesPerDrawing = 360;

    sealed record Figures(double Minutes, double Megabytes, double ManagedMegabytes);

    public void Run(string folder)
    {
        var (minutes, all, managed) = FreshProcess.Ask<Figures>(this, "an hour");
        Console.WriteLine(
            $"memory after {minutes:0} minutes of play: {all:0} MB, of which {managed:0} MB are live objects"
        );
    }

    public object Measure(string subject, string folder)
    {
        using var surface = SKSurface.Create(new SKImageInfo(FrameCost.Width, FrameCost.Height));
        using var playthrough = new Playthrough(seed: 1);
        var frames = 0;
        playthrough.Launched += game =>
        {
            game.App.Resize(FrameCost.Width, FrameCost.Height);
            game.FrameEnded += () =>
            {
                if (++frames % FramesPerDrawing == 0)
                    game.App.Stage.Draw(surface.Canvas);
            };
        };
        for (var day = 1; frames < FramesInAnHour; day++)
            if (!playthrough.Live(new(day, Points: 3200, Night.Minimised) { EventLevels = 4, Thorough = true }))
                throw new InvalidOperationException(playthrough.Diary.Faults[^1]);
        return new Figures(
            frames / 3600.0,
            Environment.WorkingSet / 1e6,
            GC.GetTotalMemory(forceFullCollection: true) / 1e6
        );
    }
}
