/*
 * Supplies the candidates for a place in the set and their weights. The Select methods add pieces
 * either by a randomly drawn size or by a filter on the placement analysis. The weight methods
 * take a rate from the tables at the level given in the info, then subtract penalties for likeness
 * to the held piece and to the pieces already in the set. The Multiply methods join the weight of
 * the size with that of the piece.
 */
using Game.Board.Generation;

namespace Game.BrickBoard.Generation;

/// <summary>Which pieces may take a place in the set, and how much each weighs.</summary>
public sealed partial class SlotGenerateHandler
{
    readonly Config<BlockConfig> blocks = Config<BlockConfig>.Instance[CgVariant.Activity];
    readonly Config<BlockExtendConfig> extendedBlocks = Config<BlockExtendConfig>.Instance[CgVariant.Activity];
    /// <summary>
    /// Keyed by the number of cells of a piece, which is what ValueWeight looks up.
    /// </summary>
    readonly Dictionary<int, BlockTypeConfig> types = ByValue(CgVariant.Activity);
    readonly Dictionary<int, BlockTypeConfig> extendedTypes = ByValue(CgVariant.Extend);
    readonly List<int> found = new(64);

    static Dictionary<int, BlockTypeConfig> ByValue(string variant)
    {
        var rows = new Dictionary<int, BlockTypeConfig>();
        // If two rows share a value, the later one wins.
        foreach (var row in Config<BlockTypeConfig>.Instance[variant].GetDataList())
            rows[row.value] = row;
        return rows;
    }

    void SelectBlockByScoreRate(BlockGeneratorInfo info) =>
        candidates.AddAllOfRandomSize(info, blocks.GetDataList(), GetBlockValueWight);

    void SelectBlockByExtendScoreRate(BlockGeneratorInfo info) =>
        candidates.AddAllOfRandomSize(info, blocks.GetDataList(), GetBlockValueExtendWight);

    void SelectComboBlocks(BlockGeneratorInfo info) => SelectBlocks(info, ClearsThree);

    /// <summary>
    /// The best count is negative for a piece that fits nowhere, so 0 and above means that it can
    /// be placed.
    /// </summary>
    void SelectOnlyFillOrClearBlocks(BlockGeneratorInfo info) => SelectBlocks(info, static (_, best, _) => best >= 0);

    /// <summary>
    /// Takes the pieces that fit without clearing a line, and also those that fit nowhere, whose
    /// best count is below 0.
    /// </summary>
    void SelectOnlyFillBlocksOrNoPut(BlockGeneratorInfo info) => SelectBlocks(info, static (_, best, _) => best <= 0);

    void SelectNoFill(BlockGeneratorInfo info) => SelectBlocks(info, FitsNowhere);

    static bool ClearsThree(int id, int best, int places) => best > 2;

    static bool FitsNowhere(int id, int best, int places) => places == 0;

    void SelectBlocks(BlockGeneratorInfo info, Func<int, int, int, bool> filter)
    {
        foreach (var id in FindPieces(filter))
            if (blocks.GetData(id) is { } piece)
                candidates.Add(info, piece);
    }

    bool AnyPiece(Func<int, int, int, bool> filter) => FindPieces(filter).Count > 0;

    /// <summary>
    /// Returns the shared list, which the next search clears and refills, so a caller must finish
    /// with it first.
    /// </summary>
    List<int> FindPieces(Func<int, int, int, bool> filter)
    {
        found.Clear();
        solver.GetBlocks(filter, found);
        return found;
    }

    int GetBlockValueWight(BlockGeneratorInfo info, BlockConfig piece) => ValueWeight(types, info, piece);

    int GetBlockValueExtendWight(BlockGeneratorInfo info, BlockConfig piece) => ValueWeight(extendedTypes, info, piece);

    int GetBlockWeight(BlockGeneratorInfo info, BlockConfig piece) =>
        WithRepeatPenalty(piece.Rate(info.BlockRateLevel), piece.id, info.HolderId);

    int GetBlockExtendWeight(BlockGeneratorInfo info, BlockConfig piece) =>
        WithRepeatPenalty(extendedBlocks.GetData(piece.id)?.Rate(info.BlockRateLevel) ?? 0, piece.id, info.HolderId);

    /// <summary>
    /// As a product, the weight is 0 as soon as either the size or the piece itself has weight 0.
    /// </summary>
    int MultiplySteelyard(BlockGeneratorInfo info, BlockConfig piece) =>
        GetBlockValueWight(info, piece) * GetBlockWeight(info, piece);

    int MultiplyExtendSteelyard(BlockGeneratorInfo info, BlockConfig piece) =>
        GetBlockValueExtendWight(info, piece) * GetBlockExtendWeight(info, piece);

    /// <summary>
    /// The penalty applies once for each piece of the same size in the set. With a rate of 50 and a
    /// penalty of 30, one such piece leaves 20, and two give -10, which is raised to 0.
    /// </summary>
    int ValueWeight(Dictionary<int, BlockTypeConfig> rows, BlockGeneratorInfo info, BlockConfig piece)
    {
        var weight = rows.GetValueOrDefault(piece.value)?.Rate(info.TypeRateLevel) ?? 0;
        // A HolderId of 0 means that no piece is held, so there is no size to avoid.
        if (info.HolderId != 0 && GetBlockValue(info.HolderId) == piece.value)
            weight -= ConstantsConfig.Instance.avoid_holder_value;
        foreach (var id in set)
            if (GetBlockValue(id) == piece.value)
                weight -= ConstantsConfig.Instance.avoid_repetition_value;
        return Math.Max(0, weight);
    }

    /// <summary>
    /// Works like ValueWeight but compares ids, so another piece of the same size costs nothing
    /// here.
    /// </summary>
    int WithRepeatPenalty(int weight, int piece, int holderId)
    {
        if (piece == holderId)
            weight -= ConstantsConfig.Instance.avoid_holder_block;
        foreach (var id in set)
            if (id == piece)
                weight -= ConstantsConfig.Instance.avoid_repetition_block;
        return Math.Max(0, weight);
    }

    static int GetBlockValue(int id) => Config<BlockShapeConfig>.Instance.GetData(id)?.GetShape().Length ?? 0;
}
