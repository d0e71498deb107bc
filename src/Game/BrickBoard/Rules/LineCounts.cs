namespace Game.BrickBoard.Rules;

/// <summary>The covered cells of each column and row, one bit a cell, for boards of up to 31 by 31.</summary>
public sealed class LineCounts(int xLength, int yLength)
{
    readonly uint[] columns = new uint[xLength];
    readonly uint[] rows = new uint[yLength];

    public int FreeInColumn(int x) => yLength - BitOperations.PopCount(columns[x]);

    public int FreeInRow(int y) => xLength - BitOperations.PopCount(rows[y]);

    /// <summary>Bit y is set when the cell (x, y) is free. A column outside the board has no free cell.</summary>
    public uint FreeCellsOfColumn(int x) => (uint)x < xLength ? ~columns[x] & (1u << yLength) - 1 : 0;

    public int CoveredCells => columns.Sum(BitOperations.PopCount);

    internal void Set(int x, int y, bool covered)
    {
        columns[x] = covered ? columns[x] | 1u << y : columns[x] & ~(1u << y);
        rows[y] = covered ? rows[y] | 1u << x : rows[y] & ~(1u << x);
    }
}
