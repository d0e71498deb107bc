using Game.Ads;
using Game.Records;

namespace Game.Props.Rotate;

/// <summary>The videos that earn rotate items. Their daily count and cool-down are saved in the main record.</summary>
sealed class RotateVideos
{
    double nextDayCheck;

    public int WatchedToday => GetTodayData().freeRotateTimes;

    /// <summary>The timestamp of the next midnight, when the count starts again.</summary>
    public long ResetTimeMs => GetTodayData().tomorrowStampMs;

    static long CooldownMs => ConstantsConfig.Instance.free_rotate_cd * 1000L;

    /// <summary>An end too far ahead was set while the player's clock was wrong, and counts as passed.</summary>
    public static long CooldownEndMs
    {
        get
        {
            var end = GameInfo.Instance.rotateData.nextAdTimeStamp;
            return TimeUtils.GetLeftTimeToTimeStampMs(end) <= CooldownMs ? end : 0;
        }
    }

    /// <param name="reward">Called with the number of items when the video has been watched.</param>
    public static void Show(Action<int> reward)
    {
        GameAdManager.Instance.CreateAdShowId();
        GameAdManager.Instance.ShowRewardAd(
            GameAdsDefine.PlacementId.RotateVideo,
            GameAdsDefine.Position.ItemShopRv,
            isValidCallback: null,
            success: _ => reward(ConstantsConfig.Instance.free_rotate_num)
        );
    }

    /// <summary>Starts the cool-down until the next video.</summary>
    public void RecordWatched(bool countsForLimit)
    {
        var data = GetTodayData();
        data.nextAdTimeStamp = App.Current.Clock.Now.TimestampMs() + CooldownMs;
        if (countsForLimit)
            data.freeRotateTimes++;
    }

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
