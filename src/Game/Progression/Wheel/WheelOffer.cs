/*
 * Picks the ad position, screen, click source and origin of a rewarded spin from the count of
 * video spins, and reports the offer under those names. Begin opens the offer by creating an
 * ad-show id and sending it with the ad event. ReportShown and ReportAccepted then send the screen
 * and button events with the same placement and position.
 */
using Game.Ads;
using Game.Ads.Videos;
using Game.Analytics.Actions;
using Game.Analytics.Catalogue;
using Game.Analytics.Senders;
using static Game.Ads.GameAdsDefine.Position;
using static Game.Analytics.Catalogue.BtnClick.SourceEnum;
using static Game.Analytics.Catalogue.ScrShow.ScrNameEnum;

namespace Game.Progression.Wheel;

/// <summary>The names under which ads and analytics know the offer of one video spin.</summary>
sealed record WheelOffer(
    string Position,
    ScrShow.ScrNameEnum Screen,
    BtnClick.SourceEnum Source,
    UISourceType ComesFrom
)
{
    public const string Placement = GameAdsDefine.PlacementId.RotateVideo;

    /// <summary>
    /// Two or more fall to the last arm, as does a negative count, so After(5) gives TurntableRv4
    /// just like After(2).
    /// </summary>
    public static WheelOffer After(int videoSpins) =>
        videoSpins switch
        {
            0 => new(TurntableRv2, ScrNameTurntable2Scr, SourceTurntable2Scr, UISourceType.Turntable1),
            1 => new(TurntableRv3, ScrNameTurntable3Scr, SourceTurntable3Scr, UISourceType.Turntable2),
            _ => new(TurntableRv4, ScrNameTurntable4Scr, SourceTurntable4Scr, UISourceType.Turntable3),
        };

    /// <summary>Creates the ad-show id that the offer's events and its video share.</summary>
    public void Begin()
    {
        // Must come first, because the event below reads AdShowID.
        GameAdManager.Instance.CreateAdShowId();
        Analyze.Get<ActionAdVideo>().Show(Placement, Position, GameAdManager.Instance.AdShowID);
    }

    public void ReportShown() =>
        AnalyticsCommon.SendRvScrShow(
            new AnalyticsRvScrParam { name = Screen, sourceType = ComesFrom }.WithRewardOffer(Placement, Position)
        );

    public void ReportAccepted() =>
        AnalyticsBtnClick.RvClick(
            new AnalyticsRvBtnParam { btnName = BtnClick.BtnNameEnum.BtnNameRvBtn, source = Source }.WithRewardOffer(
                Placement,
                Position
            )
        );
}
