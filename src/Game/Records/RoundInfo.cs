/*
 * Collects the score of the round in play and reports the round when it ends. Callers share one
 * object through Instance: StartRound clears it, AddScore sums into it, and EndRound fills in the
 * outcome and the time, hands the object to analytics and PlayerLifeCycle, then clears it. The
 * time itself is counted in the session passed to EndRound, not here.
 */
using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Modes;
using Game.Online.Ranks;
using Game.Tutorials;
using static Game.Board.Generation.BlockGenerateDefine;

namespace Game.Records;

/// <summary>The current round, which lasts from one piece set to the next. It is not saved.</summary>
public sealed class RoundInfo
{
    public const string COMMON_ROUND = "common";
    public const string AHA_ROUND = "aha";
    public const string HAPPY_ROUND = "happy";
    public const string BLANK_ROUND = "blank_mode";
    public const string BLANK_AHA = "aha_blank_mode";
    public const string DIE_ROUND = "die_mode";
    public const string REVIVE_ROUND = "revive_mode";
    public const string AHA_1_1_ROUND = "aha_plus1_1";
    public const string AHA_1_2_ROUND = "aha_plus1_2";

    static readonly PerRun<RoundInfo> instance = new(static () => new());

    public static RoundInfo Instance => instance.Value;

    public static void LoadRound() => _ = Instance;

    /// <summary>The round's length in seconds, set only while its end is reported.</summary>
    public float RountTime;
    public int Score;

    /// <summary>Whether the game ended with this round.</summary>
    public bool IsFail;

    /// <summary>The analytics name of a generation type.</summary>
    public static string RoundTypeOf(int genType) =>
        genType switch
        {
            LAST_GEN_TYPE_HAPPY => HAPPY_ROUND,
            LAST_GEN_TYPE_AHA => AHA_ROUND,
            LAST_GEN_TYPE_RETIVAL => REVIVE_ROUND,
            LAST_GEN_TYPE_BLANK => BLANK_ROUND,
            LAST_GEN_TYPE_DIE => DIE_ROUND,
            LAST_GEN_TYPE_BLANK_AHA => BLANK_AHA,
            LAST_GEN_TYPE_AHA_PLUS_1_1 => AHA_1_1_ROUND,
            LAST_GEN_TYPE_AHA_PLUS_1_2 => AHA_1_2_ROUND,
            _ => COMMON_ROUND,
        };

    public void StartRound(int idx)
    {
        Score = 0;
        RountTime = 0;
    }

    public void AddScore(int added) => Score += added;

    public void EndRound(bool nextRound, bool breakRecord, EGameMode curGameMode, BaseGameSessionInfo gameSessionInfo)
    {
        // In the tutorial nothing is reported or cleared here, so Score stands until the next
        // StartRound and the session keeps its roundTime.
        if (GameTutorial.IsPlayingTutorial)
            return;
        if (curGameMode == EGameMode.Tradition && GameABTest.IsRoundEndEvent())
            RoundStepInfo.OnRoundEnd();
        // Must be set before the reports below, which receive this object. It keeps its value
        // until the next EndRound, as StartRound leaves it alone.
        IsFail = !nextRound;
        RountTime = gameSessionInfo.roundTime;
        if (breakRecord && RankManager.Exists)
            RankManager.Instance.UpdateBestScoreRandom();

        var statistics = GameStatistics.Instance;
        var genType = gameSessionInfo.lastGenType;
        // LAST_GEN_TYPE_BLANK_AHA is not counted here, although its round name also contains
        // "aha".
        if (genType is LAST_GEN_TYPE_AHA or LAST_GEN_TYPE_AHA_PLUS_1_1 or LAST_GEN_TYPE_AHA_PLUS_1_2)
            statistics.Report(DataKind.AHAMODE_TIMES, 1);
        AnalyticsGame.SendRoundEnd(this, gameSessionInfo.RoundType);
        // The two thresholds add up: 45 seconds reports both kinds, 20 to just under 40 only the
        // first.
        if (RountTime >= 20)
            statistics.Report(DataKind.DEEP_THINK_ROUND_20, 1);
        if (RountTime >= 40)
            statistics.Report(DataKind.DEEP_THINK_ROUND_40, 1);
        PlayerLifeCycle.RoundEnd(this);
        // Clearing comes last because the calls above read these values.
        RountTime = 0;
        Score = 0;
        gameSessionInfo.roundTime = 0;
    }
}
