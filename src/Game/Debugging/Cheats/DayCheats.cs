/*
 * Changes the day counts that the game goes by. The living day and the play day count belong to
 * Env, the third to the global analytics, and no command here calls another.
 */
using Game.Analytics.Actions;
using Game.Analytics.Growth;
using Game.Debugging.Commands;

namespace Game.Debugging.Cheats;

/// <summary>Commands that make the install older or younger.</summary>
static class DayCheats
{
    [DebugConsoleCheatCommand("ModifyLivingDay", "修改活跃天数")]
    static void ModifyLivingDay(int day) => Env.ModifyLivingDay(day);

    [DebugConsoleCheatCommand("ChangePlayDayCount", "修改PlayDayCount")]
    static void ChangePlayDayCount(int val) => Env.PlayDayCount = val;

    [DebugConsoleCheatCommand("ModifyAnalyzeDay", "修改GlobalAnalyze中的_daysSinceFirstLaunch")]
    static void ModifyAnalyzeDay(int day) => Analyze.Get<GlobalAnalyze>().DebugChangeDay(day);
}
