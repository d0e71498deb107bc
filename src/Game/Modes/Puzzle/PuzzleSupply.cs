using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Tutorials;
using static Game.Analytics.Catalogue.PuzzleUnlock;

namespace Game.Modes.Puzzle;

/// <summary>
/// Adds puzzles to the list and lets them expire. Puzzle days begin at 05:00 and form periods. Each period brings one
/// puzzle, points bring more, and all of them expire with their period.
/// </summary>
public sealed class PuzzleSupply(PuzzleManager manager, PuzzleStorage storage)
{
    const int DayBeginsAtHour = 5;

    int today;
    long refreshTimestampMs;
    int newPuzzleId = PuzzleManager.None;

    public PuzzleDraw Draw { get; } = new(storage);

    /// <summary>The best score was high enough at start-up, or a move has unlocked the mode since.</summary>
    public bool IsBestScoreReachUnlock { get; private set; }

    public static int DefaultStarProcess => Settings.challenge_trigger[1] - 1;
    static PuzzleCommonConfigData Settings => PuzzleCommonConfig.Instance;
    static DateTime Now => App.Current.Clock.Now;
    List<PuzzleData> Listed => storage.puzzle_list;
    bool IsListFull => Listed.Count >= Settings.challeng_limit;

    List<int> ScoreThresholds =>
        storage.is_first_unlock_puzzle ? Settings.challenge_trigger2_new : Settings.challenge_trigger2;

    public void Init()
    {
        IsBestScoreReachUnlock = manager.IsPuzzleUnlocked;
        Draw.BuildPools();
        UpdateToday(force: true);
        EventBus.Register(this, TimeManager.HOUR_CHANGED, _ => UpdateToday(force: false));
    }

    public static int CalculateToday() => Now.ToOADayInt() - (Now.Hour < DayBeginsAtHour ? 1 : 0);

    public void UpdateToday(bool force)
    {
        var isNewDay = force || CalculateToday() != today;
        today = CalculateToday();
        if (isNewDay && HasPassed(storage.process_day))
            StartPeriod();
        else if (isNewDay && RemoveExpiredPuzzle())
            AddDailyPuzzle(first: false);
        UpdateFreshTime();
        EventBus.Call(EventDef.PUZZLE_TASK_CHANGED); // the board answers PUZZLE_UPDATE only after the next move
    }

    /// <summary>A day too far ahead for any period was set while the player's clock was wrong, and counts as passed.</summary>
    bool HasPassed(int lastDay) => lastDay < today || lastDay > today + Settings.refresh_time;

    void StartPeriod()
    {
        RemoveExpiredProcess();
        storage.score = 0;
        storage.process_day = today + Settings.refresh_time - 1;
        storage.isDirty = true;
        // This comes first, because the listeners of the list also read the time left.
        UpdateFreshTime();
        RemoveExpiredPuzzle();
        AddDailyPuzzle(first: false);
    }

    /// <summary>Resets the counters of the period that has ended.</summary>
    public void RemoveExpiredProcess()
    {
        var stars = storage.is_first_unlock_puzzle ? Settings.challenge_trigger_new : Settings.challenge_trigger;
        var wasOneStarShort = stars.Contains(storage.process_count + 1);
        storage.process_count = wasOneStarShort ? DefaultStarProcess : 0;
        storage.today_play_count = 0;
        storage.today_win_count = 0;
        storage.is_first_unlock_puzzle = false;
    }

    public void UpdateFreshTime()
    {
        var days = storage.process_day - today + (Now.Hour < DayBeginsAtHour ? 0 : 1);
        refreshTimestampMs = Now.Date.AddDays(days).AddHours(DayBeginsAtHour).TimestampMs();
    }

    public long GetPuzzleLeftSeconds() => Math.Max(0, TimeUtils.GetLeftTimeToTimeStampMs(refreshTimestampMs) / 1000);

    /// <summary>Returns whether any puzzle was removed. One that is being played stays until it is left.</summary>
    public bool RemoveExpiredPuzzle()
    {
        var inPlay = manager.GetActivePuzzle();
        var expired = Listed.FindAll(puzzle => puzzle != inPlay && !puzzle.IsRunning && HasPassed(LastDayOf(puzzle)));
        if (expired.Count == 0)
            return false;
        foreach (var puzzle in expired)
        {
            PuzzleConfig.RemoveFromUsingBucket(puzzle.cfg_id);
            Listed.Remove(puzzle);
            if (puzzle.HasFreeBoxToOpen())
                storage.unpaid_puzzles.Add(puzzle);
        }
        storage.is_actived = true;
        storage.isDirty = true;
        EventBus.Call(EventDef.PUZZLE_UPDATE);
        EventBus.Call(EventDef.PUZZLE_EXPIRED);
        return true;
    }

    static int LastDayOf(PuzzleData puzzle) => puzzle.expired_day == 0 ? puzzle.create_day : puzzle.expired_day;

    /// <param name="first">The puzzle comes with the unlocking of the mode.</param>
    public void AddDailyPuzzle(bool first)
    {
        if (!manager.IsPuzzleUnlocked)
            return;
        var level = Draw.RandomPuzzleByTimes(1, out _);
        var puzzle = GameABTest.IsPuzzleKey()
            ? AddKeyCostPuzzle(level, 0, Config<PuzzleKeyConfig>.Instance.GetData(1)!)
            : AddPuzzle(level);
        newPuzzleId = PuzzleManager.None;
        if (puzzle == null)
            return;
        storage.is_actived = true;
        storage.is_daily_first_guided = GuideManager.Instance.IsTutorialRunning;
        AnalyticsPuzzle.UnlockPuzzle(puzzle, first ? UnlockTypeEnum.UnlockTypeFirst : UnlockTypeEnum.UnlockTypeGift);
    }

    /// <param name="bestScore">The best score of the mode in which the points were made.</param>
    public void OnScoreAdded(int added, int bestScore)
    {
        if (GameTutorial.IsPlayingTutorial)
            return;
        if (!IsBestScoreReachUnlock && manager.IsPuzzleUnlocked)
        {
            IsBestScoreReachUnlock = true;
            storage.is_first_unlock_puzzle = true;
            storage.isDirty = true;
            AddDailyPuzzle(first: true);
            // The other mode may hold the best score that unlocked the puzzles.
            added = Math.Max(0, bestScore - Settings.bestscore_unclock);
        }
        if (GameABTest.IsPuzzleKey() || !IsBestScoreReachUnlock || IsListFull)
            return;
        var before = storage.score;
        storage.score += added;
        storage.isDirty = true;
        for (var i = 0; i < ScoreThresholds.Count && !IsListFull; i++)
            if (before < ScoreThresholds[i] && ScoreThresholds[i] <= storage.score)
                AddScorePuzzle(times: i + 1);
    }

    void AddScorePuzzle(int times)
    {
        if (AddPuzzle(Draw.RandomPuzzleByTimes(times, out _)) is not { } puzzle)
            return;
        storage.is_actived = true;
        AnalyticsPuzzle.UnlockPuzzle(puzzle, UnlockTypeEnum.UnlockTypeScore);
    }

    /// <summary>Returns the points missing to a threshold, or -1 when there is none with that index.</summary>
    public int GetNextScore(int index) => index < ScoreThresholds.Count ? ScoreThresholds[index] - storage.score : -1;

    public PuzzleData? AddPuzzle(int cfgId) => Add(new() { cfg_id = cfgId });

    public PuzzleData? AddKeyCostPuzzle(int cfgId, int cost, PuzzleKeyConfig config) =>
        Add(
            new()
            {
                cfg_id = cfgId,
                cost_key = cost,
                isUnlocked = false,
                chests = [.. config.reward_id],
                display_min_rotate = config.reward_min,
                display_max_rotate = config.reward_max,
            }
        );

    PuzzleData? Add(PuzzleData puzzle)
    {
        if (PuzzleConfig.Get(puzzle.cfg_id) == null)
        {
            D.Error("Puzzle is null");
            return null;
        }
        puzzle.OnCreate();
        puzzle.id = newPuzzleId = GeneratePuzzleId();
        puzzle.create_index = 1 + Listed.Count(other => other.create_day == today);
        puzzle.create_day = today;
        puzzle.expired_day = storage.process_day;
        puzzle.chests ??= puzzle.GetPuzzleDifficultConfig()?.item_1.ToList();
        Listed.Add(puzzle);
        if (storage.unlocked_puzzle.BinarySearch(puzzle.cfg_id) is < 0 and var place)
            storage.unlocked_puzzle.Insert(~place, puzzle.cfg_id);
        storage.isDirty = true;
        EventBus.Call(EventDef.PUZZLE_UPDATE);
        return puzzle;
    }

    /// <summary>Returns the lowest free id, which may be that of an expired puzzle.</summary>
    public int GeneratePuzzleId() => Enumerable.Range(0, Listed.Count + 1).First(id => manager.GetPuzzle(id) == null);

    /// <summary>Returns the id of the last puzzle that points have added, once; then -1.</summary>
    public int CheckNewPuzzle()
    {
        var id = newPuzzleId;
        newPuzzleId = PuzzleManager.None;
        return id;
    }
}
