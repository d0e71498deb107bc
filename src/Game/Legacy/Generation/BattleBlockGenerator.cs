using Game.Board.Generation;
using Game.BrickBoard.Rules;

namespace Game.Legacy.Generation;

public struct BattleGenParam
{
    public int Round;
    public int Score;
    public int FillCount;
    public int EmptyCount;
    public int PreBestScore;
    public int PlayerCount;

    /// <summary>The three dice. Each is the rate level of one piece of a set.</summary>
    public int[] BlockConfigType;

    /// <summary>The pieces wanted for each player, 1 to 3.</summary>
    public int GenCount;
}

/// <param name="Type">The kind of the last player's set.</param>
/// <param name="Result">One set a player, each in the order in which it was drawn.</param>
public readonly record struct BattleGenResult(int Type, int[][] Result);

public sealed class BattleGenInfo : GenInfo
{
    public int Round;

    public void Reset()
    {
        Step = TotalBlock = 0;
        IsHappyMode = IsAhaMode = IsDie = IsBlank = false;
    }
}

/// <summary>Deals the sets of a battle. The board must have been analysed for all pieces before.</summary>
public sealed class BattleBlockGenerator
{
    readonly List<ScoreRulesConfig> scoreRules = Config<ScoreRulesConfig>.Instance.GetDataList();
    readonly List<int> set = [];
    readonly SetDealer dealer;

    public BattleBlockGenerator() =>
        dealer = new(
            set,
            id => SetDealer.RepeatPenaltyOfPiece(set, id),
            size => SetDealer.RepeatPenaltyOfSize(set, size)
        )
        {
            PieceRows = [.. Config<BattleBlockConfig>.Instance.GetDataList()],
            SizeRows = Config<BlockTypeConfig>.Instance.GetDataList(),
            ExtendedPieceRows = Config<BlockExtendConfig>.Instance.GetDataList(),
            ExtendedSizeRows = Config<BlockTypeConfig>.Instance.GetDataList(),
        };

    public static bool IsBlocksDesignValid(int[]? ids) => ids?.Any(id => id > 0) == true;

    public void SetBlockStateHandler(IBlockStateHandler handler) => dealer.Analysis = handler;

    public BattleGenResult Generate(BattleGenParam param)
    {
        var kind = BlockGenerateDefine.LAST_GEN_TYPE_COMMON;
        var sets = new int[param.PlayerCount][];
        for (var player = 0; player < sets.Length; player++)
        {
            kind = GenForOnePlayer(param);
            sets[player] = [.. set];
        }
        return new(kind, sets);
    }

    int GenForOnePlayer(BattleGenParam param)
    {
        var limits = ConstantsConfig.Instance;
        var rule = GenerationRules.PickRule(scoreRules, GenerationRules.ScoreRatio(param.Score, param.PreBestScore));
        var levels = Array.ConvertAll(param.BlockConfigType, RateLevelOf);
        var empty = (float)param.EmptyCount / (param.FillCount + param.EmptyCount);
        var info = new BattleGenInfo
        {
            Round = param.Round,
            TypeRateLevel = levels,
            BlockRateLevel = levels,
        };
        info.RollModes(rule, dealer.Analysis, empty, limits.happy_mode, limits.blank_mode);
        return dealer.Deal(info, Math.Max(1, param.GenCount));
    }

    // The tables have five levels for the six faces of a die.
    static int RateLevelOf(int die) => die is >= 1 and <= 4 ? die : BlockGenerateDefine.BLOCK_RATE_LEVEL_5;
}
