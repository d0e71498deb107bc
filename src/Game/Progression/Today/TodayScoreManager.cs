/*
 * Keeps the score of the current day, the gifts and trophy it earns, and a calendar of the best
 * trophy per day. Points come in through OnScoreAddedListener, which adds them and then opens
 * gifts; UpdateTrophy afterwards compares the steps before and after the last addition. Score and
 * opened gifts live in GameInfo's data, while the calendar and the marks for trophies already seen
 * are kept in prefs. UpdateDate starts a new day by clearing the daily values.
 */
using System.Globalization;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Records;
using Game.Shell.Assets;
using Game.Tutorials;
using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Progression.Today;

/// <summary>
/// Sums today's points, which open gifts and raise the day's trophy step by step. The day changes only at launch or at
/// the start of a game, never during one.
/// </summary>
public sealed class TodayScoreManager : Manager<TodayScoreManager>
{
    const string TrophySeenKeyPrefix = "newTrophy_";

    readonly List<int> newGifts = [];
    /// <summary>
    /// Cache of the pictures for steps 0 to 5, filled by GetTrophyImage on first use.
    /// </summary>
    readonly Sprite?[] trophies = new Sprite?[6];
    /// <summary>
    /// The score before the last AddScore. It is not saved and starts at 0, so UpdateTrophy relies
    /// on AddScore having run first.
    /// </summary>
    int oldScore;

    /// <summary>The trophy of each day, keyed by its date as a number such as 20240710.</summary>
    Dictionary<int, DailyTrophyRecord> calendar = [];

    static TodayScoreData Data => GameInfo.Instance.todayScoreData;
    static List<RewardCupConfig> Cups => Config<RewardCupConfig>.Instance.GetDataList();

#pragma warning disable CS0067
    /// <summary>Never raised: the views read today's score after each move.</summary>
    public event Action<int>? OnTodayScoreUpdate;
#pragma warning restore CS0067

    /// <summary>Raised when at least one gift was opened.</summary>
    public event Action? OnGetGift;

    /// <summary>Raised when today's trophy reaches a new step.</summary>
    public event Action? OnTrophyUpdate;

    protected override void OnWake()
    {
        // The calendar must be loaded first. UpdateDate may save it, and saving before loading
        // would overwrite the stored days with today's entry alone.
        LoadDailyTrophyRecord();
        UpdateDate();
    }

    public void UpdateDate()
    {
        var now = App.Clock.Now;
        // Compares the stored time of the running day with the clock, so several calls on one day
        // keep the score.
        if (!DateHelper.IsInSameDay(GetGameToday(), now))
        {
            Data.todayScore = 0;
            Data.todayOpenedGifts.Clear();
            IsCalendarTrophy = false;
            // Step 0 marks the day as played without a cup, which the calendar shows differently
            // from a day without a record. A higher trophy already recorded for this date stays.
            UpdateDailyTrophyRecord(now.Year, now.Month, now.Day, 0);
        }
        Data.todayTime = now.TimestampMs();
    }

    public void OnScoreAddedListener(int addedScore)
    {
        // Points made during a tutorial do not count, yet the gifts are still checked, which also
        // empties the list of new gifts.
        if (!GameTutorial.IsPlayingTutorial)
            AddScore(addedScore);
        UpdateGifts();
    }

    public void AddScore(int addedScore)
    {
        // Set before the early return, so that adding nothing leaves old and current score equal
        // and UpdateTrophy sees no change.
        oldScore = Data.todayScore;
        if (addedScore <= 0)
            return;
        Data.todayScore += addedScore;
        GameInfo.Instance.SetDirty();
    }

    /// <summary>
    /// Reports a change only if the last addition crossed a cup. A jump over several cups reports
    /// just the last step: with cups at 100 and 300, going from 90 to 320 skips step 1. Until
    /// AddScore runs again, another call reports the same change, but no longer as new.
    /// </summary>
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
        // The invariant culture keeps the key the same in every language, since step -1 contains a
        // minus sign that some cultures write with another character.
        var seenKey = TrophySeenKeyPrefix + curStep.ToString(CultureInfo.InvariantCulture);
        isNewTrophy = PrefsTool.GetKey(seenKey, 0) != 1;
        if (isNewTrophy)
            PrefsTool.SetKey(seenKey, 1);
        // The trophy belongs to the day the game started on, even if midnight has passed since.
        var today = GetGameToday();
        UpdateDailyTrophyRecord(today.Year, today.Month, today.Day, curStep);
        // The calendar animates a cup only on the current day, so the flag stays off after
        // midnight, and it is not set for the full set either.
        if (curStep != TrophyLevelMax && DateHelper.IsInSameDay(today, App.Clock.Now))
            IsCalendarTrophy = true;
        OnTrophyUpdate?.Invoke();
    }

    public int GetScore() => Data.todayScore;

    public int GetOldScore() => oldScore;

    public DateTime GetGameToday() => Data.todayTime.ConvertToDateTime();

    /// <summary>Returns how many cups the score has won, or -1 for all of them.</summary>
    public int GetStepByScore(int score)
    {
        // Finds the first cup that costs more than the score; its index is the number of cups won,
        // provided the table rises. With cups at 100, 300 and 600, a score of 250 gives 1, 300
        // gives 2 and 600 gives -1.
        var cups = Cups;
        for (var step = 0; step < cups.Count; step++)
            if (cups[step].score > score)
                return step;
        return TrophyLevelMax;
    }

    public int GetCurrentTrophyStep() => GetStepByScore(GetScore());

    public int GetOldTrophyStep() => GetStepByScore(oldScore);

    public int GetTopTrophyStep() => Cups.Count - 1;

    /// <summary>Returns the cup won at that step; step 0 is the empty stand.</summary>
    public Sprite? GetTrophyImage(int step)
    {
        // The full set has no index of its own and borrows the picture of the last row of the cup
        // table.
        if (step == TrophyLevelMax)
            step = GetTopTrophyStep();
        // Keeps the array access in range: a step such as TrophyLevelNone is logged and shown as
        // the last picture.
        if (step < 0 || step >= trophies.Length)
        {
            App.Log.Info($"Exception on trophy image out of range!!!! index = {step}");
            step = trophies.Length - 1;
        }
        // Picture names count from 1, so step 0 loads trophy_1.
        var path = $"NoAtlas/Trophy/trophy_{step + 1}";
        return trophies[step] ??= ResourceManager.Instance.LoadSpriteFromBundleSync(path);
    }

    public List<TodayScoreConfig> GetGifts() => Config<TodayScoreConfig>.Instance.GetDataList();

    /// <summary>
    /// Hands out the saved list itself, whereas GetNewGifts returns a copy; changing this one
    /// changes the saved data.
    /// </summary>
    public List<int> GetOpenedGifts() => Data.todayOpenedGifts;

    /// <summary>The gifts opened by the last move.</summary>
    public List<int> GetNewGifts() => [.. newGifts];

    public bool IsOpenedGift(int id) => Data.todayOpenedGifts.Contains(id) || Data.openedOnceGift.Contains(id);

    /// <summary>
    /// The id is fixed, so the answer follows whichever row of the gift table has id 1.
    /// </summary>
    public bool IsOnceGiftOpened() => IsOpenedGift(1);

    public static bool IsOnceGift(int type) => type is GiftType.Once or GiftType.FragmentOnce or GiftType.ROTATE_ONCE;

    public static bool FilterOnceReward(TodayScoreConfig gift) => gift.type == GiftType.Once;

    public void UpdateGifts()
    {
        newGifts.Clear();
        foreach (var gift in GetGifts())
        {
            // Gifts marked earlier are passed over, so calling this after each move grants only
            // what the latest points reached.
            if (gift.score > GetScore() || IsOpenedGift(gift.id))
                continue;
            if (IsOnceGift(gift.type))
                Data.openedOnceGift.Add(gift.id);
            Data.todayOpenedGifts.Add(gift.id);
            newGifts.Add(gift.id);
            GrantReward(gift);
        }
        if (newGifts.Count == 0)
            return;
        // Runs once after the loop, so listeners of OnGetGift find the complete list of new gifts.
        GameInfo.Instance.SetDirty();
        OnGetGift?.Invoke();
    }

    static void GrantReward(TodayScoreConfig gift)
    {
        switch (gift.type)
        {
            case GiftType.Once:
                HolderManager.Instance.UnLockedFromOnce();
                HolderManager.Instance.AddKeyForFree(gift.reward_name);
                break;
            case GiftType.Gift:
                HolderManager.Instance.AddKeyForGift(gift.reward_name);
                break;
            case GiftType.Trophy when RotateManager.Instance.IsRotateAward:
                RotateManager.Instance.AddFromFree(gift.reward_name, false);
                break;
            case GiftType.Trophy:
                HolderManager.Instance.AddKeyForTrophy(gift.reward_name);
                break;
            case GiftType.ROTATE:
                RotateManager.Instance.AddFromFree(gift.reward_name, false);
                break;
        }
    }

    /// <param name="withException">True when the tutorial ended without awarding the gift itself.</param>
    public void OpenRotateOnceGift(TodayScoreConfig? gift, bool withException)
    {
        // Accepts null and other gift types by doing nothing, and an id already in openedOnceGift
        // gives no second reward.
        if (gift is not { type: GiftType.ROTATE_ONCE } || Data.openedOnceGift.Contains(gift.id))
            return;
        Data.openedOnceGift.Add(gift.id);
        if (withException)
            RotateManager.Instance.AddFromTutorialSkipException(gift.reward_name);
        else
            RotateManager.Instance.AddFromFree(gift.reward_name, true);
    }

    /// <summary>Returns the next gift that today's score will reach.</summary>
    public TodayScoreConfig? GetNextGift()
    {
        TodayScoreConfig? next = null;
        foreach (var gift in GetGifts())
        {
            // The type test covers both types before the check for being opened applies. Other
            // gifts need no such check, as the score comparison rules out those already reached.
            var isUsedUp = gift.type is GiftType.Once or GiftType.ROTATE_ONCE && IsOpenedGift(gift.id);
            if (!isUsedUp && gift.score > GetScore() && gift.score < (next?.score ?? int.MaxValue))
                next = gift;
        }
        return next;
    }

    /// <summary>
    /// The largest int stands for no further gift, so a comparison with the score still works.
    /// </summary>
    public int GetNextGiftScore() => GetNextGift()?.score ?? int.MaxValue;

    public int GetLastGiftScore()
    {
        // Stays 0 until a gift other than type Once has been reached.
        var last = 0;
        foreach (var gift in GetGifts())
            if (gift.type != GiftType.Once && gift.score <= GetScore())
                last = Math.Max(last, gift.score);
        return last;
    }

    /// <summary>True when a cup was won today that the calendar has not shown yet.</summary>
    public bool IsCalendarTrophy { get; private set; }

    public void RestoreCalendarTrophy() => IsCalendarTrophy = false;

    public DateTime GetFirstRecordDate() => Env.FirstLaunchDateInSecond.ConvertToDateTime();

    /// <summary>
    /// Month and day stay below 100, so two dates cannot share a key.
    /// </summary>
    static int DateKey(int year, int month, int day) => year * 10000 + month * 100 + day;

    /// <summary>
    /// A missing day gives TrophyLevelNone, which differs from 0, a day that was played without
    /// winning a cup.
    /// </summary>
    public int GetDailyTrophyRecord(int year, int month, int day) =>
        calendar.GetValueOrDefault(DateKey(year, month, day))?.trophyId ?? TrophyLevelNone;

    /// <summary>Records a day's trophy, unless a higher one is recorded already.</summary>
    public void UpdateDailyTrophyRecord(int year, int month, int day, int trophy)
    {
        // Equal trophies are turned away too, which saves a needless write to prefs.
        if (Height(trophy) <= Height(GetDailyTrophyRecord(year, month, day)))
            return;
        calendar[DateKey(year, month, day)] = new() { trophyId = trophy };
        SaveDailyTrophyRecord();
    }

    /// <summary>
    /// Ranks the steps for comparison: -1, all cups, must beat each number, while -2, no record,
    /// already lies below 0. Compared raw, -1 would lose to step 0.
    /// </summary>
    static int Height(int trophy) => trophy == TrophyLevelMax ? int.MaxValue : trophy;

    void SaveDailyTrophyRecord() => Json.SaveToPrefs(DailyTrophyRecordKey, calendar);

    /// <summary>
    /// Without a stored calendar this starts an empty one, so lookups never meet null.
    /// </summary>
    void LoadDailyTrophyRecord() =>
        calendar = Json.LoadFromPrefs<Dictionary<int, DailyTrophyRecord>>(DailyTrophyRecordKey) ?? [];
}
