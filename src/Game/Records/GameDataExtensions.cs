/*
 * Flattens boards into a snapshot's lists and rebuilds them with index x * GridSize + y, which
 * relies on the row-by-row order in which foreach walks a two-dimensional array.
 */
namespace Game.Records;

/// <summary>Converts boards (row by row) and slots to the lists of a save, and back.</summary>
public static class GameDataExtensions
{
    public static void WriteData(this bool[,] data, GameSnapshot snapshot)
    {
        // The row count alone is stored, so the board must be square to be read back correctly.
        snapshot.GridSize = data.GetLength(0);
        snapshot.GridData.Clear();
        foreach (var cell in data)
            snapshot.GridData.Add(cell);
    }

    public static void WriteSlot(this int[] data, GameSnapshot snapshot)
    {
        snapshot.Slots.Clear();
        snapshot.Slots.AddRange(data);
    }

    public static void WriteData(this int[,] data, List<int> grid)
    {
        grid.Clear();
        foreach (var cell in data)
            grid.Add(cell);
    }

    public static void ReadData(this GameSnapshot snapshot, out int[,] data)
    {
        data = new int[snapshot.GridSize, snapshot.GridSize];
        for (var x = 0; x < snapshot.GridSize; x++)
        for (var y = 0; y < snapshot.GridSize; y++)
            data[x, y] = snapshot.ReadGridStateAt(x, y) ? 1 : 0;
    }

    /// <summary>
    /// An index outside the list reads as an empty cell, but a y of GridSize or more can land in
    /// the next row.
    /// </summary>
    public static bool ReadGridStateAt(this GameSnapshot snapshot, int x, int y) =>
        snapshot.GridData.ElementAtOrDefault(x * snapshot.GridSize + y);
}
