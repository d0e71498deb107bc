/*
 * Translates hints and markers from the game's coordinates into marks on the board image. Shadow,
 * line hint, only fit and item markers each have their own flag, so one can be cleared without
 * touching the others. The tutorial outline is kept apart in the tutorial object, and while that
 * shows anything no only-fit marks are added.
 */
using Game.Board.Pieces;
using Game.Props.Markers;

namespace Game.Modes.Boards;

// What a piece in hand would do, and the markers that wait on cells.
public sealed partial class BoardPanel
{
    /// <summary>
    /// Adds one cell; cells shown earlier stay until ClearBlockShadow, so clear before showing the
    /// piece at another place.
    /// </summary>
    public void ShowShadow(int column, int row) => boardImage.Show(BoardMark.Shadow, column, row);

    public void ClearBlockShadow() => boardImage.Clear(BoardMark.Shadow);

    public void ShowLineClearHint(bool[] xs, bool[] ys, int[,] gridData)
    {
        // Marks only add up, so without this the lines of the previous position would stay lit.
        HideLineClearHint();
        // Despite the names, xs holds the flags of the rows and ys those of the columns. Empty
        // cells in a marked line are left out.
        for (var row = 0; row < xs.Length; row++)
        for (var column = 0; column < ys.Length; column++)
            if ((xs[row] || ys[column]) && gridData[row, column] >= 1)
                boardImage.Show(BoardMark.Hint, column, row);
    }

    public void HideLineClearHint() => boardImage.Clear(BoardMark.Hint);

    /// <param name="offsetList">Column first.</param>
    public void ShowOnlyPossible(IntVector2 pos, Vector2[] offsetList)
    {
        if (tutorial.Any)
            return;
        foreach (var offset in offsetList)
        {
            // The position comes row first and the offsets column first, so the position is
            // converted before they are added.
            var cell = ColumnFirst.FromCell(pos) + new IntVector2(offset);
            boardImage.Show(BoardMark.OnlyFit, cell.x, cell.y);
        }
    }

    public void ClearOnlyOnePossibleList() => boardImage.Clear(BoardMark.OnlyFit);

    /// <summary>Points out where a piece belongs. It stays until <see cref="ClearTutorialBlock"/>.</summary>
    /// <param name="offsetList">Column first.</param>
    public void ShowTutorialBlock(
        IntVector2 pos,
        Vector2[] offsetList,
        bool useOnlyPossibleSprite,
        bool hasAnimation,
        bool withBreath
    )
    {
        foreach (var offset in offsetList)
        {
            // Here the offset is converted instead, because PlaceOf takes the row first.
            var cell = pos + ColumnFirst.ToCell(new IntVector2(offset));
            tutorial.Show(
                PlaceOf(cell.x, cell.y),
                useOnlyPossibleSprite ? Sprites.TileOnly : Sprites.TileShadow,
                hasAnimation,
                withBreath
            );
        }
    }

    public void ClearTutorialBlock() => tutorial.Clear();

    public void RefreshItemStatus(Dictionary<IntVector2, int> gridStars)
    {
        // The dictionary is the complete new set, so old markers go first. Its keys are row first,
        // hence y before x.
        boardImage.Clear(BoardMark.Markers);
        foreach (var (cell, kind) in gridStars)
            boardImage.Show(MarkOf(kind), cell.y, cell.x);
    }

    static BoardMark MarkOf(int kind) =>
        kind switch
        {
            BlockItemRewardManager.Item => BoardMark.RotateItem,
            BlockItemRewardManager.Star => BoardMark.Star,
            BlockItemRewardManager.Key => BoardMark.Key,
            BlockItemRewardManager.Flower => BoardMark.Flower,
            _ => BoardMark.None,
        };
}
