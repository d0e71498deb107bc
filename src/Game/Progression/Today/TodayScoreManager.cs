using System.Globalization;
using Game.Records;
using Game.Shell.Assets;
using Game.Tutorials;
using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Progression.Today;

/// <summary>
/// Counts the points of a day. On their way up they open gifts and raise the trophy of the day, a cup a step.
/// A day ends only when a game begins or the program starts, never in the middle of a game.
/// </summary>
public sealed partial class TodayScoreManager : Manager<TodayScoreManager>
{
    const string SeenPrefix = "newTrophy_";

    readonly List<int> newGifts = [];
    readonly Sprite?[] trophies = new Sprite?[6];
    int oldScore;

    static TodayScoreData Data => GameInfo.Instance.todayScoreData;
    static List<RewardCupConfig> Cups => Config<RewardCupConfig>.Instance.GetDataList();

    /// <summary>At least one gift was opened; the day's trophy has grown.</summary>
    public event Action? OnGetGift;
    public event Action? OnTrophyUpdate;

    protected override void OnWake()
    {
        LoadDailyTrophyRecord();
        UpdateDate();
    }

    public void UpdateDate()
    {
        var now = App.Clock.Now;
        if (!DateHelper.IsInSameDay(GetGameToday(), now))
        {
            Data.todayScore = 0;
            Data.todayOpenedGifts.Clear();
            IsCalendarTrophy = false;
            UpdateDailyTrophyRecord(now.Year, now.Month, now.Day, 0);
        }
        Data.todayTime = now.TimestampMs();
    }

    public void OnScoreAddedListener(int addedScore)
    {
        if (!GameTutorial.IsPlayingTutorial)
            AddScore(addedScore);
        UpdateGifts();
    }

    public void AddScore(int addedScore)
    {
        oldScore = Data.todayScore;
        if (addedScore <= 0)
            return;
        Data.todayScore += addedScore;
        GameInfo.Instance.SetDirty();
    }

    public void UpdateTrophy(out bool isChangeTrophy, out int curStep, out bool isNewTrophy)
    {
        isChangeTrophy = false;
        curStep = 0;
        isNewTrophy = false;
        var step = GetCurrentTrophyStep();
        if (step == 0 || step == GetOldTrophyStep() || GameTutorial.IsPlayingTutorial)
            return;

        isChangeTrophy = true;
        curStep = step;
        var seen = SeenPrefix + curStep.ToString(CultureInfo.InvariantCulture);
        isNewTrophy = PrefsTool.GetKey(seen, 0) != 1;
        if (isNewTrophy)
            PrefsTool.SetKey(seen, 1);
        var today = GetGameToday();
        UpdateDailyTrophyRecord(today.Year, today.Month, today.Day, curStep);
        if (curStep != TrophyLevelMax && DateHelper.IsInSameDay(today, App.Clock.Now))
            IsCalendarTrophy = true;
        OnTrophyUpdate?.Invoke();
    }

    public int GetScore() => Data.todayScore;

    public int GetOldScore() => oldScore;

    public DateTime GetGameToday() => Data.todayTime.ConvertToDateTime();

    /// <summary>How many cups that score has won, or -1 for all of them.</summary>
    public int GetStepByScore(int score)
    {
        var cups = Cups;
        for (var step = 0; step < cups.Count; step++)
            if (cups[step].score > score)
                return step;
        return TrophyLevelMax;
    }

    public int GetCurrentTrophyStep() => GetStepByScore(GetScore());

    public int GetOldTrophyStep() => GetStepByScore(oldScore);

    public int GetTopTrophyStep() => Cups.Count - 1;

    /// <summary>The cup that is won next at that step.</summary>
    public Sprite? GetTrophyImage(int step)
    {
        if (step == TrophyLevelMax)
            step = GetTopTrophyStep();
        if (step < 0 || step >= trophies.Length)
        {
            App.Log.Info($"Exception on trophy image out of range!!!! index = {step}");
            step = trophies.Length - 1;
        }
        return trophies[step] ??= ResourceManager.Instance.LoadSpriteFromBundleSync(
            $"NoAtlas/Trophy/trophy_{step + 1}"
        );
    }
}
