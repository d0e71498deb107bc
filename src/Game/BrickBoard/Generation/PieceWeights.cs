using Game.Board.Generation;
using Game.BrickBoard.Rules;

namespace Game.BrickBoard.Generation;

/// <summary>How likely a size or a piece is drawn: its rate, less a penalty for each like it in the set so far.</summary>
/// <param name="sizeTable">The variant of the table that has the rates of the sizes.</param>
/// <param name="rateOf">The rate of a piece at a rate level.</param>
sealed class PieceWeights(List<int> set, string sizeTable, Func<BlockConfig, int, int> rateOf)
{
    readonly List<BlockTypeConfig> sizes = Config<BlockTypeConfig>.Instance[sizeTable].GetDataList();

    public int OfSize(BlockGeneratorInfo info, BlockConfig piece)
    {
        var rate = sizes.FindLast(size => size.value == piece.value)?.Rate(info.TypeRateLevel) ?? 0;
        var repeats = set.Count(id => Pieces.Cells(id).Length == piece.value);
        return Math.Max(0, rate - repeats * ConstantsConfig.Instance.avoid_repetition_value);
    }

    public int OfPiece(BlockGeneratorInfo info, BlockConfig piece)
    {
        var repeats = set.Count(id => id == piece.id);
        return Math.Max(
            0,
            rateOf(piece, info.BlockRateLevel) - repeats * ConstantsConfig.Instance.avoid_repetition_block
        );
    }

    public int OfBoth(BlockGeneratorInfo info, BlockConfig piece) => OfSize(info, piece) * OfPiece(info, piece);
}
