namespace Game.Foundation.Config.Tables;

/// <summary>The generator's difficulty settings for one range of the ratio of score to best score.</summary>
[ConfigBin]
public class ScoreRulesConfig : TableVO
{
    /// <summary>From <c>min</c> to below <c>max</c>; a negative end is open.</summary>
    public required float min;
    public required float max;
    public required int type_rate_level;
    public required int block_rate_level;
    public required float aha_rate;
    public required float die_mode_rate;
    public required float fast_die_mode_rate;
    public required float blank_mode_rate;

    /// <summary>The order in which these kinds are tried; 0 leaves a kind out.</summary>
    public required int aha_basic;
    public required int aha_plus1_1;
    public required int aha_plus1_2;
    public required int aha_plus2_1;
    public required int aha_plus2_2;
}

[ConfigBin]
public sealed class HellScoreRulesConfig : ScoreRulesConfig
{
    public required float block_ice;

    public static HellScoreRulesConfig GetBlockIceRule(int curScore)
    {
        var rules = Config<HellScoreRulesConfig>.Instance.GetDataList();
        return rules.Find(rule => rule.min <= curScore && (curScore < rule.max || Math.Abs(rule.max + 1) < 0.001f))
            ?? rules[^1];
    }
}

/// <summary>How often a new set carries a reward marker.</summary>
[ConfigBin]
public sealed class BlockStarRulesConfig : TableVO
{
    /// <summary>From <c>min</c> to below <c>max</c> points; -1 is an open end.</summary>
    public required int min;
    public required int max;

    /// <summary>The chance while the best score is below this number; the last one is for all others.</summary>
    public required float star_rate_512;
    public required float star_rate_1024;
    public required float star_rate_2048;
    public required float star_rate;

    /// <summary>The chance that a marker is of kind 1, not 2.</summary>
    public required float item_rate;

    public static BlockStarRulesConfig GetBlockStarRule(int curScore)
    {
        var rules = Config<BlockStarRulesConfig>.Instance.GetDataList();
        return rules.Find(rule => rule.min <= curScore && (curScore < rule.max || rule.max == -1)) ?? rules[^1];
    }
}

/// <summary>The generator's settings for one range of progress through an event level.</summary>
[ConfigBin]
public sealed class ActivityBlockRuleConfig : TableVO
{
    public required float min;
    public required float max;
    public required float aha_rate;

    /// <summary>The chance that a set brings something to collect.</summary>
    public required float target_rate;

    /// <summary>Multiplies <see cref="target_rate"/> once the level has been lost three times.</summary>
    public required float easy_target_rate;
    public required int type_rate_level;
    public required int block_rate_level;
    public required int difficult;
}
