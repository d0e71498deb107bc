/*
 * Counts time, score or rounds in a classic game and asks the ad manager for an interstitial when
 * the chosen rule is met. Init picks the rule, and SetCDType stores it with its limits in the
 * shared Data; until then the type is None and nothing is due. OnGameRoundEnd runs the current
 * rule's counter, while OnTrophyUpdate serves the Trophy rule, which counts nothing.
 */
using Game.Analytics.Experiments;
using static Game.Ads.GameAdsDefine;
using static Game.Ads.Interstitials.RoundEndAdDefine;

namespace Game.Ads.Interstitials;

/// <summary>Shows interstitials in the middle of a classic game, by the rule that an experiment chooses.</summary>
public static class RoundEndAdHandler
{
    static readonly PerRun<RoundEndAdData> data = new(static () => new());

    static RoundEndAdData Data => data.Value;
    static int Now => (int)TimeUtils.GetUnixTimeMap();

    public static void Init()
    {
        var type = GameABTest.GetClassicInterType() switch
        {
            1 => EControlType.RoundCountInd,
            2 => EControlType.Trophy,
            _ => EControlType.None,
        };
        // Trophy and None match no case in SetCDType, so the two numbers matter only to
        // RoundCountInd.
        SetCDType(type, value: 20, value2: 100);
    }

    public static RoundEndAdData GetData() => Data;

    /// <param name="value">The seconds, points or rounds between two ads.</param>
    /// <param name="value2">The fill limit of the rules that count rounds.</param>
    public static void SetCDType(EControlType type, int value, int value2)
    {
        Data.ControlType = type;
        switch (type)
        {
            case EControlType.Time:
                Data.TimeCountDownValue = value;
                Data.LastShowTime = Now;
                break;
            case EControlType.Score:
                Data.ScoreCountDownValue = value;
                Data.LastShowScore = 0;
                break;
            case EControlType.RoundCount or EControlType.RoundCountInd:
                Data.RoundCountCd = Data.RoundCountDownValue = value;
                Data.FillCountLimit = value2;
                break;
        }
    }

    /// <summary>
    /// Changes only the current wait; the next reset goes back to RoundCountDownValue.
    /// </summary>
    public static void SetRoundEndCd(int count) => Data.RoundCountCd = count;

    public static void OnGameStart() => Data.RoundCountCd = Data.RoundCountDownValue;

    /// <param name="hasRewardShow">Whether the move brought an offer of a video. The ad is then skipped.</param>
    public static void OnGameRoundEnd(int curScore, bool hasRewardShow, int fillCount)
    {
        // The counter runs even when hasRewardShow is set, so a due ad that is skipped still
        // starts a new wait.
        var due = Data.ControlType switch
        {
            EControlType.Time => CountTime(),
            EControlType.Score => CountScore(curScore),
            EControlType.RoundCount or EControlType.RoundCountInd => CountRound(fillCount),
            _ => false,
        };
        if (due && !hasRewardShow)
            Show(Position.RoundEndInter);
    }

    public static void OnTrophyUpdate()
    {
        if (Data.ControlType == EControlType.Trophy)
            Show(Position.TrophyGetInter);
    }

    static bool CountTime()
    {
        var due = Now - Data.LastShowTime >= Data.TimeCountDownValue;
        if (due)
            Data.LastShowTime = Now;
        return due;
    }

    static bool CountScore(int score)
    {
        // With a value of 500 and a last score of 1200, an ad is due at 1700. A new game at 40 is
        // not due, but the mark drops to 40 and the next ad comes at 540.
        var due = score - Data.LastShowScore >= Data.ScoreCountDownValue;
        var isNewGame = score < Data.LastShowScore;
        if (due || isNewGame)
            Data.LastShowScore = score;
        return due;
    }

    static bool CountRound(int fillCount)
    {
        if (--Data.RoundCountCd > 0)
            return false;
        var due = fillCount <= Data.FillCountLimit;
        // On a board that is too full, RoundCount leaves the counter at zero or below, so each
        // later round tries again. RoundCountInd restarts the full wait.
        if (due || Data.ControlType == EControlType.RoundCountInd)
            Data.RoundCountCd = Data.RoundCountDownValue;
        return due;
    }

    static void Show(string position) => GameAdManager.Instance.ShowRoundEndInter(position, isShowed: null);
}
