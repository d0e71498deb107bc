/*
 * Turns lists and grids of various sizes into one fixed-size board, with each overload giving Fill
 * a rule for a single cell; cells outside the source become 0.
 */
namespace Game.Records;

/// <summary>
/// Converts saved and authored boards to cells [row, column]. Every call returns the same array, so copy it before the
/// next call.
/// </summary>
public static class DataAdapter
{
    const int Size = GameDataHandler.GRID_SIZE;

    static readonly PerRun<int[,]> board = new(static () => new int[Size, Size]);

    /// <summary>
    /// The column test stops a narrow row from running into the next: with gridSize 8, column 8 of
    /// row 0 would otherwise read index 8, which is row 1, column 0.
    /// </summary>
    public static int[,] TransferToIntData(List<bool> boolData, int gridSize) =>
        Fill((row, column) => column < gridSize && boolData.ElementAtOrDefault(row * gridSize + column) ? 1 : 0);

    public static int[,] TransferToIntData(bool[,] boolData) =>
        Fill(
            (row, column) =>
                row < boolData.GetLength(0) && column < boolData.GetLength(1) && boolData[row, column] ? 1 : 0
        );

    public static int[,] TransferToIntData(byte[,] grid) =>
        Fill((row, column) => row < grid.GetLength(0) && column < grid.GetLength(1) ? grid[row, column] : 0);

    /// <summary>
    /// The list is read with Size cells to a row, so row 2, column 3 is index 23.
    /// </summary>
    public static int[,] TransferToIntData(IReadOnlyList<int> grid) =>
        Fill((row, column) => row * Size + column < grid.Count ? grid[row * Size + column] : 0);

    /// <summary>
    /// Writes every cell, zeros included, so nothing of the previous board stays in the shared
    /// array.
    /// </summary>
    static int[,] Fill(Func<int, int, int> cell)
    {
        var cells = board.Value;
        for (var row = 0; row < Size; row++)
        for (var column = 0; column < Size; column++)
            cells[row, column] = cell(row, column);
        return cells;
    }
}
