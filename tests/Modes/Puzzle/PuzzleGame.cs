/*
 * Gives the puzzle tests their way into a level: FirstLevel picks one, Start adds and begins it,
 * and PlayBadMove spoils it. Everything goes through the PuzzleManager singleton, and Controller
 * can be used only while that manager has a game controller.
 */
using Game.Modes.Puzzle;
using Game.Modes.Puzzle.Hud;

namespace Tests.Modes.Puzzle;

/// <summary>A fixture that starts any puzzle level and puts its dialogs out of the way.</summary>
public abstract class PuzzleGame : StartedGame
{
    protected static PuzzleManager Puzzles => PuzzleManager.Instance;
    protected static PuzzleGameController Controller => Puzzles.gameController!;
    protected BlockBoardPuzzle Hud => game.One<BlockBoardPuzzle>();

    protected static int FirstLevel(EPuzzleType type, int difficulty = 3) =>
        PuzzleConfig.GetDataSet().Values.First(level => level.type == (int)type && level.difficulty == difficulty).id;

    protected PuzzleData Start(int level)
    {
        // The home page is closed before the start, and the dialogs after it, because starting
        // brings up the goal banner.
        Puzzles.ClearGuide();
        var puzzle = Puzzles.Supply.AddPuzzle(level)!;
        UIManager.Instance.Close(UIType.HomePage);
        Puzzles.StartPuzzle(puzzle.id, EPuzzleSource.PuzzlePage);
        CloseDialogs();
        return puzzle;
    }

    protected void CloseDialogs()
    {
        UIManager.Instance.Close(UIType.Puzzle_ResultSucceed);
        UIManager.Instance.Close(UIType.Puzzle_ResultFailed);
        UIManager.Instance.Close(UIType.Puzzle_TaskGuide);
        // Lets the closings take effect without advancing the clock.
        game.Run(0);
    }

    /// <summary>Places the first piece that fits anywhere, where it clears least.</summary>
    protected void PlayBadMove()
    {
        var solver = Controller.GetBlockStateHandler();
        // First throws when no piece fits, so call this only while a move is left.
        var slot = Controller
            .GetBlockSlotDataManager()
            .Slots.First(s => !s.IsEmpty && solver.IsPossibleFill(s.BlockId));
        var piece = solver.GetBlockById(slot.BlockId);
        // With modify set to false, Fill only tries the placement and leaves the grid as it was.
        var cell = solver
            .GetPossible(slot.BlockId)
            .MinBy(cell => Controller.GetGameGridHandler().Fill(piece.At(cell), isRotated: false, modify: false));
        game.Player.Put(slot.SlotIndex, cell);
    }
}
