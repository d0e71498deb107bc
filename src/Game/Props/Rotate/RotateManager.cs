using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Records;
using Game.Tutorials;
using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Props.Rotate;

/// <summary>
/// Owns the player's rotate items and rotate mode, in which a tap rotates a piece in the tray. An item is spent only
/// when a rotated piece is placed.
/// </summary>
public sealed class RotateManager : Manager<RotateManager>
{
    /// <summary>The items that a new player is given.</summary>
    public const int FREENUM = 5;

    /// <summary>The stars that one item costs.</summary>
    public const int FULL_STAR_COUNT = 3;
    public const int RotateCostCount = 1;

    const string ItemCountKey = "rotate_count_sync";
    const string FirstGiftGivenKey = "ADD_ROTATE_ITEM_FREE";

    readonly RotateVideos videos = new();
    readonly RotateStars stars = new();
    readonly RotateTutorials tutorials = new();

    event Action? OnRotateAdShow;
    event Action<bool>? OnRotateModeStateChanged;
    event Action<RotateSourceType, int>? OnRotateCountChanged;

    static RotateData Data => GameInfo.Instance.rotateData;

    public bool InRotateMode { get; private set; }
    public int ItemCount => Data.count;
    public int StarCount => Data.starCount;

    /// <summary>Rotating is free during the tutorial.</summary>
    public int RotateCost => IsInTutorial ? 0 : RotateCostCount;
    public bool IsItemEnoughToRotate => Data.isFree || ItemCount >= RotateCost;

    protected override void OnWake()
    {
        // The preference is never older than the main record, so it keeps items earned just before a crash.
        Data.count = Math.Max(Data.count, PrefsTool.GetCount(ItemCountKey));
        PrefsTool.SetKey(ItemCountKey, Data.count);
        tutorials.IsUnlocked =
            GuideManager.Instance.HasRotateTutorialComplete || IsRotateTutorialComplete() || !Env.Is200OrLater();
        if (PrefsTool.GetKey(FirstGiftGivenKey, 0) > 0)
            return;
        if (Data.count <= 0)
            AddFromFree(FREENUM, needUpdate: true);
        PrefsTool.SetKey(FirstGiftGivenKey, 1);
    }

    /// <summary>
    /// Called when the main record could not be saved, so that the next launch checks the first gift again.
    /// </summary>
    public void SaveDataFailed() => PrefsTool.SetKey(FirstGiftGivenKey, 0);

    static void SetChanged()
    {
        PrefsTool.SetKey(ItemCountKey, Data.count);
        GameInfo.Instance.SetDirty();
    }

    /// <summary>
    /// Pays for a placed rotated piece. Returns false and changes nothing when there are too few items.
    /// </summary>
    public bool CostRotateItem(int costCount)
    {
        if (!Data.isFree)
        {
            if (Data.count < costCount)
                return false;
            Data.count -= costCount;
            Data.totalUsed += costCount;
            SetChanged();
            if (Data.count < RotateCost)
                ExitRotateMode();
        }
        if (costCount <= 0)
            return true;
        BroadcastCountChangeEvent(RotateSourceType.UseRotate, -costCount);
        GameStatistics.Instance.Report(DataKind.USE_ROTATE, 1);
        return true;
    }

    public void BroadcastCountChangeEvent(RotateSourceType source, int delta) =>
        OnRotateCountChanged?.Invoke(source, delta);

    public void EnterRotateMode() => SwitchMode(true);

    public void ExitRotateMode() => SwitchMode(false);

    /// <summary>For a game without a move. Returns false if rotate mode is locked or there is no item.</summary>
    public bool TryEnterToSaveGame(bool rotatedPieceFits)
    {
        if (!rotatedPieceFits || !IsRotateUnlocked || !IsItemEnoughToRotate)
            return false;
        SwitchMode(true);
        return true;
    }

    /// <summary>Answers a click on a rotate button. Rotate mode stays off while it is locked or there is no item.</summary>
    public void ToggleRotateMode()
    {
        var on = !InRotateMode;
        if (!(IsRotateUnlocked || IsInTutorial) || on && !IsItemEnoughToRotate)
            return;
        SwitchMode(on);
        AnalyticsCommon.SendSwClick("rotate_sw", on, "main_scr");
    }

    // These two do not notify listeners, and return whether the mode changed.
    public bool EnterRotate() => SetMode(true);

    public bool ExitRotate() => SetMode(false);

    void SwitchMode(bool on)
    {
        if (SetMode(on))
            OnRotateModeStateChanged?.Invoke(on);
    }

    bool SetMode(bool on)
    {
        var changed = InRotateMode != on;
        InRotateMode = on;
        return changed;
    }

    /// <summary>Called after every rotation. It costs nothing: an item is spent when the piece is placed.</summary>
    public void OnSlotRotate(int fromBlockId) { }

    public void AddStar(int count, bool updateUi) => stars.Add(count, updateUi);

    /// <summary>Exchanges stars for one item when there are enough.</summary>
    public void CheckStar() => stars.Exchange(giveItem: () => AddFromStar(1));

    /// <inheritdoc cref="RotateStars.TryPay"/>
    public bool ExchangeStarWithoutRotate() => stars.TryPay();

    public bool IsFirstStarChest => stars.IsFirstChest;

    public void SetFirstStarChest(bool value) => stars.IsFirstChest = value;

    public void AddRotateModeListener(Action<bool> listener) => OnRotateModeStateChanged += listener;

    public void RemoveRotateModeListener(Action<bool> listener) => OnRotateModeStateChanged -= listener;

    public void AddRotateCountListener(Action<RotateSourceType, int> listener) => OnRotateCountChanged += listener;

    public void RemoveRotateCountListener(Action<RotateSourceType, int> listener) => OnRotateCountChanged -= listener;

    public void AddFromFree(int count, bool needUpdate) => Add(RotateSourceType.Free, count, "0", needUpdate);

    public void AddFromTutorialSkipException(int count) => Add(RotateSourceType.Free, count, "1");

    public void AddFromAd(int count) => Add(RotateSourceType.OldAd, count, "2");

    public void AddFromBlockItem() => Add(RotateSourceType.RotateItem, 1, "9");

    public void AddFromQuestion(int count) => Add(RotateSourceType.Question, count, "10");

    public void AddFromStar(int count) => Add(RotateSourceType.RotateItemStar, count, "11");

    public void AddFromPuzzle(int count, bool isAd) =>
        Add(isAd ? RotateSourceType.PuzzleChestAd : RotateSourceType.PuzzleChest, count, isAd ? "13" : "12");

    public void AddFromExchange(int count) => Add(RotateSourceType.KeyExchange, count, "14");

    public void AddFromResult(int count) => Add(RotateSourceType.ResultVideo, count, "19");

    public void AddFromSessionFree(int count, string receiveType) => Add(RotateSourceType.NewAd, count, receiveType);

    public void AddFromActivity(string receiveType, int count, string gameId) =>
        Add(RotateSourceType.Activity, count, receiveType, gameId: gameId);

    public void AddFromPrizeWheelFree(int count) => Add(RotateSourceType.DailyRewardPopup, count, "32");

    /// <param name="rvSpinCount">The number of today's video spin, from 1 to 3.</param>
    public void AddFromPrizeWheelRv(int count, int rvSpinCount)
    {
        if (rvSpinCount is >= 1 and <= 3)
            Add(RotateSourceType.DailyRewardPopup, count, $"{32 + rvSpinCount}");
    }

    // The next four do not notify listeners: the caller animates the items and broadcasts when they arrive.
    public void AddFromComb(string receiveType, int count) =>
        Add(RotateSourceType.Comb, count, receiveType, needUpdate: false);

    public void AddFromFloatWindowReward(string receiveType, int count) =>
        Add(RotateSourceType.FloatWindowReward, count, receiveType, needUpdate: false);

    public void AddFromPointerReward(string receiveType, int count) =>
        Add(RotateSourceType.PointerReward, count, receiveType, needUpdate: false);

    public void AddFromDebug(int count) => Add(RotateSourceType.Debug, count, "-19", needUpdate: false);

    /// <summary>Restores the count from a backup.</summary>
    public void SetItemCount(int count)
    {
        Data.count = count;
        SetChanged();
        BroadcastCountChangeEvent(RotateSourceType.DataSync, 0);
    }

    /// <param name="receiveType">The code by which analytics know the source.</param>
    void Add(RotateSourceType source, int count, string receiveType, bool needUpdate = true, string gameId = "")
    {
        Data.count += count;
        SetChanged();
        AnalyticsItem.SendPropGet("rotate", receiveType, count, Data.count, gameId);
        if (needUpdate)
            BroadcastCountChangeEvent(source, count);
    }

    /// <summary>The daily limit of videos for rotate items; negative means unlimited.</summary>
    public int FreeRotateLimit { get; set; } = 10;

    /// <summary>The timestamp in milliseconds at which the cooldown after the last video ends.</summary>
    public long NextFreeAdTimeStamp => RotateVideos.CooldownEndMs;

    /// <summary>Returns how many videos are left today, or -1 when there is no limit.</summary>
    public int GetFreeRotateTimesLimit() =>
        FreeRotateLimit < 0 ? -1 : Math.Max(0, FreeRotateLimit - videos.WatchedToday);

    public bool IsFreeRotateLimited() => GetFreeRotateTimesLimit() == 0;

    /// <summary>Returns the timestamp at which the daily video limit resets.</summary>
    public long GetFreeRotateRefreshTimeStampMs() => videos.ResetTimeMs;

    public void AddFromShopFree(int count, string receiveType, bool addFreeRotateTimes)
    {
        Add(RotateSourceType.NewAd, count, receiveType);
        videos.RecordWatched(countsForLimit: addFreeRotateTimes);
        OnRotateAdShow?.Invoke();
    }

    public void ShowRewardAd() => RotateVideos.Show(AddFromAd);

    public void AddRotateAdListener(Action listener) => OnRotateAdShow += listener;

    public void RemoveRotateAdListener(Action listener) => OnRotateAdShow -= listener;

    public bool IsRotateUnlocked => tutorials.IsUnlocked;

    /// <summary>False, because trophies and gifts award keys instead of rotate items.</summary>
    public bool IsRotateAward => false;
    public bool IsRotateFunctionOn => true;
    public bool IsInTutorial => tutorials.IsRunning;
    public static TodayScoreConfig? TutorialGift => RotateTutorials.Gift;

    public static bool IsRotateTutorialComplete() => RotateTutorials.IsComplete;

    public static bool IsRotateAwardOn() => GameABTest.IsRotateAwardOn();

    public bool IsNeedTutorial() => !IsRotateUnlocked && IsRotateAward;

    public void CheckCanStartRotateTutorial()
    {
        if (IsNeedTutorial())
            CheckTutorial();
    }

    public void UnlockFromGuide() => tutorials.IsUnlocked = true;

    public void UnlockFromStar()
    {
        tutorials.IsUnlocked = true;
        EventBus.Call(EventDef.RotateAdded, 0); // adds no item, but makes the HUD unlock its button
    }

    public void StartTutorialForGuide() => tutorials.IsRunning = true;

    public void StopTutorialForGuide() => tutorials.IsRunning = false;

    public void StartTutorialAfterGameTutorial() => tutorials.IsRunning = true;

    public void CompleteTutorialAfterGameTutorialStep() => ExitRotate();

    /// <summary>Ends the main tutorial's lesson on rotating, which gives the first gift.</summary>
    public void StopTutorialAfterGameTutorial()
    {
        tutorials.IsRunning = false;
        AddFromFree(FREENUM, needUpdate: true);
        PrefsTool.SetKey(FirstGiftGivenKey, 1);
        ExitRotate();
    }

    public void OnGiftUIOpened(TodayScoreConfig gift)
    {
        if (IsRotateAward && gift.type is GiftType.Trophy or GiftType.ROTATE_ONCE or GiftType.ROTATE)
            BroadcastCountChangeEvent(RotateSourceType.RotateGift, gift.reward_name);
    }

    public void OnFillSuccess(bool gameOver)
    {
        if (!gameOver)
            CheckTutorial();
    }

    /// <summary>Starts the tutorial once today's score has reached its gift and a rotation would help.</summary>
    public void CheckTutorial() => tutorials.StartIfDue();

    public static bool IsReadyForTutorial(int score) => RotateTutorials.IsReady(score);

    public void StartTutorial() => tutorials.Start();

    /// <summary>Teaches rotating to a player who has earned the first item with stars.</summary>
    public void StartTutorialForStar() => tutorials.StartForStar();
}
