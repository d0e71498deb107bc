/*
 * Fills the log with many lines, then reports the frame cost with the console closed, open at rest
 * and scrolling. Opening the console is timed once in between. For the last part, a Scroller added
 * to the log page moves its list in every frame.
 */
using System.Diagnostics;
using Game.Debugging;
using Game.Debugging.Logs;
using Vorlet;

namespace Dev.Benchmarks;

/// <summary>Measures the debug console: closed, and scrolling through a very long log.</summary>
sealed class ConsoleBench : IBenchmark
{
    const int Lines = 100_000;

    /// <summary>Scrolls up by that many rows in every frame.</summary>
    sealed class Scroller(DebugConsoleLogRecycledListView list) : Component
    {
        public int Rows;

        protected override void OnUpdate() =>
            list.JumpTo(list.Offset - Rows * DebugConsoleLogRecycledListView.ItemHeight);
    }

    public void Run(string folder)
    {
        using var game = new HeadlessGame(new() { DataFolder = folder, Set = ["debug=true"] });
        game.Start();
        for (var i = 0; i < Lines; i++)
            game.App.Log.Info($"[Bench] Line {i} of a long log, with as many words as most have");
        // Measured after the log is filled, so the closed and the open console are compared on the
        // same lines.
        FrameCost.Report("console closed", game);

        var start = Stopwatch.GetTimestamp();
        DebugConsoleManager.ShowMainPage();
        game.Run(0);
        Console.WriteLine($"opening it on {Lines} lines: {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms");
        FrameCost.Report("log at rest", game);

        var page = game.One<DebugConsoleLogPage>();
        page.SetSnapToBottom(false);
        var scroller = page.Add(new Scroller(page.List));
        // One scroller serves both speeds, so the second run goes on from where the first one
        // stopped.
        foreach (var rows in (int[])[1, 30])
        {
            scroller.Rows = rows;
            FrameCost.Report($"log scrolling {rows} rows a frame", game);
        }
        // A count far below the number of lines shows that the list reuses its rows.
        Console.WriteLine($"rows made: {page.List.Content.Children.Count}");
    }
}
