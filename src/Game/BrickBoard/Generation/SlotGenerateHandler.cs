using Game.Board.Generation;
using Game.BrickBoard.Rules;
using static Game.Board.Generation.BlockGenerateDefine;

namespace Game.BrickBoard.Generation;

/// <summary>
/// Generates the sets of event levels. It queries the board through an <see cref="IBlockStateHandler"/> and returns the
/// set instead of filling the slots.
/// </summary>
public sealed partial class SlotGenerateHandler
{
    readonly List<ScoreRulesConfig> scoreRules = Config<ScoreRulesConfig>.Instance[CgVariant.Activity].GetDataList();
    readonly List<int> set = new(3);
    readonly PieceCandidates candidates = new();
    IBlockStateHandler solver = null!;
    List<GenerateBlock>? designed;

    public void SetBlockStateHandler(IBlockStateHandler handler) => solver = handler;

    /// <summary>The sets that the level's author chose, one a round.</summary>
    public void SetGenList(List<GenerateBlock>? list) => designed = list;

    public BlockGenerateResult Gen(GenerateParam param)
    {
        set.Clear();
        var roll = App.Current.Random.NextSingle();
        var limits = ConstantsConfig.Instance;
        var rule = GenerationRules.PickRule(scoreRules, GenerationRules.ScoreRatio(param.Score, param.PreBestScore));
        var empty = (float)param.EmptyCount / (param.FillCount + param.EmptyCount);
        var info = new BlockGeneratorInfo(rule)
        {
            Round = param.Round,
            IsHappyMode = empty <= limits.happy_mode,
            IsDie = roll <= rule.die_mode_rate && AnyPiece(FitsNowhere),
            IsAhaMode = roll <= rule.aha_rate && AnyPiece(ClearsThree),
            IsBlank = 1 - empty <= limits.blank_mode && roll <= rule.blank_mode_rate,
        };
        var kind = Choose(info);
        set.Shuffle();
        return new(kind, [.. set], 1 - empty);
    }

    int Choose(BlockGeneratorInfo info)
    {
        if (GenForDesign(info))
            return LAST_GEN_TYPE_DESIGN;
        if (info.IsBlank)
        {
            Choose(info, GetBlockExtendWeight, SelectBlockByScoreRate, SelectBlockByScoreRate, SelectBlockByScoreRate);
            return LAST_GEN_TYPE_BLANK;
        }
        PieceSelector happyFirst = info.IsAhaMode ? SelectComboBlocks : SelectOnlyFillOrClearBlocks;
        if (info.IsDie)
        {
            PieceSelector byRate = SelectBlockByExtendScoreRate;
            if (info.IsHappyMode)
                Choose(info, MultiplyExtendSteelyard, happyFirst, SelectOnlyFillBlocksOrNoPut, SelectNoFill);
            else
                Choose(info, MultiplyExtendSteelyard, byRate, byRate, SelectNoFill);
            return LAST_GEN_TYPE_DIE;
        }
        if (info.IsHappyMode)
        {
            Choose(info, MultiplySteelyard, happyFirst, SelectOnlyFillBlocksOrNoPut, SelectBlockByScoreRate);
            return info.IsAhaMode ? LAST_GEN_TYPE_AHA : LAST_GEN_TYPE_HAPPY;
        }
        Choose(info, GetBlockWeight, SelectBlockByScoreRate, SelectBlockByScoreRate, SelectBlockByScoreRate);
        return LAST_GEN_TYPE_COMMON;
    }

    bool GenForDesign(BlockGeneratorInfo info)
    {
        if (designed?.ElementAtOrDefault(info.Round - 1)?.block_id is not { } ids || !ids.Any(id => id > 0))
            return false;
        set.AddRange(ids);
        return true;
    }

    void Choose(BlockGeneratorInfo info, PieceWeight weigh, params ReadOnlySpan<PieceSelector> selectors)
    {
        foreach (var select in selectors)
        {
            select(info);
            set.Add(candidates.Draw(info, weigh)?.id ?? FallbackPiece);
        }
    }
}
