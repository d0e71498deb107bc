using Game.Board.Pieces;

namespace Dev.Benchmarks.Solver;

/// <summary>
/// The reference implementation of a move: copy the board, place the piece, count, clear. The game's own is tested and
/// measured against it.
/// </summary>
public sealed class NaiveBoard
{
    readonly int[,] cells;
    readonly int size;
    readonly int[] filledInRow;
    readonly int[] filledInColumn;
    readonly int[] rows;
    readonly int[] columns;

    public NaiveBoard(int[,] cells)
    {
        this.cells = cells;
        size = cells.GetLength(0);
        After = new int[size, size];
        filledInRow = new int[size];
        filledInColumn = new int[size];
        rows = new int[size];
        columns = new int[size];
        FullRows = new bool[size];
        FullColumns = new bool[size];
        Recount();
    }

    /// <summary>The board after the last piece that fitted.</summary>
    public int[,] After { get; }
    public bool[] FullRows { get; }
    public bool[] FullColumns { get; }

    /// <summary>Call this after changing the cells.</summary>
    public void Recount()
    {
        Array.Clear(filledInRow);
        Array.Clear(filledInColumn);
        for (var row = 0; row < size; row++)
        for (var column = 0; column < size; column++)
        {
            if (cells[row, column] <= 0)
                continue;
            filledInRow[row]++;
            filledInColumn[column]++;
        }
    }

    /// <summary>Returns the number of lines that the piece clears, or -1 when it does not fit.</summary>
    public int Try(Block block)
    {
        Array.Copy(cells, After, cells.Length);
        Array.Copy(filledInRow, rows, size);
        Array.Copy(filledInColumn, columns, size);
        foreach (var offset in block.Offsets)
        {
            var (row, column) = block.Position + offset;
            if (row < 0 || column < 0 || row >= size || column >= size || After[row, column] > 0)
                return -1;
            After[row, column] = 1;
            rows[row]++;
            columns[column]++;
        }

        var lines = 0;
        for (var i = 0; i < size; i++)
        {
            if (FullRows[i] = rows[i] == size)
                lines++;
            if (FullColumns[i] = columns[i] == size)
                lines++;
        }
        for (var i = 0; i < size && lines > 0; i++)
        for (var k = 0; k < size; k++)
        {
            if (FullRows[i])
                Clear(i, k);
            if (FullColumns[i])
                Clear(k, i);
        }
        return lines;
    }

    void Clear(int row, int column)
    {
        if (After[row, column] > 0)
            After[row, column]--;
    }
}
