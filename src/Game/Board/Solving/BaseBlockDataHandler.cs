using Game.Board.Grid;
using Game.Board.Pieces;

namespace Game.Board.Solving;

/// <summary>
/// The solver: it knows where each piece fits and what it clears there, as of the last update. A full update scans all
/// pieces that can be dealt, a partial one only the offered pieces and their rotations.
/// </summary>
public class BaseBlockDataHandler
{
    readonly IReadOnlyList<BlockConfig> configs;
    readonly GameGridHandler grid;
    readonly BlockSlotDataManager slots;
    readonly Dictionary<int, PieceMask> masks = [];
    readonly Dictionary<int, int> indexes = [];
    readonly List<PiecePlacements> placements = []; // a row's index first, then offered pieces that have no row

    readonly List<int> scannedIds = new(64);
    readonly List<int> offered = new(64);
    readonly List<int> combos = new(64);
    readonly List<int> noFit = new(64);
    readonly List<int>[] comboLevels = [new(64), new(64), new(64), new(64), new(64)]; // 3, 4, 5, 6, 7 and more lines
    bool lastUpdateWasPartial;

    public BaseBlockDataHandler(
        IReadOnlyList<BlockConfig> configs,
        GameGridHandler grid,
        BlockSlotDataManager slots,
        IReadOnlyList<BlockShapeConfig> shapeConfigs
    )
    {
        this.configs = configs;
        this.grid = grid;
        this.slots = slots;
        foreach (var row in shapeConfigs)
            AddShape(row.id, row.shape);
        foreach (var row in configs)
        {
            indexes[row.id] = placements.Count;
            placements.Add(new(row.id));
            if (row.type is BlockType.All or BlockType.Only10x10)
                BlockConfigsForGen.Add(row);
        }
    }

    /// <summary>The rows that can be dealt.</summary>
    public List<BlockConfig> BlockConfigsForGen { get; } = new(32);

    public List<BlockConfig> GetConfigsForGenNormalBlock() => BlockConfigsForGen;

    public IEnumerable<int> GetUsingBlockId() => BlockConfigsForGen.Select(row => row.id);

    public IReadOnlyList<BlockConfig> GetConfigs() => configs;

    public int ConfigsCount() => configs.Count;

    public bool IsBlockIdValid(int blockId) => indexes.ContainsKey(blockId);

    public int BlockConfigIdToIndex(int id) => indexes.GetValueOrDefault(id);

    /// <summary>A piece without a row of its own gets the first one.</summary>
    public BlockConfig GetConfigById(int blockId)
    {
        var index = BlockConfigIdToIndex(blockId);
        return configs[index < configs.Count ? index : 0];
    }

    public List<int>? GetRotateChain(int blockId) => Config<BlockRotateChainConfig>.Instance.GetData(blockId)?.chain;

    public Block GetBlockById(int blockId) => MaskOf(blockId).Block;

    public (int minRow, int minColumn, int maxRow, int maxColumn) GetBlockBound(int blockId) =>
        GetBlockById(blockId).Bound;

    /// <summary>The middle of the piece, counted in cells from its anchor.</summary>
    public (float row, float column) GetBlockOffsetInfo(int blockId)
    {
        var (top, left, bottom, right) = GetBlockBound(blockId);
        return ((top + bottom) * .5f, (left + right) * .5f);
    }

    public (int width, int height) GetBlockVisualSize(int blockId)
    {
        var (top, left, bottom, right) = GetBlockBound(blockId);
        return (right - left + 1, bottom - top + 1);
    }

    /// <summary>
    /// Returns every anchor where the piece fits, row by row; a guided piece has one at most. The list is reused, so do
    /// not keep it.
    /// </summary>
    public List<IntVector2> GetPossible(int blockId)
    {
        if (!slots.IsGuideMode || !slots.IsGuideBlock(blockId))
            return PlacementsOf(blockId).ListAnchors();
        var cell = slots.GetGuidePosition();
        return grid.TryFill(GetBlockById(blockId).At(cell)) ? [cell] : [];
    }

    public int GetPossibleCount(int blockId) => Bitboard.Count(PlacementsOf(blockId).Anchors);

    /// <summary>Cleared lines, summed over all places; -1 when it fits nowhere.</summary>
    public int GetPossibleClearCount(int blockId) => PlacementsOf(blockId).ClearSum;

    public bool IsPossibleFill(int blockId) => PlacementsOf(blockId).Anchors != 0;

    public bool IsPossibleFillWithoutClear(int blockId) => PlacementsOf(blockId).ClearSum == 0;

    public bool IsPossibleClear(int blockId) => PlacementsOf(blockId).ClearSum > 0;

    /// <summary>The first of the places that clear most.</summary>
    public IntVector2 FindBestSolution(int blockId) => PlacementsOf(blockId).BestAnchor;

    /// <summary>The most lines that one place clears; -1 when it fits nowhere.</summary>
    public int FindBestFillStatus(int blockId) => PlacementsOf(blockId).MaxClears;

    /// <summary>The pieces that clear three lines or more somewhere, once for each number of lines.</summary>
    public int[] GetComboBlockList() => GetValidBlock(AfterFullUpdate(combos));

    public int GetComboBlockCount() => AfterFullUpdate(combos).Count;

    /// <summary>The pieces that clear three lines or more, each listed once, as of the last update.</summary>
    public int[] GetComboBlockListMoreThan3() =>
        GetValidBlock([.. new[] { 6, 5, 4, 3, 7 }.SelectMany(lines => comboLevels[lines - 3]).Distinct()]);

    /// <summary>The pieces that fit nowhere, as of the last full update.</summary>
    public int[] GetNoFillBlockList() => GetValidBlock(noFit);

    /// <summary>Returns the ids that have a row in the mode's table.</summary>
    public int[] GetValidBlock(IReadOnlyList<int> ids) =>
        [.. ids.Where(id => indexes.TryGetValue(id, out var i) && i < configs.Count)];

    public virtual void UpdateBlockState(bool fullUpdate)
    {
        scannedIds.Clear();
        combos.Clear();
        noFit.Clear();
        foreach (var level in comboLevels)
            level.Clear();

        if (fullUpdate)
            foreach (var row in BlockConfigsForGen)
                scannedIds.Add(row.id);
        foreach (var id in GetHolderAndSlotBlocks())
        {
            if (!scannedIds.Contains(id))
                scannedIds.Add(id);
            if (indexes.TryAdd(id, placements.Count))
                placements.Add(new(id));
        }

        Scanner.ReadBoard(grid);
        foreach (var id in scannedIds)
        {
            var state = PlacementsOf(id);
            Scanner.Scan(MaskOf(id), state);
            for (var lines = 3; lines <= 7; lines++)
            {
                if ((state.ComboLevels >> lines & 1) == 0)
                    continue;
                comboLevels[lines - 3].Add(id);
                combos.Add(id);
            }
            if (fullUpdate && state.Anchors == 0)
                noFit.Add(id);
        }
        lastUpdateWasPartial = !fullUpdate;
        BoardHost.Current.OnSolverUpdated();
    }

    /// <summary>
    /// Returns the offered pieces and the held one with all their rotations. The list is reused, so do not keep it.
    /// </summary>
    public List<int> GetHolderAndSlotBlocks()
    {
        offered.Clear();
        foreach (var slot in slots.Slots)
            AddOffered(slot);
        AddOffered(slots.Holder);
        return offered;
    }

    void AddOffered(BlockSlot slot)
    {
        if (slot.IsEmpty)
            return;
        if (GetRotateChain(slot.BlockId) is { } chain)
            offered.AddRange(chain);
        else
            offered.Add(slot.BlockId);
    }

    private protected PlacementScanner Scanner { get; } = new();
    private protected List<int> ScannedIds => scannedIds;

    private protected PiecePlacements PlacementsOf(int id) => placements[BlockConfigIdToIndex(id)];

    private protected void AddShape(int id, string shape) => masks[id] = new(new(shape));

    private protected PieceMask MaskOf(int id)
    {
        if (masks.TryGetValue(id, out var shape))
            return shape;
        D.Error("id:{0} has no shape {1}", id, BoardHost.Current.Mode);
        return new(default);
    }

    /// <summary>Runs a full update first if the last one was partial.</summary>
    private protected List<int> AfterFullUpdate(List<int> list)
    {
        if (lastUpdateWasPartial)
            UpdateBlockState(true);
        return list;
    }
}
