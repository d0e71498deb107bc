using Game.Ads;
using Game.Ads.Offers;
using Game.Analytics.Counters;
using Game.Analytics.Experiments;

namespace Game.Modes.Hud;

/// <summary>Shows the floating offer that follows a large clear, and starts a new player's ads.</summary>
/// <param name="fallTarget">Gives the node to which the offer's rotate items fly.</param>
sealed class HudAds(Func<Node> fallTarget)
{
    public FloatWindowRewardUI FloatWindow { get; } = new();

    static GameAdManager Ads => GameAdManager.Instance;

    public void Apply()
    {
        EventBus.Register(this, EventDef.Show_Float_Window_Reward, _ => ShowFloatWindow());
        EventBus.Register(this, TimeManager.DAY_CHANGED, _ => Ads.AddFloatWindowRewardVideoDetector());
        FloatWindow.Apply();
        Ads.AddFloatWindowRewardVideoDetector();
    }

    public void DisApply()
    {
        EventBus.Unregister(this);
        FloatWindow.DisApply();
        Ads.RemoveFloatWindowRewardVideoDetector();
    }

    void ShowFloatWindow()
    {
        if (ScorePageUI.IsInFront)
            FloatWindow.Show(fallTarget());
    }

    /// <summary>On the first launch, ads are not loaded before the third game unless an experiment says so.</summary>
    /// <param name="owner">The node on which the loading runs.</param>
    public static void LoadAfterFirstGames(int games, Node owner)
    {
        var fromFirstGame = GameABTest.IsBannerFirst();
        if (!fromFirstGame && games != 3)
            return;
        if (GameStatistics.Instance.Query(GameStatistics.Group.ALL_TIME, DataKind.SCREEN_SPLASH) != 1)
            return;
        var reason = fromFirstGame ? "New user first start" : "After Three Game Begin";
        owner.App.Log.Info($"GameAd: Load Ads after tutorial. - ABTest, {reason}");
        owner.Run(Ads.LoadAdsAfterTutorial());
    }
}
