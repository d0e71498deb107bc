/*
 * Tries out player settings given as arguments and prints one line of statistics for each. Scratch
 * shares the careers among eight workers, each with its own app and lists, and Career plays ten
 * games in a row and sorts them into first and later ones.
 */
namespace Vorlet.Balance;

public static class Balancing
{
    const int GamesOfACareer = 10;

    internal static void Career(BalancePlayer who, bool hard, int seed, List<SimulatedGame> first, List<SimulatedGame> later)
    {
        var mode = new SimulatedMode(hard);
        var planner = new Planner(who, new Random(seed));
        // Each game is told the best score so far, which is 0 for the first game of a career.
        var best = 0;
        for (var i = 0; i < GamesOfACareer; i++)
        {
            var game = mode.Play(planner, best);
            best = Math.Max(best, game.Score);
            (i == 0 ? first : later).Add(game);
        }
    }

    /// <summary>
    /// Expects the number of careers, at least 1, then the mode, where anything but "hard" means
    /// normal, then specs of name/sight/error/greed such as good/4/1.5/2.
    /// </summary>
    public static void Scratch(string[] args)
    {
        var careers = int.Parse(args[0]);
        var hard = args[1] == "hard";
        foreach (var spec in args[2..])
        {
            var p = spec.Split('/');
            var who = new BalancePlayer(p[0], int.Parse(p[1]), float.Parse(p[2]), float.Parse(p[3]));
            var first = new List<SimulatedGame>(); var later = new List<SimulatedGame>();
            var watch = System.Diagnostics.Stopwatch.StartNew();
            Parallel.For(0, 8, new ParallelOptions { MaxDegreeOfParallelism = 8 }, w =>
            {
                using var app = new App(new() { DataFolder = "/tmp/gen-scratch/" + w, Seed = w + 1 });
                app.Enter();
                var f = new List<SimulatedGame>(); var l = new List<SimulatedGame>();
                // The career's number seeds its planner. With 20 careers, worker 0 plays 0, 8 and
                // 16.
                for (var c = w; c < careers; c += 8) Career(who, hard, c, f, l);
                // One lock guards both shared lists. Workers may finish in any order, as the
                // figures below come from sorting and summing.
                lock (first) { first.AddRange(f); later.AddRange(l); }
            });
            int Med(List<SimulatedGame> g, double q = .5) { var s = g.Select(x => x.Score).Order().ToArray(); return s[(int)(s.Length * q)]; }
            // Minutes of a first game are estimated at 2.5 seconds a piece, so 48 pieces make 2.0.
            Console.WriteLine($"{spec,-26} first {Med(first),5} later {Med(later),5}  mid {Med(later, .25)}-{Med(later, .75)}  10k {later.Count(g => g.Score >= 10000) * 100.0 / later.Count:0.0}%  ppl {(double)later.Sum(g => g.Pieces) / later.Sum(g => g.Lines):0.00}  great {later.Average(g => g.GreatClears):0.0}  fill {later.Average(g => g.FillRate):0.00} min1st {first.Select(g => g.Pieces * 2.5 / 60).Order().ElementAt(first.Count / 2):0.0} kinds {string.Join(" ", Enumerable.Range(0, 10).Select(k => (later.Sum(g => g.Kinds[k]) * 100.0 / later.Sum(g => g.Sets)).ToString("0.0")))}  {watch.Elapsed.TotalSeconds:0.0}s");
        }
    }
}
