using Game.BrickBoard.Rules;
using Game.BrickBoard.Saves;

namespace Game.Legacy.Grid;

/// <summary>A cell with its value or, for an obstacle, its hit points.</summary>
public readonly record struct GridCell(int Row, int Column, int Value)
{
    public VectorInt2 Key => new(Row, Column);
}

/// <summary>The board of the earlier core. Its cells, and the keys of its maps, are (row, column).</summary>
public sealed class GridData
{
    /// <summary>The rows and the columns of a game's board.</summary>
    public const int Side = 10;

    /// <summary>The value of a filled cell without an element. An empty cell is 0, and higher values are elements.</summary>
    public const int Plain = 1;

    public required int[,] Grid;

    /// <summary>Hit points by cell. A line clear takes one of them instead of emptying the cell.</summary>
    public readonly Dictionary<VectorInt2, int> Obstacle = [];
    public readonly Dictionary<VectorInt2, int> Elements = [];

    /// <summary>The number of filled cells in each row.</summary>
    public required int[] RowFill;
    public required int[] ColumnFill;

    /// <summary>The number of cells of each element.</summary>
    public readonly Dictionary<int, int> ElementsCount = [];

    // The obstacles and elements once more, by line.
    public readonly Dictionary<int, List<GridCell>> RowObstacle = [];
    public readonly Dictionary<int, List<GridCell>> ColumnObstacle = [];
    public readonly Dictionary<int, List<GridCell>> RowElements = [];
    public readonly Dictionary<int, List<GridCell>> ColumnElemnts = [];

    public int Rows => Grid.GetLength(0);
    public int Columns => Grid.GetLength(1);

    public static GridData CreateDefault(int row = Side, int column = Side) =>
        new()
        {
            Grid = new int[row, column],
            RowFill = new int[row],
            ColumnFill = new int[column],
        };
}

/// <summary>A grid as a list of its filled cells. An entry's obstacle is its hit points.</summary>
public readonly record struct SerializedGridData(int Row, int Column, List<SerializedGridEleData> Grid);
