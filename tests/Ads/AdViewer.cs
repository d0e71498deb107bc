using Device.Ads;
using Engine.Web;
using Game.Ads;
using Vorlet;

namespace Tests.Ads;

/// <summary>Gives a test ads, which it has none of otherwise, and sits through them.</summary>
public static class AdViewer
{
    /// <summary>Runs until a video is ready and the detectors know it. Call it again to wait for the next one.</summary>
    public static void OfferVideo(this HeadlessGame game, string placement = GameAdsDefine.PlacementId.RotateVideo)
    {
        if (!game.App.Network.IsReachable)
            game.App.Network.Use(new ServerlessConnection());
        AdService.Instance.Fill = AdService.Instance.Fill with { Rewarded = true };
        game.Load(GameAdsDefine.PlacementId.RotateVideo);
        game.Load(placement);
        game.RunUntil(GameAdManager.Instance.IsRevivalVideoValid);
    }

    /// <summary>Lets no further video load. One that is ready stays ready.</summary>
    public static void StopVideos(this HeadlessGame game) =>
        AdService.Instance.Fill = AdService.Instance.Fill with { Rewarded = false };

    /// <summary>Lifts what spares the player, and runs until an interstitial is ready.</summary>
    public static void OfferInterstitial(
        this HeadlessGame game,
        string placement = GameAdsDefine.PlacementId.MainPageInterstitial
    )
    {
        AdService.Instance.Fill = AdService.Instance.Fill with { Interstitial = true };
        AdService.Instance.SecondsBetweenInterstitials = 0;
        GameAdManager.Instance.SetAdProtect(false);
        game.Load(placement);
    }

    /// <summary>Waits through the notice for the ad that has been asked for.</summary>
    public static FullScreenAd WaitForAd(this HeadlessGame game)
    {
        game.RunUntil(() => game.App.SystemLayer.FrontPanel is FullScreenAd, seconds: 5);
        return (FullScreenAd)game.App.SystemLayer.FrontPanel!;
    }

    /// <summary>Waits for the ad, watches it to its end and returns to the game.</summary>
    public static void WatchAd(this HeadlessGame game)
    {
        var ad = game.WaitForAd();
        game.RunUntil(() => ad.Watched);
        if (!ad.Destroyed)
            game.Tap(ad.Close);
        game.Run(0);
    }

    /// <summary>Waits for the ad and closes it at once.</summary>
    public static void CloseAdEarly(this HeadlessGame game) => game.Tap(game.WaitForAd().Close);

    static void Load(this HeadlessGame game, string placement)
    {
        Game.Ads.Sdk.OskaroAd.Get().Load(placement);
        game.RunUntil(() => AdService.Instance.IsReady(placement));
    }

    /// <summary>The detectors ask only while there is a network. This is one on which no server answers.</summary>
    sealed class ServerlessConnection : IConnection
    {
        public string ServerAddress => "http://localhost";
        public bool IsReachable => true;

        public Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
            Task.FromException<HttpResponseMessage>(new HttpRequestException("No server answers."));

        public void Dispose() { }
    }
}
