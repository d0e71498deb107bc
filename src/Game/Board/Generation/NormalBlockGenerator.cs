namespace Game.Board.Generation;

/// <summary>
/// The classic mode's dealer. Sets for a roomy board, and sets whose third piece fits nowhere, are chosen here piece by piece;
/// all others are left to the engine.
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
        // One draw answers all: whoever is lucky enough for a roomy set gets no deadly one.
        var luck = App.Current.Random.NextSingle();
        if (fillRate <= ConstantsConfig.Instance.blank_mode && luck <= rule.blank_mode_rate)
        {
            var aha =
                App.Current.Random.NextSingle() < PickScoreRulesInBlankModeConfig(ratio).aha_rate
                && Solver.GetComboBlockCount() > 0;
            GenBlank(new(rule) { IsBlankAha = aha });
        }
        else if (luck <= GetDieModeRate(rule, isFastMode) && Solver.GetNoFillBlockList().Length > 0)
        {
            GenDie(
                new(rule)
                {
                    IsHappyMode = IsHappyMode(1 - fillRate),
                    IsAhaMode = luck <= rule.aha_rate && Solver.GetComboBlockCount() > 0,
                }
            );
        }
        else
            base.GenBlocks(false, fillRate, isFastMode, prevBestScore);
    }

    static float GetDieModeRate(ScoreRulesConfig rule, bool isFastMode) =>
        isFastMode ? rule.fast_die_mode_rate : rule.die_mode_rate;

    void GenBlank(BlockGeneratorInfo info) => GenBlank(info, SelectBlockByScoreRate, GetBlockWeight);

    /// <summary>Begins with a great clear. The modes only count some of their roomy sets as such, and deal them like the others.</summary>
    public void GenBlankAha(BlockGeneratorInfo info) => GenBlank(info, SelectComboBlock, MultiplySteelyard);

    void GenBlank(BlockGeneratorInfo info, PieceSelector first, PieceWeight weigh)
    {
        Set.Clear();
        ProcessGenBlock(info, GenBlock(info, first, weigh));
        while (Set.Count < SetSize)
            ProcessGenBlock(info, GenBlock(info, SelectBlockByScoreRate, GetBlockWeight));
        PostGen();
        Tables.SaveLastGenType(
            info.IsBlankAha ? BlockGenerateDefine.LAST_GEN_TYPE_BLANK_AHA : BlockGenerateDefine.LAST_GEN_TYPE_BLANK
        );
        if (info.IsBlankAha)
            BoardHost.Current.CountSetKind(BlockGenerateDefine.LAST_GEN_TYPE_BLANK_AHA);
    }

    void GenDie(BlockGeneratorInfo info)
    {
        if (!info.IsHappyMode)
            GenDie(
                info,
                BlockGenerateDefine.LAST_GEN_TYPE_COMMON,
                SelectBlockByScoreRate,
                SelectBlockByScoreRate,
                GetBlockWeight
            );
        else if (info.IsAhaMode)
            GenDie(
                info,
                BlockGenerateDefine.LAST_GEN_TYPE_AHA,
                SelectComboBlock,
                SelectCanFillBlock,
                MultiplySteelyard
            );
        else
            GenDie(
                info,
                BlockGenerateDefine.LAST_GEN_TYPE_HAPPY,
                SelectCanFillOrClear,
                SelectCanFillBlock,
                MultiplySteelyard
            );
    }

    /// <summary>The set is of this kind if its first piece could be drawn, and deadly if the third fits nowhere indeed.</summary>
    void GenDie(BlockGeneratorInfo info, int kind, PieceSelector first, PieceSelector second, PieceWeight weigh)
    {
        if (!ProcessGenBlock(info, GenBlock(info, first, weigh)))
            kind = BlockGenerateDefine.LAST_GEN_TYPE_COMMON;
        ProcessGenBlock(info, GenBlock(info, second, weigh));
        if (ProcessGenBlock(info, GenBlock(info, SelectCanNotFillBlock, MultiplySteelyard)))
            kind = BlockGenerateDefine.LAST_GEN_TYPE_DIE;
        Tables.SaveLastGenType(kind);
        PostGen();
    }

    BlockConfig? GenBlock(BlockGeneratorInfo info, PieceSelector select, PieceWeight weigh)
    {
        select(info);
        return candidates.Draw(info, weigh);
    }

    /// <summary>False when nothing could be drawn and a harmless piece took the place.</summary>
    bool ProcessGenBlock(BlockGeneratorInfo info, BlockConfig? piece)
    {
        Set.Add(piece ?? GenAfterFail(info));
        return piece != null;
    }

    BlockConfig GenAfterFail(BlockGeneratorInfo info) =>
        GenBlock(info, SelectCanFillBlock, GetBlockWeight) ?? Solver.GetConfigById(BlockGenerateDefine.FallbackPiece);
}
