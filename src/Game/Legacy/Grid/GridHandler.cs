namespace Game.Legacy.Grid;

/// <summary>Places pieces and clears lines. It works on a scratch grid, which only a placement that fits commits.</summary>
public abstract class GridHandler
{
    /// <summary>The number of rows.</summary>
    public readonly int GridWith = GridData.Side;

    /// <summary>The number of columns.</summary>
    public readonly int GridHeight = GridData.Side;

    readonly GridData current = GridData.CreateDefault();
    readonly GridData scratch = GridData.CreateDefault();

    public GridHandler SetGridData(GridData record)
    {
        current.CopyFrom(record);
        return this;
    }

    public GridData GetGridData() => current;

    public (int Filled, int Empty) GetGridFillInfo() => current.GetGridFillInfo();

    public bool IsEmpty(int x, int y) => current.Grid[x, y] == 0;

    /// <summary>The empty cells as (row, column), row by row.</summary>
    public IEnumerable<IntVector2> GetEmptyPos()
    {
        for (var row = 0; row < GridWith; row++)
        for (var column = 0; column < GridHeight; column++)
            if (current.Grid[row, column] < GridData.Plain)
                yield return new(row, column);
    }

    /// <summary>Tells whether the cells are free and which lines they would complete. They must be on the board.</summary>
    public virtual bool TryFill(List<GridCell> cells, out FillData fillData)
    {
        scratch.CopyFrom(current);
        fillData = new() { FillInfo = cells };
        foreach (var (row, column, value) in cells)
        {
            if (!IsEmpty(row, column))
                return false;
            scratch.RowFill[row]++;
            scratch.ColumnFill[column]++;
            FillAt(scratch, row, column, value);
        }
        if (cells.Exists(static cell => cell.Value > GridData.Plain))
            scratch.FreshElements();

        for (var row = 0; row < GridWith; row++)
            if (scratch.RowFill[row] == GridHeight)
                fillData.ClearInfo.Add(new(row, FillData.NoLine));
        for (var column = 0; column < GridHeight; column++)
            if (scratch.ColumnFill[column] == GridWith)
                fillData.ClearInfo.Add(new(FillData.NoLine, column));
        return true;
    }

    /// <summary>Places the cells and clears the full lines. On false the grid is as it was.</summary>
    public virtual bool Fill(List<GridCell> cells, out FillData fillData)
    {
        if (!TryFill(cells, out fillData))
            return false;
        foreach (var (row, column) in fillData.ClearInfo)
            Clear(scratch, row, column, fillData);
        current.CopyFrom(scratch);
        return true;
    }

    public virtual void FillAt(GridData grid, int row, int column, int value)
    {
        grid.Grid[row, column] = value;
        if (value > GridData.Plain)
            grid.Elements[new(row, column)] = value;
    }

    /// <summary>Clears the row, then the column; either may be <see cref="FillData.NoLine"/>.</summary>
    public void Clear(GridData grid, int row, int column, FillData fillData)
    {
        if (row != FillData.NoLine)
            InnerClear(grid, isRow: true, row, fillData);
        if (column != FillData.NoLine)
            InnerClear(grid, isRow: false, column, fillData);
    }

    public void InnerClear(GridData grid, bool isRow, int index, FillData fillData)
    {
        ClearGrid(grid, isRow, index);
        ClearElements(grid, isRow, index, fillData);
        ClearObstacle(grid, isRow, index, fillData);
    }

    protected virtual void ClearGrid(GridData grid, bool isRow, int index)
    {
        var (own, crossing) = isRow ? (grid.RowFill, grid.ColumnFill) : (grid.ColumnFill, grid.RowFill);
        own[index] = 0;
        for (var place = 0; place < crossing.Length; place++)
        {
            var (row, column) = isRow ? (index, place) : (place, index);
            if (grid.Grid[row, column] <= 0)
                continue;
            if (IsShielded(grid, isRow, row, column))
            {
                own[index]++;
                continue;
            }
            grid.Grid[row, column] = 0;
            crossing[place] = Math.Max(0, crossing[place] - 1);
        }
    }

    protected virtual void ClearElements(GridData grid, bool isRow, int index, FillData fillData) =>
        Sweep(
            isRow ? grid.RowElements : grid.ColumnElemnts,
            index,
            element =>
            {
                if (IsShielded(grid, isRow, element.Row, element.Column))
                    return element;
                fillData.ElementsCleared.Add(element);
                (isRow ? fillData.RowElementsCleared : fillData.ColumnElementsCleared).Add(element);
                // At a crossing both lines report the element, but only the first takes it off the count.
                if (grid.Elements.Remove(element.Key))
                    grid.ElementsCount[element.Value] = Math.Max(
                        0,
                        grid.ElementsCount.GetValueOrDefault(element.Value) - 1
                    );
                return null;
            }
        );

    // Row and column each hold a copy of the hit points, so an obstacle at a crossing loses only one.
    protected virtual void ClearObstacle(GridData grid, bool isRow, int index, FillData fillData) =>
        Sweep(
            isRow ? grid.RowObstacle : grid.ColumnObstacle,
            index,
            obstacle =>
            {
                fillData.ObstacleCleared.Add(obstacle);
                (isRow ? fillData.RowObstacleCleared : fillData.ColumnObstacleCleared).Add(obstacle);
                if (obstacle.Value <= 1)
                {
                    grid.Obstacle.Remove(obstacle.Key);
                    return null;
                }
                grid.Obstacle[obstacle.Key] = obstacle.Value - 1;
                return obstacle with { Value = obstacle.Value - 1 };
            }
        );

    /// <summary>Replaces each entry of a line, last to first, by what is left of it. An emptied line is dropped.</summary>
    static void Sweep(Dictionary<int, List<GridCell>> lines, int index, Func<GridCell, GridCell?> hit)
    {
        if (!lines.TryGetValue(index, out var line))
            return;
        for (var i = line.Count - 1; i >= 0; i--)
            if (hit(line[i]) is { } left)
                line[i] = left;
            else
                line.RemoveAt(i);
        if (line.Count == 0)
            lines.Remove(index);
    }

    // The line's own list is asked: an obstacle that the row has just broken still shields its cell from the column.
    static bool IsShielded(GridData grid, bool isRow, int row, int column)
    {
        var obstacles = isRow ? grid.RowObstacle.GetValueOrDefault(row) : grid.ColumnObstacle.GetValueOrDefault(column);
        return obstacles?.Exists(obstacle => obstacle.Row == row && obstacle.Column == column) ?? false;
    }

    /// <summary>The filled cells of a row after the last test or placement.</summary>
    public int CalculateRow(int row) => Enumerable.Range(0, GridHeight).Count(column => scratch.Grid[row, column] > 0);

    /// <summary>The filled cells of a column after the last test or placement.</summary>
    public int CalculateColumn(int column) => Enumerable.Range(0, GridWith).Count(row => scratch.Grid[row, column] > 0);
}

public sealed class BaseGridHandler : GridHandler;
