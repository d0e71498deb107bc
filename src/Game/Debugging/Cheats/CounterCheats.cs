/*
 * Lets the console change the counters in the game statistics and in the first-day analytics. The
 * statistics are changed through Report, which takes an amount to add, while the first-day setters
 * get the number just as it was typed. Both objects are looked up again at each use through the
 * two properties at the top, so the class keeps no state of its own.
 */
using Game.Analytics.Actions;
using Game.Analytics.Counters;
using Game.Analytics.Growth;
using Game.Debugging.Commands;
using static Game.Debugging.Cheats.CheatArguments;

namespace Game.Debugging.Cheats;

/// <summary>Commands for the counters that analytics and unlocks go by.</summary>
static class CounterCheats
{
    static GameStatistics Statistics => GameStatistics.Instance;
    static ActionFirstDay FirstDay => Analyze.Get<ActionFirstDay>();

    [DebugConsoleCheatCommand("AddGameEndTimes", "增加游戏结束次数")]
    static void AddGameEndTimes(int count) => Statistics.Report(DataKind.GAME_TIMES_END, count);

    /// <summary>
    /// Report adds, so this hands over the difference to the all-time total: with 12 games ended,
    /// 20 reports 8 and 5 reports -7.
    /// </summary>
    [DebugConsoleCheatCommand("SetGameEndCount", "设置已完成局数")]
    static void SetGameEndCount(int value) =>
        AddGameEndTimes(value - Statistics.Query(GameStatistics.Group.ALL_TIME, DataKind.GAME_TIMES_END));

    [DebugConsoleCheatCommand("ShowStatics", "显示统计数据")]
    static void ShowStatics() { }

    /// <summary>
    /// The name must match a member of DataKind exactly, case included; otherwise Named throws and
    /// nothing is reported.
    /// </summary>
    [DebugConsoleCheatCommand("AddStatics", "添加统计数据")]
    static void AddStatics(string name, int count) => Statistics.Report(Named<DataKind>(name), count);

    [DebugConsoleCheatCommand("SetTotalCrush", "设置总计消除次数")]
    static void SetTotalCrush(int num) => FirstDay.SetTotalCrush(num);

    [DebugConsoleCheatCommand("SetTotalRound", "设置总计回合次数")]
    static void SetTotalRound(int num) => FirstDay.SetTotalRound(num);

    [DebugConsoleCheatCommand("SetTotalCombo", "设置总计Combo次数")]
    static void SetTotalCombo(int num) => FirstDay.SetTotalCombo(num);

    [DebugConsoleCheatCommand("SetTotalCombo3", "设置总计Combo3次数")]
    static void SetTotalCombo3(int num) => FirstDay.SetTotalCombo3(num);

    [DebugConsoleCheatCommand("SetTraditionalTotalCombo", "设置经典总计Combo次数")]
    static void SetTraditionalTotalCombo(int num) => FirstDay.SetTraditionalTotalCombo(num);

    [DebugConsoleCheatCommand("SetTraditionalTotalClear", "设置经典总计消除次数")]
    static void SetTraditionalTotalClear(int num) => FirstDay.SetTraditionalTotalClear(num);

    /// <summary>
    /// Takes the number of combos; the rows and columns that they cleared have a command of their
    /// own below.
    /// </summary>
    [DebugConsoleCheatCommand("SetFirstGameCombo", "设置首局Combo数")]
    static void SetFirstGameCombo(int num) => FirstDay.SetFirstGameCombo(num);

    [DebugConsoleCheatCommand("SetThirdGameCombo", "设置第三局Combo数")]
    static void SetThirdGameCombo(int num) => FirstDay.SetThirdGameCombo(num);

    [DebugConsoleCheatCommand("SetFirstGameComboRow", "设置首局Combo消除行列数")]
    static void SetFirstGameComboRow(int num) => FirstDay.SetFirstGameComboRow(num);

    [DebugConsoleCheatCommand("SetThirdGameComboRow", "设置第三局Combo消除行列数")]
    static void SetThirdGameComboRow(int num) => FirstDay.SetThirdGameComboRow(num);
}
