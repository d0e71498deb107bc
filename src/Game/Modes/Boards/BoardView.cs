using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Modes.Tray;

namespace Game.Modes.Boards;

/// <summary>What the views of all modes share: the board panel, and the preview of a dragged piece on it.</summary>
public abstract class BoardView(BoardPanel panel) : Node
{
    public static readonly IntVector2 OffBoard = new(-1, -1);

    protected BoardPanel Panel { get; } = panel;

    public BoardPanel GetBoardPanel() => Panel;

    public abstract IBlockBoard GetBlockBoardUI();

    public abstract Node? GetExposedTrans(UIExposeTransType type);

    /// <summary>Returns the cell (row, column) under a world position, or <see cref="OffBoard"/>.</summary>
    public IntVector2 CellAt(Vector2 position)
    {
        GetRowColWithShapePosition(position, out var column, out var row);
        return ColumnFirst.ToCell(column, row);
    }

    /// <summary>How far a world position is from the centre of a cell.</summary>
    public Vector2 OffsetFromCell(IntVector2 cell, Vector2 position) =>
        Panel.ToLocal(position) - BoardPanel.CellPosition(cell.x, cell.y);

    /// <summary>Despite the name, the column comes first. Both are -1 outside the board.</summary>
    public void GetRowColWithShapePosition(Vector2 shapePosition, out int column, out int row) =>
        Panel.GetCoordinate(shapePosition, out column, out row);

    /// <summary>Shows where a slot's piece would land, and the lines that it would clear.</summary>
    public void ShowPreview(SlotView slot, IntVector2 cell, FillResult preview)
    {
        var cells = ListPool<IntVector2>.Get();
        foreach (var offset in slot.BlockShape!.offsetList)
            cells.Add(ColumnFirst.FromCell(cell) + new IntVector2(offset));
        ShowShadow(cells);
        ListPool<IntVector2>.Release(cells);
        ShowLineClearHint(preview.Efx, preview.Efy, preview.GridData);
        slot.SetClearHint(cell, preview.Efx, preview.Efy, canPut: true);
    }

    /// <summary>The cells are given column first.</summary>
    public void ShowShadow(List<IntVector2> cells)
    {
        foreach (var cell in cells)
            Panel.ShowShadow(cell.x, cell.y);
    }

    public void ClearBlockShadow() => Panel.ClearBlockShadow();

    public void ShowLineClearHint(bool[] xs, bool[] ys, int[,] gridData) => Panel.ShowLineClearHint(xs, ys, gridData);

    public void HideLineClearHint() => Panel.HideLineClearHint();

    public void ClearAllBoardEffect()
    {
        Panel.ClearBlockShadow();
        Panel.ClearOnlyOnePossibleList();
        Panel.HideLineClearHint();
    }

    public static void PlayAudio(GameAudioType type) => AudioPlayer.PlayAudio(type);
}
