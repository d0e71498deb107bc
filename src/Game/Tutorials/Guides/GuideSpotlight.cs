/*
 * Turns nodes or board lines into padded world rectangles and hands them to SessionMask. For a
 * piece, OnLines takes the lines that its cells would touch at the target, keeps those at least
 * half full, and merges them into at most one band of rows and one of columns.
 */
using Game.Modes;
using Game.Modes.Boards;
using Game.Records;
using Game.Tutorials.Overlay;

namespace Game.Tutorials.Guides;

/// <summary>Chooses what stays bright under a guide's mask.</summary>
static class GuideSpotlight
{
    const int Size = GameDataHandler.GRID_SIZE;
    const float Padding = 6;

    /// <summary>Lights nodes; the centre tip points at the first. Missing ones are passed over.</summary>
    public static void On(params Node?[] nodes) =>
        SessionMask.Spotlight([
            .. nodes.OfType<Node>().Select(static node => Around(node.WorldCenter, node.Rect.Size)),
        ]);

    /// <summary>Lights the rows and columns that a piece helps to fill: those of its cells that are half full.</summary>
    public static void OnLines(IGameController game, int slotIndex, IntVector2 target)
    {
        // An empty slot leaves the current spotlight as it is.
        if (game.GetSlotsContainer().GetSlotView(slotIndex).BlockShape is not { } shape)
            return;
        var board = game.GetGameGridHandler().GetBoardData();
        var panel = game.GetBoardPanel();
        // The axes cross over: an offset's Y moves along the rows, which are target.x, and its X
        // along the columns.
        var rows = Lines(shape.offsetList.Select(offset => target.x + (int)offset.Y), (row, at) => board[row, at]);
        var columns = Lines(
            shape.offsetList.Select(offset => target.y + (int)offset.X),
            (column, at) => board[at, column]
        );

        List<Rect> areas = [];
        // One rectangle spans from the lowest to the highest line, so rows 2 and 4 light row 3 as
        // well.
        if (rows.Length > 0)
            areas.Add(Cells(panel, new(rows.Min(), 0), new(rows.Max(), Size - 1)));
        if (columns.Length > 0)
            areas.Add(Cells(panel, new(0, columns.Min()), new(Size - 1, columns.Max())));
        SessionMask.Spotlight([.. areas]);
    }

    /// <summary>
    /// The range test comes first, since a line off the board would index outside the data.
    /// Repeated lines do no harm, as callers use only the minimum and maximum.
    /// </summary>
    static int[] Lines(IEnumerable<int> touched, Func<int, int, int> cell) =>
        [
            .. touched.Where(line =>
                line is >= 0 and < Size && Enumerable.Range(0, Size).Count(at => cell(line, at) > 0) >= Size / 2
            ),
        ];

    /// <summary>
    /// Rows 2 to 4 give a centre at row 3 and a height of three cells plus 12 of padding.
    /// </summary>
    static Rect Cells(BoardPanel panel, IntVector2 first, IntVector2 last) =>
        Around(
            panel.GetBlockWorldPosition((first.x + last.x) / 2f, (first.y + last.y) / 2f),
            new Vector2(last.y - first.y + 1, last.x - first.x + 1) * BoardPanel.GridWidth + new Vector2(2 * Padding)
        );

    static Rect Around(Vector2 center, Vector2 size) => new(center - size / 2, size);
}
