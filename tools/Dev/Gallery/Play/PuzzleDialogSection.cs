/*
 * Brings puzzles into the state that each dialog needs and passes them to it. The helpers build on
 * each other: Level finds a configured level, Add gives the manager a puzzle for it, Started also
 * starts it, and Won plays it to the end. The renderer gives each screen its own game, so added
 * puzzles do not pile up. RowsForKeys instead fills in puzzle data by hand.
 */
using Game.Modes.Puzzle;
using Game.Modes.Puzzle.Dialogs.List;
using Game.Modes.Puzzle.Dialogs.Results;

namespace Dev.Gallery.Play;

/// <summary>The puzzle list and the dialogs before, during and after a puzzle.</summary>
sealed class PuzzleDialogSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages => [new("puzzle-for-keys", RowsForKeys, "en")];

    /// <summary>
    /// Guides get a puzzle that has not started, the failure one that has. The first two wins
    /// differ just in time, to catch the prizes and then the choice.
    /// </summary>
    public IEnumerable<ScreenSample> Screens =>
        [
            new(UIType.Puzzle_Task, ListThree),
            new(UIType.Puzzle_Guide, static () => Add(EPuzzleType.Clean)),
            new(UIType.Puzzle_TaskGuide, static () => Add(EPuzzleType.Collect)),
            new(UIType.Puzzle_KeyTips, static () => true),
            new(UIType.Puzzle_ResultFailed, static () => Started(EPuzzleType.Clean)),
            Won("prizes", static _ => { }, seconds: .8f),
            Won("choice", static _ => { }, seconds: 3.5f),
            Won("no-video", static puzzle => puzzle.OpenChest(0, fromAd: false)),
            Won("again", static puzzle => puzzle.ClearChest()),
            Won("chests-only", static _ => { }, fresh: false),
        ];

    /// <summary>
    /// Takes the first match and throws if no level has this type and difficulty.
    /// </summary>
    static PuzzleConfig.PuzzleConfigData Level(EPuzzleType type, int difficulty) =>
        PuzzleConfig.GetDataSet().Values.First(level => level.type == (int)type && level.difficulty == difficulty);

    static PuzzleData Add(EPuzzleType type, int difficulty = 3) =>
        PuzzleManager.Instance.Supply.AddPuzzle(Level(type, difficulty).id)!;

    static PuzzleData Started(EPuzzleType type)
    {
        var puzzle = Add(type);
        puzzle.Start();
        return puzzle;
    }

    static object ListThree()
    {
        // Three puzzles of different type, difficulty and win count give the list rows that
        // differ.
        Add(EPuzzleType.Clean, difficulty: 2).win_count = 1;
        Add(EPuzzleType.Collect);
        Add(EPuzzleType.Clean, difficulty: 5);
        return PuzzleTaskLogic.FROM_HOME;
    }

    static ScreenSample Won(string name, Action<PuzzleData> prepare, float seconds = 1, bool fresh = true) =>
        new(
            UIType.Puzzle_ResultSucceed,
            () =>
            {
                // The order matters: the puzzle is started, all its targets are collected and the
                // win is declared before prepare runs. So prepare can open or clear the chest of a
                // puzzle that is already won.
                var puzzle = Started(EPuzzleType.Collect);
                foreach (var flower in puzzle.Board.targets)
                    puzzle.CollectItem(flower.x, flower.y);
                puzzle.Success();
                prepare(puzzle);
                return new PuzzleResultSucceedArgs(puzzle, fresh);
            }
        )
        {
            // Seconds count from the end of the last move, so .8 means LastMoveSeconds plus .8.
            Name = $"Puzzle_ResultSucceed-{name}",
            Seconds = PuzzleResultSucceedLogic.LastMoveSeconds + seconds,
        };

    static Node RowsForKeys()
    {
        var rows = new Column(gap: 36) { Size = new(1000, 0) };
        foreach (var unlocked in new[] { true, false })
        {
            // Made without the manager, so that the price and the range of rotations can be chosen
            // freely. The fields are filled before OnCreate, and OnCreate runs before the row
            // shows the puzzle.
            var puzzle = new PuzzleData
            {
                cfg_id = Level(EPuzzleType.Collect, difficulty: 4).id,
                cost_key = 30,
                isUnlocked = unlocked,
                display_min_rotate = 4,
                display_max_rotate = 12,
            };
            puzzle.OnCreate();
            rows.Add(new PuzzleTaskItem()).Init(puzzle, index: 0);
        }
        return GalleryPage.Layout().With(rows);
    }
}
