/*
 * Gives access to the guide steps through a table of its own, whose file depends on whether the
 * holder is forbidden.
 */
namespace Game.Foundation.Config.Tables;

public sealed partial class GuideConfig
{
    /// <summary>
    /// ConfigManager lists only the folder of the guides, so the path comes from GetPath. It is
    /// chosen when the table is made.
    /// </summary>
    static readonly PerRun<Config<GuideConfig>> table = new(() => new(GetPath()));

    /// <summary>The cells of <see cref="block_reward"/>, once the tutorials have parsed them.</summary>
    [NonPack]
    public Dictionary<IntVector2, int>? block_reward_dict;

    public static List<GuideConfig> List => table.Value.GetDataList();
    public static Dictionary<int, GuideConfig> Dict => table.Value.GetDataSet();

    public static List<GuideConfig> GetDataList() => List;

    public static GuideConfig? GetData(int id) => table.Value.GetData(id);

    public static string GetPath() =>
        FoundationHost.Current.IsHolderForbidden
            ? "GameConfig/Guides/guide_teaching_without_holder"
            : "GameConfig/Guides/guide_teaching";
}
