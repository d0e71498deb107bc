namespace Game.Board.Generation;

/// <summary>Which pieces may take a place in the set, and how much each weighs.</summary>
public partial class NormalBlockGenerator
{
    void SelectComboBlock(BlockGeneratorInfo info)
    {
        foreach (var id in Solver.GetComboBlockList())
            candidates.Add(info, Solver.GetConfigById(id));
    }

    void SelectCanNotFillBlock(BlockGeneratorInfo info)
    {
        foreach (var id in Solver.GetNoFillBlockList())
            candidates.Add(info, Solver.GetConfigById(id));
    }

    void SelectCanFillBlock(BlockGeneratorInfo info) => SelectByClears(info, 0, 0);

    void SelectCanFillOrClear(BlockGeneratorInfo info)
    {
        SelectCanFillBlock(info);
        SelectByClears(info, 1, 2);
    }

    /// <summary>
    /// Counts the lines of all places together, so a piece that clears one line in each of three places is not chosen.
    /// </summary>
    void SelectByClears(BlockGeneratorInfo info, int least, int most)
    {
        foreach (var piece in Solver.BlockConfigsForGen)
            if (Solver.GetPossibleClearCount(piece.id) is var clears && least <= clears && clears <= most)
                candidates.Add(info, piece);
    }

    void SelectBlockByScoreRate(BlockGeneratorInfo info) =>
        candidates.AddAllOfRandomSize(info, Solver.BlockConfigsForGen, GetBlockTypeWeight);

    int GetBlockTypeWeight(BlockGeneratorInfo info, BlockConfig piece) =>
        Math.Max(0, (GetBlockTypeExtendConfig(piece.value)?.Rate(info.TypeRateLevel) ?? 0) - ValuePenalty(piece.value));

    int GetBlockWeight(BlockGeneratorInfo info, BlockConfig piece) =>
        Math.Max(0, (GetBlockExtendConfig(piece.id)?.Rate(info.BlockRateLevel) ?? 0) - BlockPenalty(piece.id));

    int MultiplySteelyard(BlockGeneratorInfo info, BlockConfig piece) =>
        GetBlockTypeWeight(info, piece) * GetBlockWeight(info, piece);
}
