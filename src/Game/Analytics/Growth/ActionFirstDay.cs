/*
 * Follows the classic games of the install's first day and sends growth events when daily counts
 * or comparisons between games reach set marks. OnGameEnd advances the game number, and the round,
 * crush and score handlers use it to decide whether to record the first game or measure the third
 * against it. Progress and sent flags are kept in Prefs, while daily totals come from
 * GameStatistics. The setters at the end overwrite those numbers directly.
 */
using Game.Analytics.Actions;
using Game.Analytics.Counters;
using Game.Modes;
using static Game.Analytics.AnalyticsPlatform;
using static Game.Analytics.Growth.Milestones;

namespace Game.Analytics.Growth;

/// <summary>Sends first-day growth events, most of which compare the third classic game with the first.</summary>
public sealed class ActionFirstDay : Analyze
{
    const string GameNumberKey = "GAME_SEQUENCE";
    const string FirstGameRoundsKey = "FIRST_GAME_ROUND";
    const string FirstGameScoreKey = "FIRST_GMAE_SCORE";

    static Prefs Prefs => App.Current.Prefs;
    /// <summary>
    /// Checked at each call, so a game continued on the second day or played in another mode no
    /// longer counts.
    /// </summary>
    static bool IsFirstDay => Env.LifeDayCount == 1 && GameMode.Instance.CurGameMode == EGameMode.Tradition;

    /// <summary>The number of the current game, or 0 unless it is a classic game on the first day.</summary>
    static int GameNumber => IsFirstDay ? Prefs.GetInt(GameNumberKey) : 0;

    static int CountToday(DataKind kind) => GameStatistics.Instance.Query(GameStatistics.Group.DAY, kind);

    /// <summary>Despite its name, this is called when the board has been set up for a new game.</summary>
    public void OnGameEnd(int score)
    {
        // Must run before the first round of a game, since the other handlers would otherwise
        // credit that round to the previous game number.
        if (IsFirstDay)
            Increment(GameNumberKey, 1);
    }

    public void OnRoundStart()
    {
        var game = GameNumber;
        if (game == 0)
            return;
        // No flag is saved for this event. Equality with the day's count limits it, as it does for
        // the combo and crush counts in OnCrush.
        if (CountToday(DataKind.ROUND_COUNT) == 72)
            SendGrowth("grt_30r_round_71", All);
        // The default of -1 makes the first round start store 0, so the tenth start stores 9.
        if (game == 1)
            Prefs.SetInt(FirstGameRoundsKey, Prefs.GetInt(FirstGameRoundsKey, -1) + 1);
        if (game != 3)
            return;
        var first = Prefs.GetInt(FirstGameRoundsKey, -1);
        var rounds = Increment("THIRD_GAME_ROUND", 1);
        // Tested at each round start of the third game until the flag is set. If 20 is stored for
        // the first game, the 1.5 event goes out when the third reaches 30.
        SendOnce("FLAG_GRT_ROUND_3112", "grt_30r_round_3_1_1_2", All, first * 1.2f <= rounds);
        SendOnce("FLAG_GRT_ROUND_3115", "grt_30r_round_3_1_1_5", All, first * 1.5f <= rounds);
    }

    public void OnCrush(int lines)
    {
        var game = GameNumber;
        if (game == 0 || lines <= 0)
            return;
        // Three or more lines cleared at once count as a combo here.
        var combo = lines >= 3;
        if (combo && CountToday(DataKind.COMBO_COUNT) == 4)
            SendGrowth("grt_30r_combo_4", All);
        if (CountToday(DataKind.CLEAR) == 53)
            SendGrowth("grt_30r_crush_51", All);
        if (CountToday(DataKind.CLEAR) == 103)
            SendGrowth("grt_30r_crush_101", All);
        // The second game is left out: only the first sets the reference and only the third is
        // compared with it.
        if (!combo || game is not (1 or 3))
            return;

        var name = game == 1 ? "FIRST" : "THIRD";
        // Both counters are raised before the comparison, so the current combo is included.
        var combos = Increment(name + "_GAME_COMBO", 1);
        var crushed = Increment(name + "_GAME_COMBO_CRUSH", lines);
        if (game == 1)
            return;
        var firstCombos = Prefs.GetInt("FIRST_GAME_COMBO");
        var firstCrushed = Prefs.GetInt("FIRST_GAME_COMBO_CRUSH");
        // With 4 combos and 10 lines in the first game, the two half marks are met at 2 combos and
        // 5 lines, and the two others at 5 combos and 11 lines. If the first game had no combo,
        // the third game's first combo meets all four.
        SendOnce("FLAG_GRT_COMBO_3105", "grt_30r_combo_3_1_0_5", All, firstCombos * .5f <= combos);
        SendOnce("FLAG_GRT_COMBO_ROW_3105", "grt_30r_combo_rows_3_1_0_5", All, firstCrushed * .5f <= crushed);
        SendOnce("FLAG_GRT_COMBO_311", "grt_30r_combo_3_1_1", AllButAppsFlyer, firstCombos < combos);
        SendOnce("FLAG_GRT_COMBO_ROW_311", "grt_30r_combo_rows_3_1_1", AllButAppsFlyer, firstCrushed < crushed);
    }

    public void OnScoreChange(int score)
    {
        var game = GameNumber;
        var first = Prefs.GetInt(FirstGameScoreKey);
        // Keeps the highest score seen in the first game, so a lower score reported later does not
        // reduce the reference.
        if (game == 1 && score > first)
            Prefs.SetInt(FirstGameScoreKey, score);
        if (game != 3)
            return;
        SendOnce("FLAG_GRT_SCORE_311", "grt_30r_score_3_1_1", AllButAppsFlyer, first < score);
        // The target is rounded to a whole score: a first score of 101 gives 121.2, so 121 is
        // enough. The event above needs a strictly higher score.
        SendOnce("FLAG_GRT_SCORE_3112", "grt_30r_score_3_1_1_2", All, MathF.Round(first * 1.2f) <= score);
    }

    /// <summary>
    /// Takes the total wanted, not an amount to add: with 50 stored, a num of 53 is reported as 3.
    /// </summary>
    public void SetTotalCrush(int num) => SetCounter(GameStatistics.Group.DAY, DataKind.CLEAR, num);

    public void SetTotalRound(int num) => SetCounter(GameStatistics.Group.DAY, DataKind.ROUND_COUNT, num);

    public void SetTotalCombo(int num) => SetCounter(GameStatistics.Group.DAY, DataKind.COMBO_COUNT, num);

    public void SetTotalCombo3(int num) => SetCounter(GameStatistics.Group.ALL_TIME, DataKind.COMBO_COUNT_X3, num);

    public void SetTraditionalTotalCombo(int num) =>
        SetCounter(GameStatistics.Group.ALL_TIME, DataKind.COMBO_TRADITIONAL, num);

    public void SetTraditionalTotalClear(int num) =>
        SetCounter(GameStatistics.Group.ALL_TIME, DataKind.CLEAR_COUNT_TRANDITIONAL, num);

    /// <summary>
    /// Written straight to Prefs, so the next comparison in the third game uses it. Flags already
    /// set stay set, and their events are not sent again.
    /// </summary>
    public void SetFirstGameRound(int num) => Prefs.SetInt(FirstGameRoundsKey, num);

    public void SetThirdGameRound(int num) => Prefs.SetInt("THIRD_GAME_ROUND", num);

    public void SetFirstGameCombo(int num) => Prefs.SetInt("FIRST_GAME_COMBO", num);

    public void SetThirdGameCombo(int num) => Prefs.SetInt("THIRD_GAME_COMBO", num);

    public void SetFirstGameComboRow(int num) => Prefs.SetInt("FIRST_GAME_COMBO_CRUSH", num);

    public void SetThirdGameComboRow(int num) => Prefs.SetInt("THIRD_GAME_COMBO_CRUSH", num);

    // The difference goes in as a report, so that the milestones see the new value.
    static void SetCounter(GameStatistics.Group group, DataKind kind, int num) =>
        GameStatistics.Instance.Report(kind, num - GameStatistics.Instance.Query(group, kind));

    /// <summary>
    /// Returns the total after the addition, which lets callers compare it at once.
    /// </summary>
    static int Increment(string key, int amount)
    {
        Prefs.SetInt(key, Prefs.GetInt(key) + amount);
        return Prefs.GetInt(key);
    }

    static void SendOnce(string flag, string name, AnalyticsPlatform to, bool reached)
    {
        if (!reached || Prefs.GetInt(flag) != 0)
            return;
        // Stored before sending, so an exception while sending cannot make the event go out a
        // second time.
        Prefs.SetInt(flag, 1);
        SendGrowth(name, to);
    }
}
