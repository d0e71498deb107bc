/*
 * Each loader resets the target grid, copies the cells that fit its dimensions, and then brings
 * the derived data up to date. The cell array, Obstacle and Elements are the source; row and
 * column fills, element counts and line maps follow from them. The Calculate methods only add, so
 * counts must be zero before they run, whereas Mapping starts afresh each time. Code that changes
 * cells or elements directly has to refresh the derived data itself.
 */
using Game.BrickBoard.Saves;

namespace Game.Legacy.Grid;

/// <summary>Loads grids, and keeps their counts and line maps in step with their cells.</summary>
public static class GridDataExtend
{
    /// <summary>
    /// Keeps the dimensions. Mapping runs on the emptied dictionaries and so empties the line maps
    /// too.
    /// </summary>
    public static void Reset(this GridData grid)
    {
        Array.Clear(grid.Grid);
        grid.Obstacle.Clear();
        grid.Elements.Clear();
        grid.ClearCounts();
        grid.Mapping();
    }

    /// <summary>Works out all counts and line maps anew.</summary>
    public static void Init(this GridData grid)
    {
        // Without this, a second Init would double every count.
        grid.ClearCounts();
        grid.Mapping();
        grid.CalculateGrid();
        grid.CalculateElements();
    }

    static void ClearCounts(this GridData grid)
    {
        Array.Clear(grid.RowFill);
        Array.Clear(grid.ColumnFill);
        grid.ElementsCount.Clear();
    }

    /// <summary>Rebuilds the line maps.</summary>
    public static void Mapping(this GridData grid)
    {
        // Each cell is stored by value in its row's list and again in its column's, so a change to
        // one copy does not reach the other.
        GroupByLine(grid.Elements, grid.RowElements, grid.ColumnElemnts);
        GroupByLine(grid.Obstacle, grid.RowObstacle, grid.ColumnObstacle);
    }

    static void GroupByLine(
        Dictionary<VectorInt2, int> cells,
        Dictionary<int, List<GridCell>> rows,
        Dictionary<int, List<GridCell>> columns
    )
    {
        rows.Clear();
        columns.Clear();
        foreach (var ((row, column), value) in cells)
        {
            LineAt(rows, row).Add(new(row, column, value));
            LineAt(columns, column).Add(new(row, column, value));
        }

        // Creates a line's list on first use, so a line without entries has no key.
        static List<GridCell> LineAt(Dictionary<int, List<GridCell>> lines, int index) =>
            lines.TryGetValue(index, out var line) ? line : lines[index] = [];
    }

    /// <summary>Adds the filled cells to the line counts, without zeroing those first.</summary>
    public static void CalculateGrid(this GridData grid)
    {
        for (var row = 0; row < grid.Rows; row++)
        for (var column = 0; column < grid.Columns; column++)
        {
            // Each filled cell counts once for its row and once for its column; values of 0 or
            // less count as empty.
            if (grid.Grid[row, column] <= 0)
                continue;
            grid.RowFill[row]++;
            grid.ColumnFill[column]++;
        }
    }

    /// <summary>Adds the elements to their counts, without zeroing those first.</summary>
    public static void CalculateElements(this GridData grid)
    {
        // Elements with values 3, 3 and 5 give the counts 3: 2 and 5: 1.
        foreach (var element in grid.Elements.Values)
            grid.ElementsCount[element] = grid.ElementsCount.GetValueOrDefault(element) + 1;
    }

    /// <summary>
    /// For use after elements were added to a grid. It leaves the row and column fills alone, so
    /// the caller has to keep those itself, as GridHandler.TryFill does.
    /// </summary>
    public static void FreshElements(this GridData grid)
    {
        grid.ElementsCount.Clear();
        grid.CalculateElements();
        grid.Mapping();
    }

    /// <summary>Loads plain numbers. The line maps stay empty until the next <see cref="Mapping"/>.</summary>
    /// <param name="elementStart">The least value that is an element.</param>
    /// <param name="obstacleStart">The least value that is an obstacle, with that many hit points.</param>
    public static void CopyForm(this GridData grid, int[,] cells, int elementStart, int obstacleStart)
    {
        grid.Reset();
        grid.CopyOverlap(cells);
        for (var row = 0; row < grid.Rows; row++)
        for (var column = 0; column < grid.Columns; column++)
        {
            var value = grid.Grid[row, column];
            // The two tests are independent. With starts of 2 and 10, a 12 becomes both an element
            // and an obstacle with 12 hit points, while a 5 is only an element.
            if (value >= elementStart)
                grid.Elements[new(row, column)] = value;
            if (value >= obstacleStart)
                grid.Obstacle[new(row, column)] = value;
        }
        grid.CalculateGrid();
        grid.CalculateElements();
    }

    public static void CopyFrom(this GridData grid, GridData other)
    {
        ArgumentNullException.ThrowIfNull(other?.Grid, nameof(other));
        // Reset would otherwise wipe the source before it is read.
        if (other == grid)
            return;
        grid.Reset();
        grid.CopyOverlap(other.Grid);
        // The fills are copied, not recounted, so the source's counts must already match its
        // cells.
        Array.Copy(other.RowFill, grid.RowFill, Math.Min(grid.Rows, other.Rows));
        Array.Copy(other.ColumnFill, grid.ColumnFill, Math.Min(grid.Columns, other.Columns));
        CopyEntries(other.Obstacle, grid.Obstacle);
        CopyEntries(other.Elements, grid.Elements);
        CopyEntries(other.ElementsCount, grid.ElementsCount);
        // Builds new lists from the copied entries. The grids share no line lists, so GridHandler
        // can clear lines on its scratch grid without touching the current one.
        grid.Mapping();
    }

    /// <summary>Entries that lie outside the grid are skipped.</summary>
    public static void CopyFrom(this GridData grid, SerializedGridData serialized)
    {
        grid.Reset();
        foreach (var entry in serialized.Grid)
        {
            // The index runs row by row in the saved width: with 10 columns, 23 is row 2, column
            // 3. A saved width of 0 throws if there are any entries.
            var (row, column) = Math.DivRem(entry.Index, serialized.Column);
            // The casts turn negative numbers into huge ones, so one comparison checks both
            // bounds.
            if (entry.Element < GridData.Plain || (uint)row >= grid.Rows || (uint)column >= grid.Columns)
                continue;
            grid.Grid[row, column] = entry.Element;
            if (entry.Element > GridData.Plain)
                grid.Elements[new(row, column)] = entry.Element;
            if (entry.Obstacle > 0)
                grid.Obstacle[new(row, column)] = entry.Obstacle;
        }
        // The loop wrote only cells, elements and obstacles; this derives the rest.
        grid.Init();
    }

    /// <summary>
    /// Cells beyond the overlap keep their values, which are 0 because the callers reset the grid
    /// first.
    /// </summary>
    static void CopyOverlap(this GridData grid, int[,] cells)
    {
        var rows = Math.Min(grid.Rows, cells.GetLength(0));
        var columns = Math.Min(grid.Columns, cells.GetLength(1));
        for (var row = 0; row < rows; row++)
        for (var column = 0; column < columns; column++)
            grid.Grid[row, column] = cells[row, column];
    }

    /// <summary>
    /// Overwrites equal keys but removes none, so the target has to be emptied beforehand.
    /// </summary>
    static void CopyEntries<TKey>(Dictionary<TKey, int> from, Dictionary<TKey, int> to)
        where TKey : notnull
    {
        foreach (var (key, value) in from)
            to[key] = value;
    }

    /// <summary>
    /// Counts the cells themselves, not the stored fills. With 37 filled cells on a 10 by 10 grid
    /// it returns (37, 63).
    /// </summary>
    public static (int Filled, int Empty) GetGridFillInfo(this GridData grid)
    {
        var filled = grid.Grid.Cast<int>().Count(static value => value > 0);
        return (filled, grid.Grid.Length - filled);
    }
}
