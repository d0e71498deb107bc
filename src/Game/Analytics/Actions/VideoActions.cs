using Game.Analytics.Catalogue;

namespace Game.Analytics.Actions;

public sealed class ActionAdtryRewardVideo() : AdAttemptAction("act_adtry_rv");

public sealed class ActionAdtryRewardVideoUnite() : AdReadyAction("act_adtry_rv_unite");

public sealed class ActionAdVideo() : AdShowAction(AdShowTiming.PlacementTypeEnum.PlacementTypeReward)
{
    /// <summary>Reports that an offer found a video ready.</summary>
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
