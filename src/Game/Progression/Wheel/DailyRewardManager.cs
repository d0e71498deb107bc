namespace Game.Progression.Wheel;

public sealed class DailyRewardStorage
{
    public int IndexOfLastReceivedPrize = -1;

    /// <summary>The day, counted from the first launch, on which the wheel was last spun or closed.</summary>
    public int PopupLastShownTime = -1;
}

/// <summary>Holds the prizes of the free wheel and the video wheel, and the saved record.</summary>
public sealed class DailyRewardManager
{
    DailyRewardStorage storage = new();
    List<PrizeData> freePrizes = [];
    List<PrizeData> videoPrizes = [];
    PrizeWheelType wheelType;
    bool dirty;

    public void Init(
        DailyRewardStorage storage,
        List<PrizeData> freePrizeList,
        List<PrizeData> rvPrizeList,
        PrizeWheelType prizeWheelType
    )
    {
        this.storage = storage;
        freePrizes = freePrizeList;
        videoPrizes = rvPrizeList;
        wheelType = prizeWheelType;
        dirty = false;
    }

    public PrizeWheelType GetCurrentPrizeWheelType() => wheelType;

    public void ChangePrizeWheelType(PrizeWheelType type) => wheelType = type;

    public List<PrizeData> GetCurrentPrizeList() =>
        wheelType == PrizeWheelType.FreePrizeWheel ? freePrizes : videoPrizes;

    public int GetPrizeTypeCount() => GetCurrentPrizeList().Count;

    public int GetRotateCountByIndex(int index) => GetCurrentPrizeList()[index].RotateCount;

    public int GetMaxRotateCountInPrizeList() => GetCurrentPrizeList().Max(static prize => prize.RotateCount);

    public int GetMinRotateCountInPrizeList() => GetCurrentPrizeList().Min(static prize => prize.RotateCount);

    /// <summary>Draws a sector by weight. The roll stops short of the total, so the last has one chance fewer.</summary>
    public int CalculateResultPrizeIndex()
    {
        var prizes = GetCurrentPrizeList();
        var roll = App.Current.Random.Next(1, prizes.Sum(static prize => prize.Probability));
        var sum = 0;
        return prizes.TakeWhile(prize => (sum += prize.Probability) < roll).Count();
    }

    public int GetIndexOfLastReceivedPrize() => storage.IndexOfLastReceivedPrize;

    public void SetIndexOfLastReceivedPrize(int index)
    {
        storage.IndexOfLastReceivedPrize = index;
        dirty = true;
        EventBus.Call(EventDef.OnPrizeReceived);
    }

    public int GetPopupLastShownTime() => storage.PopupLastShownTime;

    public void SetPopupLastShownTime(int day)
    {
        storage.PopupLastShownTime = day;
        dirty = true;
    }

    public DailyRewardStorage GetStorage() => storage;

    public bool IsDataDirty() => dirty;

    public void SetDataClean() => dirty = false;
}
