/*
 * Measures the game's balance by letting four kinds of simulated player play many careers, and
 * prints the results as a Markdown table. Run gets its games from Play, once for first games, once
 * for later ones and once for hard mode, and reduces them to one cell per player. Play spreads the
 * careers over a fixed number of workers, each with its own app, folder and random numbers, and
 * joins their results in worker order.
 */
namespace Vorlet.Balance;

/// <summary>Thousands of games of simulated players, each from the very first one on.</summary>
public static class BalanceSimulation
{
    /// <summary>
    /// Seeds and the split of careers follow from this number, so changing it changes the measured
    /// games.
    /// </summary>
    const int Workers = 8;

    /// <summary>Prints the measured part of the notes beside the tables.</summary>
    public static int Run()
    {
        PlayerSkill[] players = [PlayerSkill.Beginner, PlayerSkill.Casual, PlayerSkill.Good, PlayerSkill.Expert];
        var first = Array.ConvertAll(players, who => Play(who, hard: false, careers: 1600, games: 1));
        // The default is 160 careers of 20 games, 3,200 in all, from which the first games are
        // then dropped. Hard mode below keeps them.
        var later = Array.ConvertAll(players, who => Array.FindAll(Play(who, hard: false), game => !game.IsFirst));
        var hard = Array.ConvertAll(players, who => Play(who, hard: true));

        Print("", players, who => who.Name);
        // One column for the labels and one for each of the four players; another player needs
        // another column here.
        Console.WriteLine("|---|---|---|---|---|");
        Print(
            "first game, median",
            first,
            games =>
                $"{ScoreQuantile(games):N0}, {games.Select(game => game.Seconds).Order().ElementAt(games.Length / 2) / 60:0} min"
        );
        Print("later games, median", later, games => $"{ScoreQuantile(games):N0}");
        Print("middle half", later, games => $"{ScoreQuantile(games, .25):N0}-{ScoreQuantile(games, .75):N0}");
        Print(
            "10,000 or more",
            later,
            games => $"{100.0 * games.Count(game => game.Score >= 10000) / games.Length:0.#}%"
        );
        // Total pieces over total lines, so long games weigh more than they would in a mean of
        // each game's ratio.
        Print(
            "pieces per cleared line",
            later,
            games => $"{(double)games.Sum(game => game.Pieces) / games.Sum(game => game.Lines):0.0}"
        );
        Print("3+ lines at once, a game", later, games => $"{games.Average(game => game.GreatClears):0.0}");
        Print("filled when it ends", later, games => $"{100 * games.Average(game => game.FillRate):0}%");
        Print("hard mode, median", hard, games => $"{ScoreQuantile(games):N0}");
        return 0;
    }

    static void Print<T>(string what, T[] columns, Func<T, string> cell) =>
        Console.WriteLine($"| {what} | {string.Join(" | ", columns.Select(cell))} |");

    /// <summary>The score that this share of the games stays below.</summary>
    public static int ScoreQuantile(IReadOnlyCollection<SimulatedGame> games, double share = .5) =>
        games.Select(game => game.Score).Order().ElementAt((int)(games.Count * share));

    /// <summary>The same games every time, however many processors there are.</summary>
    public static SimulatedGame[] Play(PlayerSkill who, bool hard, int careers = 160, int games = 20)
    {
        var rooms = new List<SimulatedGame>[Workers];
        Parallel.For(
            0,
            Workers,
            room =>
            {
                var folder = Directory.CreateTempSubdirectory("vorlet-balance").FullName;
                using (new App(new() { DataFolder = folder, Seed = room + 1 }))
                {
                    var planner = new MovePlanner(who, new Random(room));
                    // Each worker fills only its own slot, so no lock is needed.
                    rooms[room] = [];
                    // Worker 3 plays careers 3, 11, 19 and so on. Its planner's random numbers run
                    // on from one career to the next, so their order matters.
                    for (var career = room; career < careers; career += Workers)
                    {
                        var mode = new SimulatedPlayer(hard, planner);
                        for (var i = 0; i < games; i++)
                            rooms[room].Add(mode.Play());
                    }
                }
                // Deleted only after the app that uses the folder has been disposed.
                Directory.Delete(folder, recursive: true);
            }
        );
        return [.. rooms.SelectMany(games => games)];
    }
}
