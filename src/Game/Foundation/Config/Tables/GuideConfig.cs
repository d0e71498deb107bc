using Game.Analytics.Experiments;
using Game.Props.Markers;

namespace Game.Foundation.Config.Tables;

public sealed partial class GuideConfig
{
    static readonly PerRun<Config<GuideConfig>> table = new(() => new(GetPath()));

    /// <summary>The cells of <see cref="block_reward"/>, once <see cref="Prepare"/> has read them.</summary>
    [NonPack]
    public Dictionary<IntVector2, int>? block_reward_dict;

    public static List<GuideConfig> List => table.Value.GetDataList();
    public static Dictionary<int, GuideConfig> Dict => table.Value.GetDataSet();

    public static List<GuideConfig> GetDataList() => List;

    public static GuideConfig? GetData(int id) => table.Value.GetData(id);

    public static string GetPath() =>
        GameABTest.IsForbidHolder()
            ? "GameConfig/Guides/guide_teaching_without_holder"
            : "GameConfig/Guides/guide_teaching";

    public void Prepare() =>
        block_reward_dict = string.IsNullOrEmpty(block_reward)
            ? null
            : BlockSerializedData.DeSerializeGrid(block_reward);

    /// <summary>The parts of open screens that the step points at; nothing for a screen that is closed.</summary>
    public Node?[] GetHighlights() =>
        [
            .. high_targets
                .Split(';')
                .Select(target => target.Split(','))
                .Select(part =>
                    UIManager.Instance.GetTransformInActiveUI(
                        Enum.Parse<UIType>(part[0]),
                        Enum.Parse<UIExposeTransType>(part[1])
                    )
                ),
        ];

    public void Check()
    {
        if (guide_type == (int)EGuideType.HighLight)
            GetHighlights();
    }
}
