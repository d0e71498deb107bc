/*
 * Forwards three console commands to the debug methods of TotalScoreManager. The console finds
 * these private methods by their attribute, splits the typed line at spaces and converts each
 * word, so a date must be a single word.
 */
using Game.Debugging.Commands;
using Game.Progression.Statistics;

namespace Game.Debugging.Cheats;

/// <summary>Commands for the score statistics. Dates are written year.month.day.</summary>
static class TotalScoreCheats
{
    [DebugConsoleCheatCommand("ResetTotalScoreBubble", "重置累计提示气泡")]
    static void ResetTotalScoreBubble() => TotalScoreManager.Instance.DebugResetTotalScoreBubble();

    [DebugConsoleCheatCommand("AddScoreForStatistics", "累计系统加分")]
    static void AddScoreForStatistics(string date, int score) => TotalScoreManager.Instance.DebugSetScore(date, score);

    [DebugConsoleCheatCommand("SetFirstDayForStatistics", "设置累计系统首日")]
    static void SetFirstDayForStatistics(string date) => TotalScoreManager.Instance.DebugSetFirstDay(date);
}
