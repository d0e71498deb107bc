/*
 * Picks the piece ids for a round, and reports them with the kind of deal and the filled share of
 * the board. Gen turns the score, the fill and one random number into flags, and Choose takes the
 * first kind that applies: design, blank, die, happy, then common. Outside a designed round, each
 * place runs its selector and then draws one piece by weight. The set and the candidates are
 * reused between calls, so two calls must not overlap.
 */
using Game.Board.Generation;
using static Game.Board.Generation.BlockGenerateDefine;

namespace Game.BrickBoard;

/// <summary>Deals the pieces of event levels. It sees the board through its analyser, and hands the set back instead of laying it out.</summary>
public sealed partial class SlotGenerateHandler
{
    readonly List<ScoreRulesConfig> scoreRules = Config<ScoreRulesConfig>.Instance[CgVariant.Activity].GetDataList();
    readonly List<int> set = new(3);
    readonly PieceCandidates candidates = new();
    IBlockStateHandler analyser = null!;
    List<GenerateBlock>? designed;

    public void SetBlockStateHandler(IBlockStateHandler handler) => analyser = handler;

    /// <summary>The sets that the level's author chose, one a round.</summary>
    public void SetGenList(List<GenerateBlock>? list) => designed = list;

    public BlockGenerateResult Gen(GenerateParam param)
    {
        set.Clear();
        // One number serves all three chances, so they are nested and not independent: .1 passes
        // both a die rate of .2 and an aha rate of .15. Each rate is tested before AnyPiece, so a
        // failed chance skips that search.
        var luck = App.Current.Random.NextSingle();
        var limits = ConstantsConfig.Instance;
        var rule = GenerationRules.PickRule(scoreRules, GenerationRules.ScoreRatio(param.Score, param.PreBestScore));
        // The cast prevents an integer division: 16 empty cells of 64 give .25, not 0.
        var empty = (float)param.EmptyCount / (param.FillCount + param.EmptyCount);
        var kind = Choose(
            new(rule)
            {
                Round = param.Round,
                IsHappyMode = empty <= limits.happy_mode,
                IsDie = luck <= rule.die_mode_rate && AnyPiece(FitsNowhere),
                IsAhaMode = luck <= rule.aha_rate && AnyPiece(ClearsThree),
                IsBlank = 1 - empty <= limits.blank_mode && luck <= rule.blank_mode_rate,
            }
        );
        set.Shuffle();
        // The ids are copied because the next call clears the set.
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
        if (info.IsDie)
        {
            if (info.IsHappyMode)
                Choose(
                    info,
                    MultiplyExtendSteelyard,
                    info.IsAhaMode ? SelectComboBlocks : SelectOnlyFillOrClearBlocks,
                    SelectOnlyFillBlocksOrNoPut,
                    SelectNoFill
                );
            else
                Choose(
                    info,
                    MultiplyExtendSteelyard,
                    SelectBlockByExtendScoreRate,
                    SelectBlockByExtendScoreRate,
                    SelectNoFill
                );
            // Die outranks happy and aha, so this kind is reported even when those two chose the
            // selectors.
            return LAST_GEN_TYPE_DIE;
        }
        if (info.IsHappyMode)
        {
            Choose(
                info,
                MultiplySteelyard,
                info.IsAhaMode ? SelectComboBlocks : SelectOnlyFillOrClearBlocks,
                SelectOnlyFillBlocksOrNoPut,
                SelectBlockByScoreRate
            );
            return info.IsAhaMode ? LAST_GEN_TYPE_AHA : LAST_GEN_TYPE_HAPPY;
        }
        Choose(info, GetBlockWeight, SelectBlockByScoreRate, SelectBlockByScoreRate, SelectBlockByScoreRate);
        return LAST_GEN_TYPE_COMMON;
    }

    bool GenForDesign(BlockGeneratorInfo info)
    {
        // Rounds count from 1, so round 1 reads index 0. Without a list, past its end, or with no
        // positive id, the deal falls through to the other kinds.
        if (designed?.ElementAtOrDefault(info.Round - 1)?.block_id is not { } ids || !ids.Any(id => id > 0))
            return false;
        set.AddRange(ids);
        return true;
    }

    void Choose(BlockGeneratorInfo info, PieceWeight weigh, params ReadOnlySpan<PieceSelector> places)
    {
        foreach (var select in places)
        {
            select(info);
            // When the draw gives nothing the fallback steps in, so each place adds exactly one
            // id.
            set.Add(candidates.Draw(info, weigh)?.id ?? FallbackPiece);
        }
    }
}
