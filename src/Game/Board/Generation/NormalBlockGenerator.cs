using static Game.Board.Generation.BlockGenerateDefine;

namespace Game.Board.Generation;

/// <summary>
/// Classic mode's generator. It chooses "blank" sets (for a roomy board) and "die" sets (one piece fits nowhere) itself
/// and leaves all others to its base class.
/// </summary>
public partial class NormalBlockGenerator(int slotCount) : BaseBlockGenerator(slotCount)
{
    readonly PieceCandidates candidates = new();

    protected virtual bool UseDieMode() => true;

    protected virtual BlockExtendConfig? GetBlockExtendConfig(int id) => Config<BlockExtendConfig>.Instance.GetData(id);

    protected virtual BlockTypeConfig? GetBlockTypeExtendConfig(int value) => Tables.GetBlockTypeExtendConfig(value);

    public override void GenBlocks(bool revivalMode, float fillRate, bool isFastMode, int prevBestScore)
    {
        Solver.UpdateBlockState(true);
        if (revivalMode || !UseDieMode())
        {
            base.GenBlocks(revivalMode, fillRate, isFastMode, prevBestScore);
            return;
        }

        Set.Clear();
        var ratio = GenerationRules.ScoreRatio(GetScore(), GetBestScore());
        var rule = PickScoreRulesConfig(ratio);
        // One random number serves all the checks below, so their outcomes are not independent.
        var roll = App.Current.Random.NextSingle();
        if (fillRate <= ConstantsConfig.Instance.blank_mode && roll <= rule.blank_mode_rate)
        {
            var aha =
                App.Current.Random.NextSingle() < PickScoreRulesInBlankModeConfig(ratio).aha_rate
                && Solver.GetComboBlockCount() > 0;
            GenBlank(new(rule) { IsBlankAha = aha });
        }
        else if (roll <= GetDieModeRate(rule, isFastMode) && Solver.GetNoFillBlockList().Length > 0)
        {
            var happy = IsHappyMode(1 - fillRate);
            var aha = roll <= rule.aha_rate && Solver.GetComboBlockCount() > 0;
            GenDie(new(rule) { IsHappyMode = happy, IsAhaMode = aha });
        }
        else
            base.GenBlocks(false, fillRate, isFastMode, prevBestScore);
    }

    static float GetDieModeRate(ScoreRulesConfig rule, bool isFastMode) =>
        isFastMode ? rule.fast_die_mode_rate : rule.die_mode_rate;

    void GenBlank(BlockGeneratorInfo info) => GenBlank(info, SelectBlockByScoreRate, GetBlockWeight);

    /// <summary>
    /// Deals a blank set that starts with a clear of three lines or more. The modes do not use it: their blank aha sets
    /// are only counted as such.
    /// </summary>
    public void GenBlankAha(BlockGeneratorInfo info) => GenBlank(info, SelectComboBlock, MultiplySteelyard);

    void GenBlank(BlockGeneratorInfo info, PieceSelector first, PieceWeight weigh)
    {
        Set.Clear();
        ProcessGenBlock(info, GenBlock(info, first, weigh));
        while (Set.Count < SetSize)
            ProcessGenBlock(info, GenBlock(info, SelectBlockByScoreRate, GetBlockWeight));
        PostGen();
        Tables.SaveLastGenType(info.IsBlankAha ? LAST_GEN_TYPE_BLANK_AHA : LAST_GEN_TYPE_BLANK);
        if (info.IsBlankAha)
            BoardHost.Current.CountSetKind(LAST_GEN_TYPE_BLANK_AHA);
    }

    void GenDie(BlockGeneratorInfo info)
    {
        if (!info.IsHappyMode)
            GenDie(info, LAST_GEN_TYPE_COMMON, SelectBlockByScoreRate, SelectBlockByScoreRate, GetBlockWeight);
        else if (info.IsAhaMode)
            GenDie(info, LAST_GEN_TYPE_AHA, SelectComboBlock, SelectCanFillBlock, MultiplySteelyard);
        else
            GenDie(info, LAST_GEN_TYPE_HAPPY, SelectCanFillOrClear, SelectCanFillBlock, MultiplySteelyard);
    }

    /// <summary>
    /// The set is recorded as a die set if its third piece could be drawn, else as <paramref name="kind"/> if its first
    /// could, else as common.
    /// </summary>
    void GenDie(BlockGeneratorInfo info, int kind, PieceSelector first, PieceSelector second, PieceWeight weigh)
    {
        if (!ProcessGenBlock(info, GenBlock(info, first, weigh)))
            kind = LAST_GEN_TYPE_COMMON;
        ProcessGenBlock(info, GenBlock(info, second, weigh));
        if (ProcessGenBlock(info, GenBlock(info, SelectCanNotFillBlock, MultiplySteelyard)))
            kind = LAST_GEN_TYPE_DIE;
        Tables.SaveLastGenType(kind);
        PostGen();
    }

    BlockConfig? GenBlock(BlockGeneratorInfo info, PieceSelector select, PieceWeight weigh)
    {
        select(info);
        return candidates.Draw(info, weigh);
    }

    /// <summary>Adds the piece to the set. For null it adds a substitute and returns false.</summary>
    bool ProcessGenBlock(BlockGeneratorInfo info, BlockConfig? piece)
    {
        Set.Add(piece ?? GenAfterFail(info));
        return piece != null;
    }

    BlockConfig GenAfterFail(BlockGeneratorInfo info) =>
        GenBlock(info, SelectCanFillBlock, GetBlockWeight) ?? Solver.GetConfigById(FallbackPiece);
}
