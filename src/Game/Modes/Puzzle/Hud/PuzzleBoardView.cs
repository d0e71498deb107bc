/*
 * Joins the board panel and the puzzle HUD in one view, so that a game event reaches both. Init
 * serves the entry into the mode, OnNewGameEndCall a restart or a change of puzzle, OnFill a
 * placed piece, and Clear the exit. Cleared cells update the progress directly through
 * RefreshCollect, while flowers update it through the HUD's own event.
 */
using Game.Board.Grid;
using Game.Modes.Boards;

namespace Game.Modes.Puzzle.Hud;

/// <summary>The view of a puzzle. It passes each game event to the board panel and the HUD in a fixed order.</summary>
public sealed class PuzzleBoardView(BoardPanel panel, BlockBoardPuzzle hud) : BoardView(panel)
{
    public BlockBoardPuzzle Hud { get; } = hud;

    protected override void OnWake() => this.With(Panel, Hud);

    public override IBlockBoard GetBlockBoardUI() => Hud;

    public override Node? GetExposedTrans(UIExposeTransType type) => Hud.GetExportUiItem(type);

    public void Init(PuzzleData puzzle)
    {
        Panel.Apply();
        Panel.SetBoardImageEnable(true);
        // The goal picture belongs to the HUD, so the panel must be told where flowers fly before
        // the first one is collected.
        Panel.CollectPanel.FlowerTarget = Hud.Goal.Picture;
        Hud.Init();
        SetPuzzleData(puzzle);
    }

    public void SetPuzzleData(PuzzleData puzzle) => Hud.SetPuzzleData(puzzle);

    public void Clear() => Hud.Clear();

    public void OnNewGameEndCall(PuzzleData puzzle)
    {
        Hud.OnNewGameEndCall();
        Panel.HideNoMovesGrayAnim();
        SetPuzzleData(puzzle);
    }

    /// <summary>
    /// Also plays the put-down sound, so setting up a board is heard as well as a dropped piece.
    /// </summary>
    public void RefreshGameGrid(int[,] gridData)
    {
        Panel.RefreshBoardPanel(gridData);
        PlayAudio(GameAudioType.AudioBlockPutDown);
    }

    public void RefreshItemStatus(Dictionary<IntVector2, int> markers) => Panel.RefreshItemStatus(markers);

    public void OnFill(FillResult result, PuzzleFillResult progress)
    {
        Panel.Land(result);
        RefreshGameGrid(result.GridData);
        PlayClearEffect(result);
        RefreshCollect(progress.PuzzleType, progress.CurCount, progress.TargetCount);
    }

    public void PlayClearEffect(FillResult result)
    {
        // The HUD clamps its count to at least 1, so without this return a move that clears
        // nothing would sound like a single line.
        if (result.ClearCount == 0)
            return;
        Panel.PlayClearEffect(
            result.Efx,
            result.Efy,
            result.BlockItemDict,
            isBoardClear: false,
            hasObstacle: true,
            result.GridData
        );
        Hud.PlayClearEffect(result.ClearCount);
    }

    /// <summary>Shows cleared cells at once. Flowers are counted when they land.</summary>
    public void RefreshCollect(int puzzleType, int curCount, int targetCount)
    {
        if (puzzleType == (int)EPuzzleType.Clean)
            Hud.OnCleanItem(curCount, targetCount);
    }
}
