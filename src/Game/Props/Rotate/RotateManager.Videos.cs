namespace Game.Props.Rotate;

// Items for watching videos: so many a day, with a pause after each.
public sealed partial class RotateManager
{
    double nextDayCheck;

    event Action? OnRotateAdShow;

    /// <summary>Videos a day; without limit when negative.</summary>
    public int FreeRotateLimit { get; set; } = 10;

    /// <summary>When the pause after the last one ends, in milliseconds.</summary>
    public long NextFreeAdTimeStamp => Data.nextAdTimeStamp;

    /// <summary>How many are left today; -1 without limit.</summary>
    public int GetFreeRotateTimesLimit()
    {
        if (FreeRotateLimit < 0)
            return -1;
        ResetVideosOnNewDay();
        return Math.Max(0, FreeRotateLimit - Data.freeRotateTimes);
    }

    public bool IsFreeRotateLimited() => GetFreeRotateTimesLimit() == 0;

    /// <summary>When the next day's videos begin.</summary>
    public long GetFreeRotateRefreshTimeStampMs()
    {
        ResetVideosOnNewDay();
        return Data.tomorrowStampMs;
    }

    public void AddFromShopFree(int count, string receiveType, bool addFreeRotateTimes)
    {
        Add(RotateSourceType.NewAd, count, receiveType);
        Data.nextAdTimeStamp = App.Clock.Now.TimestampMs() + ConstantsConfig.Instance.free_rotate_cd * 1000L;
        if (addFreeRotateTimes)
        {
            ResetVideosOnNewDay();
            Data.freeRotateTimes++;
        }
        OnRotateAdShow?.Invoke();
    }

    public void AddRotateAdListener(Action listener) => OnRotateAdShow += listener;

    public void RemoveRotateAdListener(Action listener) => OnRotateAdShow -= listener;

    // Screens ask every frame; once a second is enough to look.
    void ResetVideosOnNewDay()
    {
        if (App.Clock.RealTime < nextDayCheck)
            return;
        nextDayCheck = App.Clock.RealTime + 1;
        var now = App.Clock.Now;
        var day = now.ToOADayInt();
        if (day == Data.lastFreeRotateDay)
            return;
        Data.lastFreeRotateDay = day;
        Data.freeRotateTimes = 0;
        Data.tomorrowStampMs = now.Date.AddDays(1).TimestampMs();
    }
}
