using Game.Analytics.Experiments;
using Game.Foundation.Commands;
using Game.Props.Rotate;
using static Game.Progression.Wheel.DailyRewardDefine;

namespace Game.Progression.Wheel;

/// <summary>Offers the prize wheel once a day on the home page, and pays its prizes.</summary>
public sealed class DailyRewardHandler : Manager<DailyRewardHandler>, ICommandExecutor
{
    const string UnclaimedPrizeKey = "unclaimed_wheel_prize";
    const int FirstOfferDay = 7;

    readonly DailyRewardManager manager = new();
    bool isDebugAllowShow;

    sealed record ReservedPrize(int Index, bool IsVideoReward, int RvSpinCount) : ICheckedRecord
    {
        public bool IsValid() => Index is >= 0 and < PrizeTypeCount;
    }

    protected override void OnWake()
    {
        manager.Init(LoadStorage(), LoadFreePrizeList(), LoadRvPrizeList(), PrizeWheelType.FreePrizeWheel);
        CommandManager.Instance.AddCommandExecutor(CommandDefine.HomeDialogPop, this, null, priority: 4);
    }

    // The program may have ended while the wheel was turning.
    protected override void OnStart() => ClaimReservedPrize();

    static DailyRewardStorage LoadStorage() =>
        Env.IsNewUser ? new() : Json.LoadFromPrefs<DailyRewardStorage>(DailyRewardStorageKey) ?? new();

    static List<PrizeData> LoadFreePrizeList() =>
        Sectors(static i => new(FreePrizeProbabilityList[i], FreePrizeContentList[i]));

    static List<PrizeData> LoadRvPrizeList() =>
        Sectors(static i => new(RvPrizeProbabilityList[i], RvPrizeContentList[i]));

    static List<PrizeData> Sectors(Func<int, PrizeData> prize) =>
        [.. Enumerable.Range(0, PrizeTypeCount).Select(prize)];

    public void SaveStorage()
    {
        if (!manager.IsDataDirty())
            return;
        Json.SaveToPrefs(DailyRewardStorageKey, manager.GetStorage());
        manager.SetDataClean();
    }

    public bool CanShowDailyRewardPopup() =>
        isDebugAllowShow
        || (
            manager.GetPopupLastShownTime() != GetDay() && GameABTest.IsTurntable() && Env.LifeDayCount >= FirstOfferDay
        );

    public void DebugAllowShowPopup() => isDebugAllowShow = true;

    public bool ExecuteCommand(Command command)
    {
        if (!CanShowDailyRewardPopup())
        {
            command.Fail();
            return false;
        }
        UIManager.Instance.Show(UIType.DailyRewardPopup, audioType: GameAudioType.AudioDlgShow);
        command.Success();
        return true;
    }

    /// <summary>Returns the calendar days since the first launch, whose own day is 0.</summary>
    public int GetDay() => (App.Clock.Now.Date - Env.FirstLaunchDateInSecond.ConvertToDateTime().Date).Days;

    /// <summary>Marks today's wheel as used.</summary>
    public void SetPlayTime()
    {
        manager.SetPopupLastShownTime(GetDay());
        SaveStorage();
    }

    /// <summary>Saves a drawn prize until it is received, so that quitting neither loses it nor earns a new draw.</summary>
    public void ReservePrize(int prizeIndex, bool isVideoReward, int rvSpinCount)
    {
        Json.SaveToPrefs(UnclaimedPrizeKey, new ReservedPrize(prizeIndex, isVideoReward, rvSpinCount));
        SetPlayTime();
    }

    /// <summary>Pays the prize of a spin that never came to its end, if there is one.</summary>
    public void ClaimReservedPrize()
    {
        if (Json.LoadFromPrefs<ReservedPrize>(UnclaimedPrizeKey) is { } prize)
            ReceivePrizeByIndex(prize.Index, prize.IsVideoReward, prize.RvSpinCount);
    }

    public void ReceivePrizeByIndex(int prizeIndex, bool isVideoReward, int rvSpinCount)
    {
        App.Prefs.Delete(UnclaimedPrizeKey);
        var count = manager.GetRotateCountByIndex(prizeIndex);
        if (isVideoReward)
            RotateManager.Instance.AddFromPrizeWheelRv(count, rvSpinCount);
        else
            RotateManager.Instance.AddFromPrizeWheelFree(count);
        manager.SetIndexOfLastReceivedPrize(prizeIndex);
        SaveStorage();
    }

    public List<PrizeData> GetCurrentPrizeList() => manager.GetCurrentPrizeList();

    public int GetPrizeTypeCount() => manager.GetPrizeTypeCount();

    public int GetMaxRotateCount() => manager.GetMaxRotateCountInPrizeList();

    public int GetMinRotateCount() => manager.GetMinRotateCountInPrizeList();

    public int CalculateResultPrizeIndex() => manager.CalculateResultPrizeIndex();

    public int GetLastReceivedPrizeIndex() => manager.GetIndexOfLastReceivedPrize();

    public int GetLastReceivedRotateCount() => manager.GetRotateCountByIndex(GetLastReceivedPrizeIndex());

    public void ChangeToRvPrizeList() => manager.ChangePrizeWheelType(PrizeWheelType.RvPrizeWheel);

    public PrizeWheelType GetCurrentPrizeWheelType() => manager.GetCurrentPrizeWheelType();
}
