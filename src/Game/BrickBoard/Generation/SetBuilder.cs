/*
 * Builds a set of three pieces from the modes in a BlockGeneratorInfo. Build picks the kind of
 * set, a weight function and one selector for each place; Draw then runs the selectors in order,
 * and each adds the candidates from which one piece is drawn. The list being filled is shared with
 * both PieceWeights, so each drawn piece lowers the weight of similar ones at the later places.
 */
using Game.Board.Generation;
using Game.BrickBoard.Rules;
using static Game.Board.Generation.BlockGenerateDefine;
using static Game.BrickBoard.Generation.PieceFilters;

namespace Game.BrickBoard.Generation;

/// <summary>Draws a set piece by piece. The kind of set decides the candidates for each of its three places.</summary>
sealed class SetBuilder
{
    readonly Config<BlockConfig> pieces = Config<BlockConfig>.Instance[CgVariant.Activity];
    readonly PieceCandidates candidates = new();
    /// <summary>
    /// Both PieceWeights hold this same instance, so it must be cleared and refilled, not replaced.
    /// </summary>
    readonly List<int> set = new(3);
    readonly List<int> found = new(64);
    readonly IBlockStateHandler fits;
    readonly PieceWeights usual;
    readonly PieceWeights extended;

    public SetBuilder(IBlockStateHandler fits)
    {
        this.fits = fits;
        var extendedPieces = Config<BlockExtendConfig>.Instance[CgVariant.Activity];
        usual = new(set, CgVariant.Activity, (piece, level) => piece.Rate(level));
        // A piece without a row in the extended table gets rate 0, and so weight 0.
        extended = new(set, CgVariant.Extend, (piece, level) => extendedPieces.GetData(piece.id)?.Rate(level) ?? 0);
    }

    /// <summary>The list is valid until the next call.</summary>
    public (int Kind, List<int> Set) Build(BlockGeneratorInfo info)
    {
        // Selectors are only delegates here. One passed for three places runs three times, each
        // time with weights that know the pieces drawn so far.
        var bySize = OfRandomSize(usual);
        var helpful = Where(info.IsAhaMode ? ClearsThree : Fits);
        if (info.IsBlank)
            return (LAST_GEN_TYPE_BLANK, Draw(info, extended.OfPiece, bySize, bySize, bySize));
        // The order of the tests sets the priority: blank beats die, and die beats happy. Aha
        // changes the kind only in happy mode, but also narrows the helpful piece of this set.
        if (info is { IsDie: true, IsHappyMode: true })
            return (LAST_GEN_TYPE_DIE, Draw(info, extended.OfBoth, helpful, Where(ClearsNothing), Where(FitsNowhere)));
        if (info.IsDie)
        {
            var byExtendedSize = OfRandomSize(extended);
            return (LAST_GEN_TYPE_DIE, Draw(info, extended.OfBoth, byExtendedSize, byExtendedSize, Where(FitsNowhere)));
        }
        if (!info.IsHappyMode)
            return (LAST_GEN_TYPE_COMMON, Draw(info, usual.OfPiece, bySize, bySize, bySize));
        var kind = info.IsAhaMode ? LAST_GEN_TYPE_AHA : LAST_GEN_TYPE_HAPPY;
        return (kind, Draw(info, usual.OfBoth, helpful, Where(ClearsNothing), bySize));
    }

    List<int> Draw(BlockGeneratorInfo info, PieceWeight weigh, params ReadOnlySpan<PieceSelector> places)
    {
        set.Clear();
        foreach (var addCandidates in places)
        {
            addCandidates(info);
            // When nothing can be drawn the fallback fills the place, so the set keeps its length.
            set.Add(candidates.Draw(info, weigh)?.id ?? FallbackPiece);
        }
        return set;
    }

    PieceSelector OfRandomSize(PieceWeights weights) =>
        info => candidates.AddAllOfRandomSize(info, pieces.GetDataList(), weights.OfSize);

    PieceSelector Where(Func<int, int, int, bool> filter) =>
        info =>
        {
            // GetBlocks appends, so ids from the previous filter would otherwise stay in the list.
            found.Clear();
            fits.GetBlocks(filter, found);
            foreach (var id in found)
                if (pieces.GetData(id) is { } piece)
                    candidates.Add(info, piece);
        };
}
