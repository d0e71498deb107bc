/*
 * Keeps the origins that fit in a column as bits of one mask, then scores each by the lines that
 * would be full after placement. Analyse takes the mask from FittingRows and adds
 * CountCompletedLines to the lines full beforehand.
 */
namespace Game.BrickBoard.Rules;

/// <summary>Tries one shape all over a board, a column at a time, without placing it.</summary>
sealed class PieceFit((int x, int y)[] cells)
{
    readonly KeyValuePair<int, int>[] cellsByColumn = [.. cells.CountBy(cell => cell.x)];
    readonly KeyValuePair<int, int>[] cellsByRow = [.. cells.CountBy(cell => cell.y)];

    public BlockStateHandler.FillState Analyse(BlockBoard board)
    {
        var lines = board.Lines;
        var alreadyFull = CountFullLines(board);
        var best = BlockStateHandler.FillState.Nowhere;
        var places = 0;
        for (var x = 0; x < board.XLength; x++)
        for (var origins = FittingRows(lines, x); origins != 0; origins &= origins - 1)
        {
            var y = BitOperations.TrailingZeroCount(origins);
            var cleared = alreadyFull + CountCompletedLines(lines, x, y);
            places++;
            // Strictly greater, so a tie keeps the lowest x, then the lowest y.
            if (cleared > best.ClearCount)
                best = new(x, y, cleared, 0);
        }
        return best with { Places = places };
    }

    /// <summary>Bit y is set when the shape fits at (x, y). Its origin must be free even if it has no cell there.</summary>
    uint FittingRows(LineCounts lines, int x)
    {
        var origins = lines.FreeCellsOfColumn(x);
        foreach (var (dx, dy) in cells)
        {
            var free = lines.FreeCellsOfColumn(x + dx);
            // With dy = 2, a free cell at y = 5 allows origin y = 3; rows past the end shift in as
            // zeros and rule the origin out.
            origins &= dy >= 0 ? free >> dy : free << -dy;
        }
        return origins;
    }

    /// <summary>
    /// Needs an origin that fits: the shape then covers only free cells, so equal counts mean a
    /// filled line. Lines already full have 0 free and never match.
    /// </summary>
    int CountCompletedLines(LineCounts lines, int x, int y)
    {
        var completed = 0;
        foreach (var (dx, count) in cellsByColumn)
            if (lines.FreeInColumn(x + dx) == count)
                completed++;
        foreach (var (dy, count) in cellsByRow)
            if (lines.FreeInRow(y + dy) == count)
                completed++;
        return completed;
    }

    static int CountFullLines(BlockBoard board)
    {
        var full = 0;
        for (var x = 0; x < board.XLength; x++)
            if (board.Lines.FreeInColumn(x) == 0)
                full++;
        for (var y = 0; y < board.YLength; y++)
            if (board.Lines.FreeInRow(y) == 0)
                full++;
        return full;
    }
}
