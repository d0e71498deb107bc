namespace Game.Board.Generation;

/// <summary>The table look-ups that all generators share.</summary>
public static class GenerationRules
{
    public static float ScoreRatio(int score, int best)
    {
        var limits = ConstantsConfig.Instance;
        return (float)score / Math.Min(Math.Max(limits.virgin_best, best), limits.max_best);
    }

    /// <summary>
    /// Returns the first row whose range contains the ratio, else the first row. A negative bound is open.
    /// </summary>
    public static ScoreRulesConfig PickRule(IReadOnlyList<ScoreRulesConfig> rules, float ratio)
    {
        for (var i = 0; i < rules.Count; i++)
            if ((rules[i].min < 0 || rules[i].min <= ratio) && (rules[i].max < 0 || ratio < rules[i].max))
                return rules[i];
        return rules[0];
    }

    /// <summary>A set of three may hold neither too few cells nor too many.</summary>
    public static bool IsCellTotalInRange(int cells)
    {
        var limits = ConstantsConfig.Instance;
        return IsBetween(limits.value_min, cells, limits.value_max);
    }

    public static bool IsBetween(int min, int value, int max) => min <= value && value <= max;

    public static int Rate(this BlockConfig row, int level) =>
        Rate(level, row.rate_level1, row.rate_level2, row.rate_level3, row.rate_level4, row.rate_level5);

    public static int Rate(this BlockTypeConfig row, int level) =>
        Rate(level, row.rate_level1, row.rate_level2, row.rate_level3, row.rate_level4, row.rate_level5);

    public static int Rate(this BlockExtendConfig row, int level) =>
        Rate(level, row.rate_level1, row.rate_level2, row.rate_level3, row.rate_level4, row.rate_level5);

    static int Rate(int level, int one, int two, int three, int four, int five) =>
        level switch
        {
            1 => one,
            2 => two,
            3 => three,
            4 => four,
            5 => five,
            _ => 0,
        };
}
