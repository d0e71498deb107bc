/*
 * Lets bots of two skills attempt every level of two event packs and prints the share of wins and
 * the median moves of a win. Play starts a headless game for the pack and has one LevelBot make
 * all attempts, level by level. Losses come back as null and are filtered out, so Describe can
 * read the share of wins from the array's length.
 */
using Game.BrickBoard.Rules;
using Game.Events;
using Game.Props.Rotate;
using Vorlet;

namespace Dev.Balance;

/// <summary>Tells how often simulated players win each level of the events.</summary>
static class LevelBalance
{
    const int Attempts = 100;

    /// <summary>Prints the tables that <c>content/events/levels.md</c> quotes.</summary>
    public static void Run()
    {
        foreach (var pack in (string[])["climb", "garden"])
        {
            PlayerSkill[] skills = [PlayerSkill.Casual, PlayerSkill.Good];
            // Each skill plays in its own game and data folder. AsOrdered keeps the columns in the
            // order of the heading.
            var columns = skills.AsParallel().AsOrdered().Select(skill => Play(pack, skill)).ToArray();
            Console.WriteLine(
                $"| {pack} | {string.Join(" | ", skills.Select(static skill => $"{skill.Name} wins | moves"))} |"
            );
            Console.WriteLine("|---|---|---|---|---|");
            // All columns list the same levels in the same order, so the first one supplies the
            // names and the index for the others.
            foreach (var (i, (level, _)) in columns[0].Index())
                Console.WriteLine(
                    $"| {level} | {string.Join(" | ", columns.Select(column => Describe(column[i].Wins)))} |"
                );
            Console.WriteLine();
        }
    }

    /// <summary>
    /// 40 wins give "40%" and the 21st smallest number of moves. Without a win, ElementAtOrDefault
    /// returns 0 instead of throwing.
    /// </summary>
    static string Describe(int[] wins) =>
        $"{100.0 * wins.Length / Attempts:0}% | {wins.Order().ElementAtOrDefault(wins.Length / 2)}";

    /// <summary>For each level, the number of moves that each of its wins took.</summary>
    static List<(string Level, int[] Wins)> Play(string pack, PlayerSkill skill)
    {
        using var data = new TempFolder();
        using var game = new HeadlessGame(
            new()
            {
                DataFolder = data.Path,
                Seed = 1,
                Event = pack,
            }
        );
        game.Start();
        var player = ActivityManager.Instance.GetCurrentPlayer()!;
        var bot = new LevelBot(skill, seed: 1);
        // The collection expression plays all attempts before the method returns. A lazy query
        // would run only after the game and its folder are disposed.
        return
        [
            .. from level in player.GetAllLevelConfigs()
            let map = player.LoadLevelMap(level)
            select (
                level.levelId,
                Enumerable.Range(0, Attempts).Select(_ => PlayOnce(level, map)).OfType<int>().ToArray()
            ),
        ];

        int? PlayOnce(ActivityLevelConfig level, LevelMapCfg map)
        {
            // Sets the count anew, so that items used in one attempt do not affect the next.
            RotateManager.Instance.SetItemCount(RotateManager.FREENUM);
            return bot.Play(level, map);
        }
    }
}
