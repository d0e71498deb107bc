using Game.Analytics.Catalogue;

namespace Game.Analytics.Actions;

/// <summary>Reports an attempt to show a rewarded video, whether or not one is ready.</summary>
public sealed class ActionAdtryRewardVideo : Analyze
{
    public void Send(string placement, string position) =>
        SendEvent(
            "act_adtry_rv",
            new()
            {
                ["placement"] = placement,
                ["position"] = position,
                ["internet_status"] = InternetStatus,
            }
        );
}

/// <summary>Reports that a rewarded video is ready and about to be shown.</summary>
public sealed class ActionAdtryRewardVideoUnite : Analyze
{
    public void Send(string placement, string position) =>
        SendEvent("act_adtry_rv_unite", new() { ["placement"] = placement, ["position"] = position });
}

/// <summary>Reports that a video is offered, and that the offer found one ready.</summary>
public sealed class ActionAdVideo : Analyze
{
    public void Show(string placement, string position, string? adShowId) =>
        GameAnalytics.SendEvent(
            new AdShowTiming
            {
                AdShowId = adShowId,
                Placement = placement,
                Position = position,
                PlacementType = AdShowTiming.PlacementTypeEnum.PlacementTypeReward,
            }
        );

    public void Fill(string placement, string position, string? adShowId) =>
        GameAnalytics.SendEvent(
            new AdIsFill
            {
                PlacementType = AdIsFill.PlacementTypeEnum.PlacementTypeReward,
                Placement = placement,
                AdShowId = adShowId,
                Position = position,
            }
        );
}

/// <summary>Reports the video offer of the result screens.</summary>
public sealed class ActHighValuedAd : Analyze
{
    public const string HighVideoName = "valued_freeRotate_show";

    public void ShowVideo() => SendEvent(HighVideoName, "show", "1");

    public void ClickVideo() => SendEvent(HighVideoName, "click", "1");
}

/// <summary>Reports the offer to multiply the free rotate items.</summary>
public sealed class ScreenFreeRotateItem : Analyze
{
    const string Name = "scr_free_rotate_bonus";

    // The receivers know the key by this spelling.
    const string VideoKey = "click_vedio";

    public void Show() => SendEvent(Name, "show_from", "scr_buy_rotate");

    public void ClickVideoNoFill() => SendEvent(Name, VideoKey, "no_fill");

    public void ClickVideoSuccess() => SendEvent(Name, VideoKey, "video_show_success");

    public void ClickVideoFail() => SendEvent(Name, VideoKey, "video_show_fail");

    public void ClickFree() => SendEvent(Name, "click_free", "");
}
