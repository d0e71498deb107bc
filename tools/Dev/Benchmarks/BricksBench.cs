/*
 * Plays seeded random levels with a simple player and reports the time and memory that drops and
 * round ends take. Play makes the moves and collects the costs, Measure takes each sample and
 * Report sums them up. The same seeds are played twice, and the first pass goes to lists that are
 * thrown away.
 */
using System.Diagnostics;
using Dev.Bricks;
using Game.BrickBoard.Control.States;
using Vorlet;

namespace Dev.Benchmarks;

/// <summary>Measures the rules of the brick board over random levels, without views.</summary>
sealed class BricksBench : IBenchmark
{
    const int Levels = 4000;

    public void Run(string folder)
    {
        using var game = new HeadlessGame(new() { DataFolder = folder, Seed = 7 });
        game.Start();
        var level = new HeadlessLevel();
        Play(level, [], []); // warms the code up
        List<Cost> drops = [];
        List<Cost> rounds = [];
        Play(level, drops, rounds);
        Report("brick drop with its passes, fit analysis and snapshot", drops);
        Report("brick round end with the new set", rounds);
    }

    static void Play(HeadlessLevel level, List<Cost> drops, List<Cost> rounds)
    {
        for (var seed = 0; seed < Levels; seed++)
        {
            var (row, map) = RandomLevel.Make(seed);
            level.Start(row, map);
            for (var moves = 0; moves < 60 && level.State == EGameState.Idle; moves++)
            {
                level.Drop(SimplePlayer.Choose(level.Controller)!.Value);
                // Only the controller's tick is timed, not the choice of the move or the Drop call
                // before it.
                drops.Add(Measure(level.Controller.Tick));
                var round = level.Data.RoundData.Round;
                var rest = Measure(level.Settle);
                // Settling counts as a round end only if the round number rose; other samples are
                // dropped, as they would lower the median.
                if (level.Data.RoundData.Round > round)
                    rounds.Add(rest);
            }
        }
    }

    readonly record struct Cost(double Microseconds, long Bytes);

    /// <summary>
    /// Counts the allocations of the calling thread only, so work that moves to another thread
    /// would be missing from the bytes.
    /// </summary>
    static Cost Measure(Action work)
    {
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        work();
        return new(Stopwatch.GetElapsedTime(start).TotalMicroseconds, GC.GetAllocatedBytesForCurrentThread() - bytes);
    }

    static void Report(string what, List<Cost> costs)
    {
        // Needs at least one sample. Of 200 sorted times, the median is at index 100 and the 99 %
        // mark at index 198.
        double[] times = [.. costs.Select(cost => cost.Microseconds).Order()];
        Console.WriteLine(
            $"{what}: median {times[times.Length / 2]:F1} µs, 99 % under {times[times.Length * 99 / 100]:F1} µs, "
                + $"{costs.Average(cost => cost.Bytes):F0} bytes ({costs.Count} samples)"
        );
    }
}
