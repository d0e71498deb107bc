/*
 * Runs one monkey for each matching starting point and seed, and sums up the outcome. Run takes
 * the seeds one after another and the starting points of a seed in parallel; RunOne plays a single
 * run, adds to the shared counts and reports a fault.
 */
using Game;

namespace Dev.Monkeys;

/// <summary>Lets monkeys loose on all starting points side by side, and prints what each has found.</summary>
/// <param name="folder">Gets the trail and a picture of each fault.</param>
sealed class MonkeyReport(string? folder)
{
    const int GesturesOnPlayer = 900;
    const int GesturesOnScreen = 30;

    readonly HashSet<UIType> seen = [];
    int runs;
    int faults;

    /// <summary>Returns the exit code, which is 1 after a fault.</summary>
    public int Run(string word, int firstSeed, int seeds, int? length)
    {
        foreach (var seed in Enumerable.Range(firstSeed, seeds))
        {
            Parallel.ForEach(
                StartingPoint.Players.Concat(StartingPoint.Screens).Where(start => start.Name.Contains(word)),
                start => RunOne(start, seed, length ?? (start.IsSample ? GesturesOnScreen : GesturesOnPlayer))
            );
            Console.WriteLine($"Seed {seed} is done.");
        }
        var unseen = Screens.All.Select(static screen => screen.Type).Except(seen);
        Console.WriteLine($"Runs: {runs}, faults: {faults}. Screens not met: {string.Join(' ', unseen)}");
        // A word that matches no starting point leaves runs at 0 and so also gives 1.
        return runs > 0 && faults == 0 ? 0 : 1;
    }

    void RunOne(StartingPoint start, int seed, int gestures)
    {
        using var monkey = new Monkey(start, seed);
        string? fault;
        try
        {
            fault = monkey.Play(gestures);
        }
        catch (Exception e)
        {
            // An exception counts as a fault of this run, and the other runs go on.
            fault = e.ToString();
        }
        // Parallel runs share these three fields, and the set doubles as their lock.
        lock (seen)
        {
            runs++;
            faults += fault == null ? 0 : 1;
            seen.UnionWith(monkey.Seen);
        }
        if (fault == null)
            return;
        Console.WriteLine($"--only {start.Name} --seed {seed} --gestures {gestures}: {fault}");
        if (folder == null)
            return;
        var path = Path.Combine(folder, $"{start.Name}-{seed}");
        // The picture needs the game alive, which the using declaration disposes of only when the
        // method returns.
        monkey.Game.Screenshot($"{path}.png");
        File.WriteAllLines($"{path}.txt", [.. monkey.Trail, fault]);
    }
}
