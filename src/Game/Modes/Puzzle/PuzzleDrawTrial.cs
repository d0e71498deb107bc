/*
 * Draws levels through the given manager, adds them as puzzles, and writes two comma-separated
 * tables to one file: first the levels, then the difficulty rows, with a line of underscores
 * between. It works on the manager's own puzzle list and clears it along the way, so a run is not
 * free of side effects.
 */
using System.Text;

namespace Game.Modes.Puzzle;

/// <summary>Tries out the tables: adds puzzles in threes and lists their levels and difficulty rows in a file.</summary>
static class PuzzleDrawTrial
{
    public const string FileName = "puzzleTest.txt";
    const int PerLine = 3;

    public static void Run(PuzzleManager puzzles, int times)
    {
        List<string> levels = [];
        List<string> difficulties = [];
        var added = 0;
        for (var i = 0; i < times; i++)
        {
            // The remainder makes times run 1, 2, 3, 1 and so on, so each line of the tables
            // stands for one period.
            var level = puzzles.Supply.Draw.RandomPuzzleByTimes(i % PerLine + 1, out var difficulty);
            var puzzle = puzzles.Supply.AddPuzzle(level);
            levels.Add(puzzle == null ? "null" : $"{level}");
            difficulties.Add($"{difficulty}");
            if (puzzle != null && added++ % PerLine == 0)
                puzzles.GetAllPuzzles().Clear();
        }
        var files = App.Current.Files;
        files.Write(FileName, Encoding.UTF8.GetBytes($"{Table(levels)}{new string('_', 34)}\n{Table(difficulties)}"));
        App.Current.Log.Info("The draws are listed in " + files.PathOf(FileName));
    }

    /// <summary>
    /// Seven entries give lines of 3, 3 and 1, each with its own line break.
    /// </summary>
    static string Table(List<string> entries) =>
        string.Concat(entries.Chunk(PerLine).Select(static line => string.Join(',', line) + "\n"));
}
