/*
 * Measures the classic games of the first day and sends growth events when the third does well
 * against the first. OnGameEnd advances the game number that the other handlers read, so it has to
 * run before a game's rounds, lines and scores are reported. Game one stores its rounds, combos
 * and best score in Prefs, and game three compares its own with them. A few events depend on the
 * day's totals instead.
 */
using Game.Board;
using Game.Foundation;
using static Game.Analytics.AnalyticsPlatform;

namespace Game.Analytics;

/// <summary>On the first day, whether the third classic game goes better than the first.</summary>
public sealed class ActionFirstDay : Analyze
{
    const AnalyticsPlatform Most = Facebook | Firebase | Harvolt;
    /// <summary>
    /// Progress is saved under these exact spellings, so changing a key loses what a player has
    /// stored.
    /// </summary>
    const string Games = "GAME_SEQUENCE";
const string FirstRounds = "FIRST_GAME_ROUND";
const string FirstScore = "FIRST_GMAE_SCORE";

    static Prefs Prefs => App.Current.Prefs;
    static bool IsFirstDay => Env.LifeDayCount == 1 && GameMode.Instance.CurGameMode == EGameMode.Tradition;
    /// <summary>The number of today's game; 0 when it does not count.</summary>
    static int Game => IsFirstDay ? Prefs.GetInt(Games) : 0;
    static int Today(DataKind kind) => GameStatistics.Instance.Query(GameStatistics.Group.DAY, kind);

    /// <summary>The board has been set up for a new game.</summary>
    public void OnGameEnd(int score)
    {
        if (IsFirstDay) Add(Games, 1);
    }

    public void OnRoundStart()
    {
        var game = Game;
        if (game == 0) return;
        if (Today(DataKind.ROUND_COUNT) == 72) SendGrowth("grt_30r_round_71", All);
        // The default of -1 makes the first round start store 0 and the second store 1.
        if (game == 1) Prefs.SetInt(FirstRounds, Prefs.GetInt(FirstRounds, -1) + 1);
        if (game != 3) return;
        var first = Prefs.GetInt(FirstRounds, -1);
var rounds = Add("THIRD_GAME_ROUND", 1);
        SendOnce("FLAG_GRT_ROUND_3112", "grt_30r_round_3_1_1_2", All, first * 1.2f <= rounds);
        // With 20 stored for the first game, this is sent when the third game's count reaches 30.
        SendOnce("FLAG_GRT_ROUND_3115", "grt_30r_round_3_1_1_5", All, first * 1.5f <= rounds);
    }

    public void OnCrush(int lines)
    {
        var game = Game;
        if (game == 0 || lines <= 0) return;
        var combo = lines >= 3;
        if (combo && Today(DataKind.COMBO_COUNT) == 4) SendGrowth("grt_30r_combo_4", All);
        if (Today(DataKind.CLEAR) == 53) SendGrowth("grt_30r_crush_51", All);
        if (Today(DataKind.CLEAR) == 103) SendGrowth("grt_30r_crush_101", All);
        if (!combo || game is not (1 or 3)) return;

        var name = game == 1 ? "FIRST" : "THIRD";
        var combos = Add(name + "_GAME_COMBO", 1);
var crushed = Add(name + "_GAME_COMBO_CRUSH", lines);
        if (game == 1) return;
        // Only a combo in game three gets this far, and it has already been added. If game one had
        // no combo, both stored numbers are 0 and the first combo here meets all four conditions.
        // With 5 combos in game one, the third reaches the half mark and sends combo_3_1_0_5,
        // while combo_3_1_1 needs a sixth.
        var firstCombos = Prefs.GetInt("FIRST_GAME_COMBO");
var firstCrushed = Prefs.GetInt("FIRST_GAME_COMBO_CRUSH");
        SendOnce("FLAG_GRT_COMBO_3105", "grt_30r_combo_3_1_0_5", All, firstCombos * .5f <= combos);
        SendOnce("FLAG_GRT_COMBO_ROW_3105", "grt_30r_combo_rows_3_1_0_5", All, firstCrushed * .5f <= crushed);
        SendOnce("FLAG_GRT_COMBO_311", "grt_30r_combo_3_1_1", Most, firstCombos < combos);
        SendOnce("FLAG_GRT_COMBO_ROW_311", "grt_30r_combo_rows_3_1_1", Most, firstCrushed < crushed);
    }

    public void OnScoreChange(int score)
    {
        var game = Game;
        var first = Prefs.GetInt(FirstScore);
        if (game == 1 && score > first) Prefs.SetInt(FirstScore, score);
        if (game != 3) return;
        SendOnce("FLAG_GRT_SCORE_311", "grt_30r_score_3_1_1", Most, first < score);
        // A first score of 101 gives 121.2, rounded to 121, so 121 points are enough here, while
        // the event above needs only 102.
        SendOnce("FLAG_GRT_SCORE_3112", "grt_30r_score_3_1_1_2", All, MathF.Round(first * 1.2f) <= score);
    }

    static int Add(string key, int more)
    {
        Prefs.SetInt(key, Prefs.GetInt(key) + more);
        return Prefs.GetInt(key);
    }

    static void SendOnce(string flag, string name, AnalyticsPlatform to, bool reached)
    {
        // The flag is stored before sending and is not cleared in this class, so later calls that
        // meet the condition again send nothing.
        if (!reached || Prefs.GetInt(flag) != 0) return;
        Prefs.SetInt(flag, 1);
        SendGrowth(name, to);
    }
}
