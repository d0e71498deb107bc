/*
 * Ties row types to the paths of their tables and starts the loading of those that are needed at
 * once. Config asks PathOf for the path of its row type, with or without a variant, and reads that
 * table through ConfigLoadManager. TableAt goes the other way, from a path to its entry.
 * Initialize only touches the tables' owners, each of which loads and keeps its own data; the
 * registry itself holds no rows.
 */
namespace Game.Foundation.Config;

/// <summary>The registry of all tables, with their row types and paths.</summary>
public static partial class ConfigManager
{
    /// <summary>
    /// PathOf stops at the first entry of a row type, so a type should stand here once. A second
    /// path for the same type belongs in ConfigVariantSet.
    /// </summary>
    public static readonly ConfigTable[] ConfigSet =
    [
        new(typeof(BlockEntityCfg), "GameConfig/block_entity"),
        new(typeof(BlockShapeConfig), "GameConfig/block"),
        new(typeof(BlockRotateChainConfig), "GameConfig/block_rotate_chains"),
        new(typeof(BlockAhaPlus), "GameConfig/block_aha_plus"),
        new(typeof(NormalBlockConfig), "GameConfig/block_normal"),
        new(typeof(BlockTypeConfig), "GameConfig/block_type"),
        new(typeof(ScoreRulesConfig), "GameConfig/score_rules"),
        new(typeof(NewGuideConfig), "GameConfig/new_guide"),
        new(typeof(NewGuideWithRotateConfig), "GameConfig/new_guide_rotate"),
        new(typeof(PushRulesConfig), "GameConfig/push_rules"),
        new(typeof(TasksConfig), "GameConfig/task"),
        new(typeof(RewardCupConfig), "GameConfig/reward_cup"),
        new(typeof(TodayScoreConfig), "GameConfig/todayscore"),
        new(typeof(JigsawConfig), "GameConfig/jigsaw"),
        new(typeof(BoxItemConfig), "GameConfig/box_item"),
        new(typeof(PuzzleDifficultConfig), "GameConfig/puzzle_difficult_type"),
        new(typeof(PuzzleKeyConfig), "GameConfig/puzzle_key"),
        new(typeof(BlockStarRulesConfig), "GameConfig/block_star_rules"),
        new(typeof(HellMatchConfig), "GameConfig/hell_match"),
        new(typeof(HellBlockConfig), "GameConfig/block_cheat_hell"),
        new(typeof(BattleBlockConfig), "GameConfig/block_battle"),
        new(typeof(HellBlockTypeConfig), "GameConfig/block_type_cheat_hell"),
        new(typeof(HellScoreRulesConfig), "GameConfig/score_rules_cheat_hell"),
        new(typeof(BlockExtendConfig), "GameConfig/block_extend"),
        new(typeof(BlockTypeExtendConfig), "GameConfig/block_type_extend"),
        new(typeof(CheatHellBlockExtendConfig), "GameConfig/block_extend_cheat_hell"),
        new(typeof(CheatHellBlockTypeExtendConfig), "GameConfig/block_type_extend_cheat_hell"),
        new(typeof(ActivityBlockRuleConfig), "GameConfig/Zarelune/difficult_rules"),
        new(typeof(PuzzleConfig.PuzzleConfigData), "GameConfig/puzzle"),
        new(typeof(SessionFreeGiftConfigData), "GameConfig/session_free_gift", Single: true),
        new(typeof(AnrHighDevicesData), "GameConfig/anr_devices", Single: true),
        new(typeof(PuzzleCommonConfigData), "GameConfig/puzzle_common", Single: true),
        new(typeof(TaskRuleConfig), "GameConfig/task_rules", Single: true),
        new(typeof(ConstantsConfigData), "GameConfig/Constants_c", Single: true),
        new(typeof(PuzzleConfig.BoardData), "GameConfig/Puzzles", Single: true),
        new(typeof(GuideConfig), "GameConfig/Guides"),
        new(typeof(AdValueConfigData), "GameConfig/ad_value", Single: true),
        new(typeof(SloganStartGameConfigData), "GameConfig/slogan_startgame_config"),
        new(typeof(CustomBoardConfigData), "GameConfig/custom_board_config"),
        new(typeof(DummyScoresConfig), "GameConfig/dummy_scores"),
    ];

    /// <summary>
    /// Row type and variant together form the key, so one type may have several entries:
    /// ScoreRulesConfig has four, each under another variant.
    /// </summary>
    public static readonly ConfigTable[] ConfigVariantSet =
    [
        new(typeof(BlockConfig), "GameConfig/Zarelune/block", Variant: CgVariant.Activity),
        new(typeof(BlockExtendConfig), "GameConfig/Zarelune/block_extend", Variant: CgVariant.Activity),
        new(typeof(BlockTypeConfig), "GameConfig/Zarelune/block_type", Variant: CgVariant.Activity),
        new(typeof(BlockTypeConfig), "GameConfig/Zarelune/block_type_extend", Variant: CgVariant.Extend),
        new(typeof(ScoreRulesConfig), "GameConfig/Zarelune/score_rules", Variant: CgVariant.Activity),
        new(typeof(ScoreRulesConfig), "GameConfig/BlankMode/score_rules_blankMode", Variant: CgVariant.BlankModeEnable),
        new(typeof(ScoreRulesConfig), "GameConfig/BlankMode/score_rules", Variant: CgVariant.BlankModeNormal),
        new(typeof(ScoreRulesConfig), "GameConfig/score_rules_aha_plus", Variant: CgVariant.AhaPlus),
    ];

    /// <summary>
    /// Null for an unlisted type, which the constructor of Config turns into a table without rows.
    /// </summary>
    public static string? PathOf(Type row) => Array.Find(ConfigSet, table => table.Row == row)?.Path;

    /// <summary>
    /// An unlisted pair gives null and not the path of the base table, so the variant comes out
    /// empty. BlockTypeConfig with CgVariant.Extend gives GameConfig/Zarelune/block_type_extend.
    /// </summary>
    public static string? PathOf(Type row, string variant) =>
        Array.Find(ConfigVariantSet, table => table.Row == row && table.Variant == variant)?.Path;

    /// <summary>Finds the registry entry of the table at this path.</summary>
    public static ConfigTable? TableAt(string path)
    {
        // The base tables are searched first and the variants only if none matches; a path that
        // fits neither gives null.
        return Array.Find(ConfigSet, Matches) ?? Array.Find(ConfigVariantSet, Matches);
        // The added slash makes an entry match as a folder but not as a mere prefix.
        // GameConfig/Guides/guide_teaching finds the entry GameConfig/Guides, while
        // GameConfig/puzzle_key does not match GameConfig/puzzle. Case counts.
        bool Matches(ConfigTable table) =>
            path == table.Path || path.StartsWith(table.Path + "/", StringComparison.Ordinal);
    }

    /// <summary>Loads what every game needs at once. Other tables load when they are first asked for.</summary>
    public static void Initialize()
    {
        // A table that cannot be decoded throws InvalidDataException, which leaves this method at
        // once, so the steps after it do not run.
        ConstantsConfig.Create();
        SessionFreeGiftConfig.Create();
        // Reading Instance is what loads the table, so the value can be discarded.
        _ = Config<BlockEntityCfg>.Instance;
        _ = Config<BlockConfig>.Instance;
        _ = Config<BlockRotateChainConfig>.Instance;
        _ = Config<BlockTypeConfig>.Instance;
        // This loads the base rules only; a variant such as CgVariant.AhaPlus is read when the
        // indexer is first asked for it.
        _ = Config<ScoreRulesConfig>.Instance;
        _ = Config<RewardCupConfig>.Instance;
        _ = Config<TodayScoreConfig>.Instance;
        PuzzleCommonConfig.Create();
        PuzzleConfig.Create();
        // The values may come from the experiment's JSON instead of the table.
        AdValueConfig.Create();
        AnrHighDevices.Create();
        // This empties the list of boards and reads no table.
        CustomBoardConfig.Create();
        SloganStartGameConfig.Create();
    }

    /// <summary>Always empty: the running game does not read the JSON sources.</summary>
    public static string GetBinPathWithJsonPath(string jsonPath) => "";
}
