namespace Game.Foundation.Config;

/// <summary>Looks whether loaded tables fit each other, and logs what does not.</summary>
public static partial class ConfigManager
{
    public static void CheckPuzzleConfig()
    {
        foreach (var puzzle in PuzzleConfig.GetDataSet().Values)
            try
            {
                puzzle.Check();
            }
            catch (Exception e)
            {
                D.Error($"Puzzle Config Error:{puzzle.id}\n{e}");
            }
    }

    public static void CheckPuzzleData()
    {
        var common = PuzzleCommonConfig.Instance;
        var right = new[]
        {
            common.challenge_trigger,
            common.challenge_trigger_new,
            common.challenge_trigger2,
            common.challenge_trigger2_new,
        }.All(list => list.Count == common.challeng_limit);
        if (!right)
            D.Error("PuzzleCommonConfig is Wrong");
        foreach (var row in Config<PuzzleDifficultConfig>.Instance.GetDataList())
        {
            if (
                row.item_1.Length <= Config<BoxItemConfig>.Instance.GetDataList().Count
                && row.daily_percent.Length == common.challeng_limit
            )
                continue;
            D.Error("Puzzle Difficult Config Error:{0}", row.id);
            right = false;
        }
        if (!right)
            D.Error("Puzzle's Config is wrong!!!");
    }

    public static void CheckHellData()
    {
        if (Config<HellMatchConfig>.Instance.GetDataList().Exists(row => row.matchs.Length != row.weights.Length))
            D.Error("Hell Match's Config is wrong!!!");
    }
}
