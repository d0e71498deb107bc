using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Control;

/// <summary>The marks that a board shows during a drag. The lists are reused right after the call.</summary>
public interface IBoardMarks
{
    /// <summary>Marks the cells that the dragged piece would cover.</summary>
    void SetBlocksCanPut(List<IntVector2> canPutPos);

    /// <summary>Marks the bricks on the lines that a drop would clear.</summary>
    void SetBlocksHint(List<int> blocksId);

    /// <summary>Marks the only place where the dragged piece fits.</summary>
    void SetBlocksTip(List<IntVector2> tipPos);

    /// <summary>Removes the marks of <see cref="SetBlocksCanPut"/> and <see cref="SetBlocksHint"/>.</summary>
    void ClearBlocksEffect();
    void ClearTipEffect();
}

/// <summary>Works out what a drop would do and marks it on the board, in an event level and in a battle.</summary>
sealed class DropMarks(BoardHandler board, BlockStateHandler fits)
{
    readonly BlockSlot piece = new();
    readonly FillResult trial = new();
    readonly List<IntVector2> cells = [];
    readonly List<int> brickIds = [];

    /// <summary>Marks the piece's place when it has only one.</summary>
    public void TryShowOnlyTip(IBoardMarks view, int pieceId)
    {
        if (fits.GetFillCount(pieceId) == 1 && fits.TryGetBestFillPos(pieceId, out var x, out var y))
            view.SetBlocksTip(CoveredCells(pieceId, new(x, y)));
    }

    /// <summary>Marks the cells and the lines of a drop. Returns false when the piece does not fit there.</summary>
    public bool TryShowDrop(IBoardMarks view, int pieceId, IntVector2 origin)
    {
        trial.OnRecycle();
        if (!board.TestFill(origin.x, origin.y, piece.SetShape(pieceId), trial))
            return false;
        view.SetBlocksCanPut(CoveredCells(pieceId, origin));
        ShowLines(view);
        return true;
    }

    /// <summary>Marks the bricks in the cell's column and row.</summary>
    public void ShowCross(IBoardMarks view, IntVector2 cell)
    {
        trial.OnRecycle();
        trial.ClearLineX.Add(cell.x);
        trial.ClearLineY.Add(cell.y);
        ShowLines(view);
    }

    /// <summary>Whether the cell lies on one of the lines that were marked last.</summary>
    public bool IsOnMarkedLine(int x, int y) => trial.ClearLineX.Contains(x) || trial.ClearLineY.Contains(y);

    void ShowLines(IBoardMarks view)
    {
        brickIds.Clear();
        board.GetBrickOnLine(brickIds, trial.ClearLineX, trial.ClearLineY);
        view.SetBlocksHint(brickIds);
    }

    List<IntVector2> CoveredCells(int pieceId, IntVector2 origin)
    {
        cells.Clear();
        foreach (var (x, y) in Pieces.Cells(pieceId))
            cells.Add(new(origin.x + x, origin.y + y));
        return cells;
    }
}
