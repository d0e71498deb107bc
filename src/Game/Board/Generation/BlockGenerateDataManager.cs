namespace Game.Board.Generation;

/// <summary>The tables behind the pieces of one mode, and how its latest set came about.</summary>
public sealed class BlockGenerateDataManager(
    IEnumerable<BlockTypeConfig> type,
    IEnumerable<BlockTypeExtendConfig> typeExtend,
    IEnumerable<CheatHellBlockTypeExtendConfig> cheatHellTypeExtend
)
{
    readonly Dictionary<int, BlockTypeConfig> types = type.ToDictionary(row => row.value);
    readonly Dictionary<int, BlockTypeExtendConfig> extended = typeExtend.ToDictionary(row => row.value);
    readonly Dictionary<int, CheatHellBlockTypeExtendConfig> hellExtended = cheatHellTypeExtend.ToDictionary(row =>
        row.value
    );
    readonly List<ScoreRulesConfig> rules = Config<ScoreRulesConfig>.Instance.GetDataList();
    readonly List<ScoreRulesConfig> ahaPlusRules = Config<ScoreRulesConfig>.Instance[CgVariant.AhaPlus].GetDataList();
    readonly List<ScoreRulesConfig> blankRules = Config<ScoreRulesConfig>
        .Instance[CgVariant.BlankModeEnable]
        .GetDataList();
    readonly List<ScoreRulesConfig> normalBlankRules = Config<ScoreRulesConfig>
        .Instance[CgVariant.BlankModeNormal]
        .GetDataList();
    readonly List<HellScoreRulesConfig> hellRules = Config<HellScoreRulesConfig>.Instance.GetDataList();
    int lastGenType;

    public BlockTypeConfig? GetBlockTypeConfig(int value) => types.GetValueOrDefault(value);

    /// <summary>The hard mode gives its own rows as the first list.</summary>
    public BlockTypeConfig? GetHellBlockTypeConfig(int value) => types.GetValueOrDefault(value);

    public BlockTypeConfig? GetBlockTypeExtendConfig(int value) => extended.GetValueOrDefault(value);

    public BlockTypeConfig? GetCheatHellBlockTypeExtendConfig(int value) => hellExtended.GetValueOrDefault(value);

    public List<ScoreRulesConfig> GetScoreRules() => rules;

    public List<ScoreRulesConfig> GetScoreRuleInAhaPlus() => ahaPlusRules;

    public List<ScoreRulesConfig> GetScoreRulesInBlankMode() => blankRules;

    public List<ScoreRulesConfig> GetScoreRulesNormalInBlankMode() => normalBlankRules;

    public List<HellScoreRulesConfig> GetHellScoreRules() => hellRules;

    public void SaveLastGenType(int value) => lastGenType = value;

    public int GetLastGenType() => lastGenType;
}
