/*
 * Compares tables whose lengths must agree and reports a mismatch through D.Error, so a failed
 * comparison does not stop the caller. The checks share no state and read the tables through their
 * usual instances.
 */
namespace Game.Foundation.Config;

/// <summary>These checks log inconsistencies between loaded tables.</summary>
public static partial class ConfigManager
{
    public static void CheckPuzzleConfig()
    {
        foreach (var puzzle in PuzzleConfig.GetDataSet().Values)
            try
            {
                // Catching inside the loop lets the remaining puzzles be checked after one fails.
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
        // Each of the four trigger lists needs exactly challeng_limit entries.
        var valid = new[]
        {
            common.challenge_trigger,
            common.challenge_trigger_new,
            common.challenge_trigger2,
            common.challenge_trigger2_new,
        }.All(list => list.Count == common.challeng_limit);
        if (!valid)
            D.Error("PuzzleCommonConfig is Wrong");
        foreach (var row in Config<PuzzleDifficultConfig>.Instance.GetDataList())
        {
            var chestKinds = Config<BoxItemConfig>.Instance.GetDataList().Count;
            // With 5 box items and a limit of 3, a row passes with up to 5 entries in item_1 and
            // exactly 3 in daily_percent.
            if (row.item_1.Length <= chestKinds && row.daily_percent.Length == common.challeng_limit)
                continue;
            D.Error("Puzzle Difficult Config Error:{0}", row.id);
            valid = false;
        }
        // The flag also carries a failure of the trigger lists, so either kind ends in this
        // summary.
        if (!valid)
            D.Error("Puzzle's Config is wrong!!!");
    }

    public static void CheckHellData()
    {
        if (Config<HellMatchConfig>.Instance.GetDataList().Exists(row => row.matchs.Length != row.weights.Length))
            D.Error("Hell Match's Config is wrong!!!");
    }
}
