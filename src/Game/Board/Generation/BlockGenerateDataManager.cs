/*
 * Indexes one mode's size tables and loads the score rule lists when constructed, then serves them
 * unchanged to the generator. The generator looks up a size's row for its weight and picks a rule
 * from one of the lists. The only state that changes later is the kind of the latest set, which
 * the generator writes and others can read back.
 */
namespace Game.Board.Generation;

/// <summary>The generation tables of one mode, and the kind of its latest set.</summary>
public sealed class BlockGenerateDataManager(
    IEnumerable<BlockTypeConfig> type,
    IEnumerable<BlockTypeExtendConfig> typeExtend,
    IEnumerable<CheatHellBlockTypeExtendConfig> cheatHellTypeExtend
)
{
    readonly Dictionary<int, BlockTypeConfig> types = BySize(type);
    readonly Dictionary<int, BlockTypeConfig> extended = BySize(typeExtend);
    readonly Dictionary<int, BlockTypeConfig> hellExtended = BySize(cheatHellTypeExtend);
    readonly List<ScoreRulesConfig> rules = Config<ScoreRulesConfig>.Instance.GetDataList();
    readonly List<ScoreRulesConfig> ahaPlusRules = RulesOf(CgVariant.AhaPlus);
    readonly List<ScoreRulesConfig> blankRules = RulesOf(CgVariant.BlankModeEnable);
    readonly List<ScoreRulesConfig> normalBlankRules = RulesOf(CgVariant.BlankModeNormal);
    readonly List<HellScoreRulesConfig> hellRules = Config<HellScoreRulesConfig>.Instance.GetDataList();
    int lastGenType;

    /// <summary>
    /// Null when no row has this size; the generator's ValueWeightGetter then gives the size no
    /// weight.
    /// </summary>
    public BlockTypeConfig? GetBlockTypeConfig(int value) => types.GetValueOrDefault(value);

    /// <summary>Hard mode passes its own rows as the constructor's first list.</summary>
    public BlockTypeConfig? GetHellBlockTypeConfig(int value) => types.GetValueOrDefault(value);

    public BlockTypeConfig? GetBlockTypeExtendConfig(int value) => extended.GetValueOrDefault(value);

    public BlockTypeConfig? GetCheatHellBlockTypeExtendConfig(int value) => hellExtended.GetValueOrDefault(value);

    /// <summary>
    /// Hands out the stored list itself, as the other rule getters do, so a caller that edits it
    /// changes later deals.
    /// </summary>
    public List<ScoreRulesConfig> GetScoreRules() => rules;

    public List<ScoreRulesConfig> GetScoreRuleInAhaPlus() => ahaPlusRules;

    public List<ScoreRulesConfig> GetScoreRulesInBlankMode() => blankRules;

    public List<ScoreRulesConfig> GetScoreRulesNormalInBlankMode() => normalBlankRules;

    public List<HellScoreRulesConfig> GetHellScoreRules() => hellRules;

    /// <summary>
    /// The last write wins: a happy set is saved first as such, then as an aha kind if that draw
    /// succeeds.
    /// </summary>
    public void SaveLastGenType(int value) => lastGenType = value;

    public int GetLastGenType() => lastGenType;

    static List<ScoreRulesConfig> RulesOf(string variant) => Config<ScoreRulesConfig>.Instance[variant].GetDataList();

    /// <summary>
    /// ToDictionary throws on a repeated key, so each table may hold only one row per size.
    /// </summary>
    static Dictionary<int, BlockTypeConfig> BySize(IEnumerable<BlockTypeConfig> rows) =>
        rows.ToDictionary(row => row.value);
}
