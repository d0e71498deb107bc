using Game.Foundation.Config;

namespace Game.Board.Generation;

/// <summary>Which pieces may take a place in the set, and how much each weighs.</summary>
public partial class NormalBlockGenerator
{
    void SelectComboBlock(BlockGeneratorInfo info)
    {
        foreach (var id in Solver.GetComboBlockList()) Consider(info, Solver.GetConfigById(id));
    }

    void SelectCanNotFillBlock(BlockGeneratorInfo info)
    {
        foreach (var id in Solver.GetNoFillBlockList()) Consider(info, Solver.GetConfigById(id));
    }

    void SelectCanFillBlock(BlockGeneratorInfo info) => SelectByClears(info, 0, 0);

    void SelectCanFillOrClear(BlockGeneratorInfo info)
    {
        SelectCanFillBlock(info);
        SelectByClears(info, 1, 2);
    }

    /// <summary>Counts the lines of all places together, so a piece that clears one line in each of three places is not chosen.</summary>
    void SelectByClears(BlockGeneratorInfo info, int least, int most)
    {
        foreach (var piece in Solver.BlockConfigsForGen)
            if (Solver.GetPossibleClearCount(piece.id) is var clears && least <= clears && clears <= most) Consider(info, piece);
    }

    /// <summary>All pieces of one size, the size being drawn first.</summary>
    void SelectBlockByScoreRate(BlockGeneratorInfo info)
    {
        Urn.Empty();
        foreach (var piece in Solver.BlockConfigsForGen)
            if (info.Allows(piece.value) && Urn.Lacks(piece.value)) Urn.Put(piece.value, GetBlockTypeWeight(info, piece));
        var value = Urn.Draw(otherwise: 1);
        foreach (var piece in Solver.BlockConfigsForGen)
            if (piece.value == value) candidates.Add(piece);
    }

    void Consider(BlockGeneratorInfo info, BlockConfig piece)
    {
        if (info.Allows(piece.value)) candidates.Add(piece);
    }

    int GetBlockTypeWeight(BlockGeneratorInfo info, BlockConfig piece) =>
        Math.Max(0, (GetBlockTypeExtendConfig(piece.value)?.Rate(info.TypeRateLevel) ?? 0) - ValuePenalty(piece.value));

    int GetBlockWeight(BlockGeneratorInfo info, BlockConfig piece) =>
        Math.Max(0, (GetBlockExtendConfig(piece.id)?.Rate(info.BlockRateLevel) ?? 0) - BlockPenalty(piece.id));

    int AddSteelyard(BlockGeneratorInfo info, BlockConfig piece) => GetBlockWeight(info, piece);
    int MultiplySteelyard(BlockGeneratorInfo info, BlockConfig piece) => GetBlockTypeWeight(info, piece) * GetBlockWeight(info, piece);
}
