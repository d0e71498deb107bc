using Game.Records;

namespace Game.Props.Rotate;

/// <summary>Counts the videos watched today for rotate items. The count is saved in the main record.</summary>
sealed class RotateVideoCounter
{
    double nextDayCheck;

    public int WatchedToday => GetTodayData().freeRotateTimes;

    /// <summary>The timestamp of the next midnight, when the count starts again.</summary>
    public long ResetTimeMs => GetTodayData().tomorrowStampMs;

    public void AddWatched() => GetTodayData().freeRotateTimes++;

    RotateData GetTodayData()
    {
        var data = GameInfo.Instance.rotateData;
        var clock = App.Current.Clock;

        // Screens ask every frame, so the date is checked only once a second.
        if (clock.RealTime < nextDayCheck)
            return data;
        nextDayCheck = clock.RealTime + 1;

        var now = clock.Now;
        var day = now.ToOADayInt();
        if (day != data.lastFreeRotateDay)
        {
            data.lastFreeRotateDay = day;
            data.freeRotateTimes = 0;
            data.tomorrowStampMs = now.Date.AddDays(1).TimestampMs();
        }
        return data;
    }
}
