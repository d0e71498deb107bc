/*
 * Deal picks a recipe from the mode flags in GenInfo: a kind, a weight function and one action for
 * each place. Each action fills the shared candidates list, from which GenBlock then draws a piece
 * by weight and adds it to the set. A draw empties that list, so filling and drawing must
 * alternate. Each drawn piece also advances Step and TotalBlock, which changes the rate levels and
 * size limits for the next place.
 */
using Game.Board.Generation;
using Game.BrickBoard.Rules;
using static Game.Board.Generation.BlockGenerateDefine;
using static Game.BrickBoard.Generation.PieceFilters;

namespace Game.Legacy.Generation;

/// <summary>
/// Draws a set from weight tables, piece by piece. The set's mode decides the candidates for each of its places.
/// </summary>
/// <param name="set">Receives the pieces, so that the penalties can look at the set so far.</param>
/// <param name="piecePenalty">What is taken off the weight of a piece id.</param>
/// <param name="sizePenalty">What is taken off the weight of a number of cells.</param>
sealed class SetDealer(List<int> set, Func<int, int> piecePenalty, Func<int, int> sizePenalty)
{
    delegate int Weight(BlockConfig piece);

    readonly List<BlockConfig> candidates = [];
    readonly List<int> weights = [];
    GenInfo info = null!;

    public IBlockStateHandler Analysis { get; set; } = null!;
    public List<BlockConfig> PieceRows { get; set; } = [];
    public List<BlockTypeConfig> SizeRows { get; set; } = [];
    public List<BlockExtendConfig> ExtendedPieceRows { get; set; } = [];
    public List<BlockTypeConfig> ExtendedSizeRows { get; set; } = [];

    /// <summary>
    /// With two copies of the piece in the set and a setting of 5, the penalty is 10.
    /// </summary>
    public static int RepeatPenaltyOfPiece(List<int> set, int id) =>
        set.Count(drawn => drawn == id) * ConstantsConfig.Instance.avoid_repetition_block;

    /// <summary>
    /// Counts by number of cells, so different shapes of one size add to each other's penalty.
    /// </summary>
    public static int RepeatPenaltyOfSize(List<int> set, int value) =>
        set.Count(drawn => Pieces.Cells(drawn).Length == value) * ConstantsConfig.Instance.avoid_repetition_value;

    /// <summary>Replaces the set with up to three pieces, and returns its kind.</summary>
    public int Deal(GenInfo state, int count)
    {
        // Recipe and the weights read this field, so it is set first. Step and TotalBlock are not
        // reset here; they go on from the caller's values.
        info = state;
        var (kind, weigh, places) = Recipe();
        set.Clear();
        foreach (var addCandidates in places.Take(count))
        {
            addCandidates();
            GenBlock(weigh);
        }
        return kind;
    }

    (int Kind, Weight Weigh, Action[] Places) Recipe()
    {
        // These calls only build the actions. The candidates are looked up when a place is dealt,
        // with the step and cell total of that moment.
        var bySize = OfRandomSize(SizeWeight);
        var byExtendedSize = OfRandomSize(ExtendedSizeWeight);
        var helpful = Where(info.IsAhaMode ? ClearsThree : Fits);
        var idle = Where(ClearsNothing);
        var deadly = Where(FitsNowhere);
        // The first match wins, so blank goes before die, and aha has a kind of its own only in
        // happy mode.
        return info switch
        {
            { IsBlank: true } => (LAST_GEN_TYPE_BLANK, ExtendedPieceWeight, [bySize, bySize, bySize]),
            { IsDie: true, IsHappyMode: true } => (LAST_GEN_TYPE_DIE, ExtendedProduct, [helpful, idle, deadly]),
            { IsDie: true } => (LAST_GEN_TYPE_DIE, ExtendedProduct, [byExtendedSize, byExtendedSize, deadly]),
            { IsHappyMode: false } => (LAST_GEN_TYPE_COMMON, PieceWeight, [bySize, bySize, bySize]),
            { IsAhaMode: true } => (LAST_GEN_TYPE_AHA, Product, [helpful, idle, bySize]),
            _ => (LAST_GEN_TYPE_HAPPY, Product, [helpful, idle, bySize]),
        };
    }

    void GenBlock(Weight weigh)
    {
        var piece = DrawCandidate(weigh);
        // After a fallback Step stands still, so the next place uses the same rate levels.
        set.Add(piece?.id ?? FallbackPiece);
        if (piece == null)
            return;
        info.Step++;
        info.TotalBlock += piece.value;
    }

    Action OfRandomSize(Weight weigh) =>
        () =>
        {
            // One row stands for each size in this first draw. The draw empties the list before
            // the pieces of the chosen size go in.
            candidates.AddRange(
                PieceRows.Where(piece => info.AllowsSize(piece.value)).DistinctBy(piece => piece.value)
            );
            var size = DrawCandidate(weigh)?.value ?? 1;
            candidates.AddRange(PieceRows.Where(piece => piece.value == size).DistinctBy(piece => piece.id));
        };

    Action Where(Func<int, int, int, bool> filter) =>
        () =>
        {
            var ids = ListPool<int>.Get();
            Analysis.GetBlocks(filter, ids);
            // An id without a row is dropped, and of several rows with one id the last counts.
            foreach (var id in ids.Distinct())
                if (PieceRows.FindLast(row => row.id == id) is { } piece && info.AllowsSize(piece.value))
                    candidates.Add(piece);
            ListPool<int>.Release(ids);
        };

    // The shared weighted roll favours its first entry, even at weight 0, which a penalty must be able to rule out.
    BlockConfig? DrawCandidate(Weight weigh)
    {
        weights.Clear();
        weights.AddRange(candidates.Select(weigh.Invoke));
        // With weights 0, 3 and 2 the roll is 0 to 4: 0 to 2 take the second entry, 3 and 4 the
        // third. If all weights are 0, nothing goes below zero and the result is null.
        var left = App.Current.Random.Next(weights.Sum());
        var index = weights.FindIndex(weight => (left -= weight) < 0);
        var drawn = index < 0 ? null : candidates[index];
        candidates.Clear();
        return drawn;
    }

    int PieceWeight(BlockConfig piece) => Math.Max(0, piece.Rate(info.GetBlockRateLevel()) - piecePenalty(piece.id));

    int ExtendedPieceWeight(BlockConfig piece)
    {
        var rate = ExtendedPieceRows.FindLast(row => row.id == piece.id)?.Rate(info.GetBlockRateLevel()) ?? 0;
        return Math.Max(0, rate - piecePenalty(piece.id));
    }

    int SizeWeight(BlockConfig piece) => SizeWeightIn(SizeRows, piece.value);

    int ExtendedSizeWeight(BlockConfig piece) => SizeWeightIn(ExtendedSizeRows, piece.value);

    int SizeWeightIn(List<BlockTypeConfig> rows, int value)
    {
        // A size without a row weighs 0. The floor at 0 matters because a negative weight would
        // shrink the sum and shift the other entries' shares.
        var rate = rows.FindLast(row => row.value == value)?.Rate(info.GetTypeRateLevel()) ?? 0;
        return Math.Max(0, rate - sizePenalty(value));
    }

    /// <summary>
    /// A 0 from either factor rules the piece out.
    /// </summary>
    int Product(BlockConfig piece) => SizeWeight(piece) * PieceWeight(piece);

    int ExtendedProduct(BlockConfig piece) => ExtendedSizeWeight(piece) * ExtendedPieceWeight(piece);
}
