using Game.Board.Generation;
using Game.BrickBoard.Generation;
using Game.BrickBoard.Rules;

namespace Game.Legacy.Generation;

/// <summary>Deals three pieces from the tables that it is given, by the score rule of the running game.</summary>
public class BaseBlockGenerator : BlockGenerator
{
    const int SetSize = 3;

    readonly SetDealer dealer;
    List<ScoreRulesConfig> scoreRules = [];
    float blankRate;

    public BaseBlockGenerator(int capacity)
        : base(capacity) => dealer = new(Result, GetRepeatWight, GetRepeatValueWight);

    protected float HappyRate { get; private set; }

    /// <summary>Null while the holder is empty.</summary>
    protected int? HeldPiece => SlotHandler?.GetHolder() is { IsEmpty: false } held ? held.Id : null;

    public BaseBlockGenerator SetBlockConfig(List<BlockConfig> rows)
    {
        dealer.PieceRows = rows;
        return this;
    }

    public BaseBlockGenerator SetBlockType(List<BlockTypeConfig> rows)
    {
        dealer.SizeRows = rows;
        return this;
    }

    public BaseBlockGenerator SetBlockExtend(List<BlockExtendConfig> rows)
    {
        dealer.ExtendedPieceRows = rows;
        return this;
    }

    public BaseBlockGenerator SetBlockTypeExtend(List<BlockTypeConfig> rows)
    {
        dealer.ExtendedSizeRows = rows;
        return this;
    }

    public BaseBlockGenerator SetScoreRule(List<ScoreRulesConfig> rows)
    {
        scoreRules = rows;
        return this;
    }

    /// <summary>A board counts as roomy up to this share of filled cells.</summary>
    public BaseBlockGenerator SetBlankRate(float rate)
    {
        blankRate = rate;
        return this;
    }

    /// <summary>A board counts as crowded up to this share of empty cells.</summary>
    public BaseBlockGenerator SetHappyRate(float rate)
    {
        HappyRate = rate;
        return this;
    }

    public static float GetDieModeRate(ScoreRulesConfig rule) => rule.die_mode_rate;

    public static int GenAfterFail() => BlockGenerateDefine.FallbackPiece;

    public override BlockGenerateResult Gen(BlockGenerateParam param)
    {
        var rule = PickScoreRulesConfig(GenerationRules.ScoreRatio(param.Score, param.PreBestScore));
        var info = AtLevels(rule.type_rate_level, rule.block_rate_level);
        info.RollModes(rule, StateHandler, param.EmptyShare, HappyRate, blankRate);
        return Deal(info, param);
    }

    protected static GenInfo AtLevels(int typeLevel, int blockLevel) =>
        new()
        {
            TypeRateLevel = [.. Enumerable.Repeat(typeLevel, SetSize)],
            BlockRateLevel = [.. Enumerable.Repeat(blockLevel, SetSize)],
        };

    protected BlockGenerateResult Deal(GenInfo info, BlockGenerateParam param)
    {
        dealer.Analysis = StateHandler;
        var kind = dealer.Deal(info, SetSize);
        return new(kind, [.. Result.Shuffle()], 1 - param.EmptyShare);
    }

    protected virtual ScoreRulesConfig PickScoreRulesConfig(float scoreRate) =>
        GenerationRules.PickRule(scoreRules, scoreRate);

    /// <summary>What is taken off a piece's weight for being in the holder or in the set already.</summary>
    protected virtual int GetRepeatWight(int id) =>
        SetDealer.RepeatPenaltyOfPiece(Result, id)
        + (HeldPiece == id ? ConstantsConfig.Instance.avoid_holder_block : 0);

    /// <summary>The same for all pieces with that many cells.</summary>
    protected virtual int GetRepeatValueWight(int value)
    {
        var isHeld = HeldPiece is { } held && Pieces.Cells(held).Length == value;
        return SetDealer.RepeatPenaltyOfSize(Result, value)
            + (isHeld ? ConstantsConfig.Instance.avoid_holder_value : 0);
    }
}
