using Game.Board.Grid;
using Game.Board.Pieces;
using static Game.Board.Generation.BlockGenerateDefine;

namespace Game.Board.Solving;

/// <summary>
/// The solver of the board in play. It also finds the combined pieces: pairs of pieces that clear three lines together.
/// </summary>
public sealed class BlockStateHandler : BaseBlockDataHandler
{
    readonly List<PiecePlacements> combinedOnly = []; // never dealt, but scanned in every update
    readonly List<int> ahaPlus = new(64);

    public BlockStateHandler(
        GameGridHandler grid,
        BlockSlotDataManager slots,
        IReadOnlyList<BlockConfig> configs,
        IReadOnlyList<NormalBlockConfig> shapeConfigs
    )
        : base(configs, grid, slots, Config<BlockShapeConfig>.Instance.GetDataList())
    {
        foreach (var row in shapeConfigs)
            AddShape(row.id, row.shape);
        foreach (var row in configs)
            if (row.type == BlockType.OnlyAhaPlus)
                combinedOnly.Add(new(row.id));
    }

    public override void UpdateBlockState(bool fullUpdate)
    {
        base.UpdateBlockState(fullUpdate);
        ahaPlus.Clear();
        foreach (var id in ScannedIds)
            AddCombined(PlacementsOf(id));
        foreach (var state in combinedOnly)
        {
            Scanner.Scan(MaskOf(state.Id), state);
            AddCombined(state);
        }
    }

    /// <summary>The combined pieces that clear three lines or more, once for each place where they do.</summary>
    public int[] GetAhaPlusComboBlockList() => GetValidBlock(AfterFullUpdate(ahaPlus));

    public int GetAhaPlusComboBlockCount() => AfterFullUpdate(ahaPlus).Count;

    public bool IsCombineBlock(int id) => Config<BlockAhaPlus>.Instance.GetData(id) != null;

    /// <summary>One of the pairs that a combined piece stands for; two single cells for any other piece.</summary>
    public BlockConfig[] GetSubBlock(int id)
    {
        if (Config<BlockAhaPlus>.Instance.GetData(id)?.GetBlockId() is not { } pairs)
            return [GetConfigById(FallbackPiece), GetConfigById(FallbackPiece)];
        var (a, b) = pairs[App.Current.Random.Next(pairs.Length)];
        return [GetConfigById(a), GetConfigById(b)];
    }

    void AddCombined(PiecePlacements state)
    {
        if (state.ComboAnchorCount == 0 || !IsCombineBlock(state.Id))
            return;
        for (var i = 0; i < state.ComboAnchorCount; i++)
            ahaPlus.Add(state.Id);
    }
}
