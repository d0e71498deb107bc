/*
 * Plays simulated careers at four skills and prints the results as a Markdown table. Run gathers
 * first games, later games and hard mode games, and each Print call makes one row of them with a
 * column for each skill. Play splits the careers over a fixed number of workers, each with its own
 * app, data folder and random numbers, and joins their lists in worker order.
 */
using Game;

namespace Dev.Balance;

/// <summary>Simulates thousands of games. A career is one player's games from the very first one on.</summary>
public static class BalanceSimulation
{
    /// <summary>
    /// This number affects the results, not just the speed: it decides which careers share a seed
    /// and a planner. Changing it changes the printed figures.
    /// </summary>
    const int Workers = 8;

    /// <summary>Prints the table of results that <c>content/tables/tables.md</c> quotes.</summary>
    public static void Run()
    {
        PlayerSkill[] skills = [PlayerSkill.Beginner, PlayerSkill.Casual, PlayerSkill.Good, PlayerSkill.Expert];
        // A career has only one first game, so these come from a run of their own with many short
        // careers.
        var first = Array.ConvertAll(skills, skill => Play(skill, hard: false, careers: 1600, games: 1));
        // 160 careers of 20 games make 3200 games. Dropping the first of each career leaves 3040.
        var later = Array.ConvertAll(skills, skill => Array.FindAll(Play(skill, hard: false), game => !game.IsFirst));
        var hard = Array.ConvertAll(skills, skill => Play(skill, hard: true));

        Print("", skills, skill => skill.Name);
        Console.WriteLine("|---|---|---|---|---|");
        Print("first game, median", first, games => $"{ScoreQuantile(games):N0}, {MedianMinutes(games):0} min");
        Print("later games, median", later, games => $"{ScoreQuantile(games):N0}");
        Print("middle half", later, games => $"{ScoreQuantile(games, .25):N0}-{ScoreQuantile(games, .75):N0}");
        Print("10,000 or more", later, games => $"{PercentReaching(games, 10000):0.#}%");
        Print("pieces per cleared line", later, games => $"{PiecesPerLine(games):0.0}");
        Print("3+ lines at once, a game", later, games => $"{games.Average(game => game.GreatClears):0.0}");
        Print("filled when it ends", later, games => $"{100 * games.Average(game => game.FillRate):0}%");
        Print("hard mode, median", hard, games => $"{ScoreQuantile(games):N0}");
        Console.WriteLine();
    }

    static void Print<T>(string what, T[] columns, Func<T, string> cell) =>
        Console.WriteLine($"| {what} | {string.Join(" | ", columns.Select(cell))} |");

    /// <summary>
    /// For an even count this takes the upper of the two middle values: of 1600 games, the one at
    /// index 800.
    /// </summary>
    static float MedianMinutes(SimulatedGame[] games) =>
        games.Select(game => game.Seconds).Order().ElementAt(games.Length / 2) / 60;

    static double PercentReaching(SimulatedGame[] games, int score) =>
        100.0 * games.Count(game => game.Score >= score) / games.Length;

    /// <summary>
    /// Divides the totals instead of averaging the games' own ratios, so a game without a cleared
    /// line still counts and gives no infinite ratio.
    /// </summary>
    static double PiecesPerLine(SimulatedGame[] games) =>
        (double)games.Sum(game => game.Pieces) / games.Sum(game => game.Lines);

    /// <summary>Returns the score that the given share of the games stays below.</summary>
    public static int ScoreQuantile(IReadOnlyCollection<SimulatedGame> games, double share = .5) =>
        games.Select(game => game.Score).Order().ElementAt((int)(games.Count * share));

    /// <summary>Plays the same games on every run, however many processors there are.</summary>
    public static SimulatedGame[] Play(PlayerSkill skill, bool hard, int careers = 160, int games = 20)
    {
        var results = new List<SimulatedGame>[Workers];
        // Each worker fills its own array element, so the order in which they finish does not
        // affect the joined result.
        Parallel.For(0, Workers, worker => results[worker] = PlayCareers(worker));
        return [.. results.SelectMany(played => played)];

        List<SimulatedGame> PlayCareers(int worker)
        {
            using var data = new TempFolder();
            using var app = new App(new() { DataFolder = data.Path, Seed = worker + 1 });
            GameInit.ConnectLayers();
            var planner = new MovePlanner(skill, new Random(worker));
            var played = new List<SimulatedGame>();
            // Deals the careers out in turn: with 8 workers, worker 3 plays careers 3, 11, 19 and
            // so on.
            for (var career = worker; career < careers; career += Workers)
            {
                // A new player starts without a best score, while the planner and its random
                // numbers carry on from the career before.
                var player = new SimulatedPlayer(hard, planner);
                for (var i = 0; i < games; i++)
                    played.Add(player.Play());
            }
            return played;
        }
    }
}
