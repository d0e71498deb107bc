using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Rules;

namespace Game.Legacy.Grid;

/// <summary>Finds where pieces fit on the grid, and where they clear most.</summary>
public class BlockStateHandler : IBlockStateHandler
{
    GridHandler grid = null!;
    BlockStateData found = null!;
    SlotHandler slots = null!;

    public BlockStateHandler SetGridHandler(GridHandler handler)
    {
        grid = handler;
        return this;
    }

    public BlockStateHandler SetSlotHandler(SlotHandler handler)
    {
        slots = handler;
        return this;
    }

    public BlockStateHandler SetStateData(BlockStateData data)
    {
        found = data;
        return this;
    }

    /// <summary>Analyses the pieces that can be dealt, and those of the tray in all their turns.</summary>
    public void UpdateState()
    {
        HashSet<int> ids = [.. found.Blocks];
        slots.GetAllActiveSlotWithRChain(ids);
        UpdateState(ids);
    }

    /// <summary>Of equally good places the first, row by row, is the best. Other pieces keep their old results.</summary>
    public void UpdateState(IReadOnlyCollection<int> ids)
    {
        ClearState(ids);
        List<GridCell> cells = [];
        foreach (var (row, column) in grid.GetEmptyPos())
        foreach (var id in ids)
        {
            GetFillCoordinates(cells, row, column, id);
            if (!cells.TrueForAll(IsCanFill) || !grid.TryFill(cells, out var fill))
                continue;
            found.FillCount[id]++;
            if (found.MaxClear[id].clear < fill.ClearInfo.Count)
                found.MaxClear[id].Set(row, column, fill.ClearInfo.Count);
        }
    }

    public virtual void ClearState(IEnumerable<int> ids)
    {
        foreach (var id in ids)
        {
            found.AddDefaultStateInfo(id);
            found.MaxClear[id].Reset();
            found.FillCount[id] = 0;
        }
    }

    /// <summary>Needs a full analysis first.</summary>
    /// <param name="filter">Gets the id, the most lines that the piece clears, and the number of its places.</param>
    public List<int> GetBlocks(Func<int, int, int, bool> filter) =>
        found.Blocks.FindAll(id => filter(id, found.MaxClear[id].clear, found.FillCount[id]));

    public int[] GetAllBlocks() => [.. found.Blocks];

    public int GetSolutionCount(int id) => found.FillCount.GetValueOrDefault(id);

    public bool IsCanPut(int id) => GetSolutionCount(id) > 0;

    /// <summary>The row and column of the piece's best place; (-1, -1) when it has none.</summary>
    public IntVector2 GetBestSolution(int id) =>
        found.MaxClear.GetValueOrDefault(id) is { clear: >= 0 } best ? new(best.x, best.y) : new(-1, -1);

    /// <summary>Replaces the list's cells by the piece's, anchored in row x and column y. Their values are 0.</summary>
    public static void GetFillCoordinates(List<GridCell> cells, int x, int y, int id)
    {
        cells.Clear();
        foreach (var (right, down) in Pieces.Cells(id))
            cells.Add(new(x + down, y + right, 0));
    }

    /// <summary>Whether the cell is on the board.</summary>
    public bool IsCanFill(GridCell cell) => (uint)cell.Row < grid.GridWith && (uint)cell.Column < grid.GridHeight;

    void IBlockStateHandler.GetBlocks(Func<int, int, int, bool> filter, List<int> list) =>
        list.AddRange(GetBlocks(filter));

    bool IBlockStateHandler.CanPut(int blockId) => IsCanPut(blockId);
}
