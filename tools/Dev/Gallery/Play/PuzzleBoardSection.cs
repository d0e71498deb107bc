/*
 * Opens the puzzle page with a puzzle that is already running, one to collect and one to clean.
 * Start adds a level of the wanted kind, starts it through PuzzleManager and returns the
 * controller that the page takes.
 */
using Game.Modes.Puzzle;

namespace Dev.Gallery.Play;

/// <summary>The puzzle page with a level of each kind.</summary>
sealed class PuzzleBoardSection : IGallerySection
{
    public IEnumerable<ScreenSample> Screens =>
        [
            new(UIType.PuzzlePlayPage, static () => Start(EPuzzleType.Collect, hintIsPaid: false)),
            new(UIType.PuzzlePlayPage, static () => Start(EPuzzleType.Clean, hintIsPaid: true))
            {
                Name = "PuzzlePlayPage-clear",
            },
        ];

    static PuzzleGameController Start(EPuzzleType type, bool hintIsPaid)
    {
        var puzzles = PuzzleManager.Instance;
        // Takes the last level listed for the kind, and throws if there is none.
        var level = PuzzleConfig.GetDataSet().Values.Last(level => level.type == (int)type);
        var puzzle = puzzles.Supply.AddPuzzle(level.id)!;
        puzzles.ClearGuide();
        // The hint is set up before the start, so that the page opens with it.
        puzzle.hint_enabled = true;
        puzzle.has_rv_reward = hintIsPaid;
        UIManager.Instance.Close(UIType.HomePage);
        puzzles.StartPuzzle(puzzle.id, EPuzzleSource.PuzzlePage);
        UIManager.Instance.Close(UIType.Puzzle_TaskGuide);
        return puzzles.gameController!;
    }
}
