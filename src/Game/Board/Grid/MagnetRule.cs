/*
 * Works in place on a board array whose last row is the bottom. Apply closes the gaps in each
 * column, empties the run of full rows at the bottom, then has MoveDown lower the rest by that
 * many rows. Both falls go through Drop, which logs each move.
 */
namespace Game.Board.Grid;

/// <summary>Lets every cell fall, clears the full rows at the bottom and lets the rest sink after them.</summary>
static class MagnetRule
{
    public static MagnetResult Apply(int[,] cells)
    {
        var rows = cells.GetLength(0);
        var columns = cells.GetLength(1);
        var result = new MagnetResult { Result = true, GridSnapshot = (int[,])cells.Clone() };

        for (var column = 0; column < columns; column++)
        {
            var gap = 0;
            // Going upwards, gap counts the empty cells below: 1,0,1,0 from the top drops row 2 by
            // 1 and row 0 by 2.
            for (var row = rows - 1; row >= 0; row--)
                if (cells[row, column] == 0)
                    gap++;
                else if (gap > 0)
                    Drop(cells, row, column, gap, result.DownByMagnet);
        }

        var cleared = 0;
        // After the fall nothing lies above a gap, so no full row can follow the first incomplete
        // one.
        while (cleared < rows && IsFull(rows - 1 - cleared))
            result.ClearRows.Add(rows - 1 - cleared++);
        foreach (var row in result.ClearRows)
            for (var column = 0; column < columns; column++)
                cells[row, column] = 0;

        MoveDown(cells, cleared, result);
        return result;

        bool IsFull(int row)
        {
            for (var column = 0; column < columns; column++)
                if (cells[row, column] == 0)
                    return false;
            return true;
        }
    }

    public static void MoveDown(int[,] cells, int step, MagnetResult result)
    {
        // At step 0, Drop would empty the cell it had just written.
        if (step <= 0)
            return;
        // Lower rows go first, so each target is already vacated.
        for (var column = 0; column < cells.GetLength(1); column++)
        for (var row = cells.GetLength(0) - 1 - step; row >= 0; row--)
            if (cells[row, column] != 0)
                Drop(cells, row, column, step, result.DownAfterClear);
    }

    static void Drop(int[,] cells, int row, int column, int distance, Dictionary<(int, int), (int, int)> moves)
    {
        cells[row + distance, column] = cells[row, column];
        cells[row, column] = 0;
        moves.Add((row, column), (row + distance, column));
    }
}
