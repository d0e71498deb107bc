using System.Diagnostics;
using Dev.ThirtyDays;
using Engine.Drawing.Repainting;
using Vorlet;

namespace Dev.Benchmarks;

/// <summary>
/// Lets the bot play one run of the program, with ads, server and sound, in a small and a maximised window. The first day
/// shows only a part of the game, so the run begins on the second, and lasts at least an hour and at least to the tenth.
/// </summary>
sealed class MemoryBench : IProbe
{
    const int FramesInAnHour = 60 * 60 * 60;
    const int LastDay = 10;

    // Enough to draw every screen that the bot reads; drawing all frames would take many minutes.
    const int FramesPerDrawing = 30;

    static readonly Dictionary<string, SKSizeI> windows = new()
    {
        ["540 x 960"] = new(FrameCost.Width, FrameCost.Height),
        ["1920 x 1080"] = new(1920, 1080),
    };

    static readonly Station[] sights =
    [
        Station.Puzzle,
        Station.HardMode,
        Station.Leaderboard,
        Station.Backup,
        Station.EventMedal,
    ];

    sealed record Figures(double Minutes, double Megabytes, double PeakMegabytes, double ManagedMegabytes);

    public void Run(string folder) =>
        Parallel.ForEach(
            windows.Keys,
            window =>
            {
                var (minutes, all, peak, managed) = FreshProcess.Ask<Figures>(this, window);
                Console.WriteLine(
                    $"memory after {minutes:0} minutes of play at {window}: {all:0} MB, "
                        + $"of which {managed:0} MB are live objects; {peak:0} MB at most"
                );
            }
        );

    public object Measure(string subject, string folder)
    {
        var size = windows[subject];
        using var window = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
        using var playthrough = new Playthrough(seed: 1);
        var frames = 0;
        Live(new(1, Points: 800, Night.Quit));
        playthrough.Launched += Show;
        for (var day = 2; frames < FramesInAnHour || day <= LastDay; day++)
            Live(new(day, Points: day == 2 ? 3200 : 800, Night.Minimised) { EventLevels = 4, Thorough = true });
        if (sights.Except(playthrough.Diary.Stations.Keys).ToArray() is [_, ..] missed)
            throw new InvalidOperationException($"The hour never reached: {string.Join(", ", missed)}.");
        using var process = Process.GetCurrentProcess();
        return new Figures(
            frames / 3600.0,
            process.WorkingSet64 / 1e6,
            process.PeakWorkingSet64 / 1e6,
            GC.GetTotalMemory(forceFullCollection: true) / 1e6
        );

        void Live(Day day)
        {
            if (!playthrough.Live(day))
                throw new InvalidOperationException(playthrough.Diary.Faults[^1]);
        }

        void Show(HeadlessGame game)
        {
            var repainter = new Repainter(game.App.Stage);
            var idleSheets = new IdleSheets(game.App);
            var speakers = new float[2 * Sound.SampleRate / 60];
            game.App.Resize(size.Width, size.Height);
            game.FrameEnded += () =>
            {
                game.App.Sounds.Mix(speakers);
                if (++frames % FramesPerDrawing != 0)
                    return;
                if (!repainter.FindDamage().IsEmpty)
                    repainter.Repair(window.Canvas);
                idleSheets.Free();
            };
        }
    }
}
