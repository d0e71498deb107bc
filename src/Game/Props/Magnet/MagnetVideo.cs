using Game.Ads;
using Game.Ads.Offers;
using Game.Analytics.Actions;
using Game.Analytics.Senders;
using Game.Board.Grid;

namespace Game.Props.Magnet;

/// <summary>The video that earns a magnet, and what analytics are told about its offers.</summary>
static class MagnetVideo
{
    public const string Placement = GameAdsDefine.PlacementId.RotateVideo;

    // The two positions at which it is offered.
    public const string OnButton = GameAdsDefine.Position.MagnetRv;
    public const string InDialog = GameAdsDefine.Position.MagnetRvDialog;

    const string Reward = AnalyticsRvParam.PlacementReward;

    static GameAdManager Ads => GameAdManager.Instance;

    public static string ScreenName(EGameMode mode) => mode == EGameMode.Tradition ? "main_scr" : "hard_main_scr";

    /// <summary>Plays the video, or says that there is none.</summary>
    /// <param name="rewarded">Runs when the magnet has been added.</param>
    public static void Show(string position, Action? rewarded) =>
        Ads.ShowRewardAd(
            Placement,
            position,
            isValidCallback: static isReady =>
            {
                if (!isReady)
                    RewardADFailLogic.Open();
            },
            success: _ =>
            {
                PropManager.Instance.AddPropCount(PropType.Magnet, 1);
                rewarded?.Invoke();
            }
        );

    /// <summary>Begins a new offer. The events that follow carry its id.</summary>
    public static void ReportOffer(string position)
    {
        Ads.CreateAdShowId();
        Analyze.Get<ActionAdVideo>().Show(Placement, position, Ads.AdShowID);
    }

    public static void ReportButtonShow(string screen, string position, string state) =>
        AnalyticsRv.SendRvButtonShow(Ads.AdShowID, Placement, position, Reward, "magnet_btn", screen, state);

    public static void ReportButtonClick(string screen, string result) =>
        AnalyticsBtnClick.MagnetRvClick(Ads.AdShowID, Placement, OnButton, Reward, screen, result);
}
