using Game.Props.Markers;

namespace Game.Tutorials;

/// <summary>The parts of the guide table that need to know screens and reward markers.</summary>
public static class GuideConfigExtensions
{
    extension(GuideConfig step)
    {
        /// <summary>Parses the step's reward markers into <see cref="GuideConfig.block_reward_dict"/>.</summary>
        public void Prepare() =>
            step.block_reward_dict = string.IsNullOrEmpty(step.block_reward)
                ? null
                : BlockSerializedData.DeSerializeGrid(step.block_reward);

        /// <summary>The nodes that the step highlights, with null for each one whose screen is closed.</summary>
        public Node?[] GetHighlights() => Array.ConvertAll(step.high_targets.Split(';'), FindHighlight);

        /// <summary>Throws when the step names a screen, or a part of one, that does not exist.</summary>
        public void Check()
        {
            if (step.guide_type == (int)EGuideType.HighLight)
                step.GetHighlights();
        }
    }

    extension(ConfigManager)
    {
        public static void InitForGuideConfig() => GuideConfig.List.ForEach(static step => step.Prepare());

        /// <summary>Runs every check of the loaded tables, the guide table's first.</summary>
        public static void CheckData()
        {
            ConfigManager.CheckGuideConfig();
            ConfigManager.CheckPuzzleConfig();
            ConfigManager.CheckPuzzleData();
            ConfigManager.CheckHellData();
        }

        public static void CheckGuideConfig()
        {
            foreach (var step in GuideConfig.List)
                try
                {
                    step.Check();
                }
                catch (Exception e)
                {
                    D.Error($"Guide Config Error:{step.id}\n{e.Message}");
                    throw;
                }
        }
    }

    static Node? FindHighlight(string target)
    {
        var names = target.Split(',');
        var screen = Enum.Parse<UIType>(names[0]);
        return UIManager.Instance.GetTransformInActiveUI(screen, Enum.Parse<UIExposeTransType>(names[1]));
    }
}
