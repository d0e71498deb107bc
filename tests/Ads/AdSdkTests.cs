/*
 * Tests how ad messages, loads, failures and counts travel through the game's ad code, with
 * AdService set to fill, refuse or stay silent. One Listener takes all three listener roles and
 * writes what it hears into a single list, so a test can check both content and order. Init
 * registers it with the SDK and for the video placement. Time passes only as the tests run frames
 * or set the clock.
 */
using Device.Ads;
using Game.Ads;
using Game.Ads.Counters;
using Game.Ads.Sdk;
using static Game.Ads.GameAdsDefine;

namespace Tests.Ads;

public sealed class AdSdkTests : RunningGame
{
    const string Video = PlacementId.RotateVideo;

    readonly Listener listener = new();

    static OskaroAd Sdk => OskaroAd.Get();

    sealed class Listener : IADListener, IInitListener, IEventListener
    {
        public readonly List<string> Heard = [];

        public override void OnADLoaded(string platform) => Heard.Add("loaded");

        public override void OnError(string platform, AdError adError) => Heard.Add($"{platform} {adError}");

        public void OnSuccess() => Heard.Add("started");

        public void OnError(AdError adError) => Heard.Add($"{adError}");

        public void SendEvent(string? eventName, Dictionary<string, object?>? dict) =>
            Heard.Add(eventName + Json.Text(dict));

        public void SetEventProperty(string key, string value) => Heard.Add($"{key}={value}");
    }

    void Init()
    {
        Sdk.Init(new OskaroAdSettings().SetProductionId("1").SetInitListener(listener).SetEventListener(listener));
        Sdk.SetADListener(Video, listener);
    }

    /// <summary>
    /// An empty last argument means that nothing may be heard. The first row shows that the error
    /// text is split at its colons and that the third part is dropped. In the IsValid rows the
    /// number picks the question, counted from 1: "True 2" answers the second, and "true 3" answers
    /// nobody because only two were asked.
    /// </summary>
    [Theory]
    [InlineData("Listener", "OnInitError", "1001:adsdk init fail:more", "errorCode=1001:msg=adsdk init fail")]
    [InlineData("Listener", "OnInitError", "", "errorCode=0:msg=null")]
    [InlineData("Listener", "SendEvent", """{"eventNameKey":"x","a":1}""", """x{"a":1}""")]
    [InlineData("Listener", "SendEvent", "[", "")]
    [InlineData("Listener", "SetEventProperty", """{"EventPropertyKey":"k","EventPropertyValue":"v"}""", "k=v")]
    [InlineData("Listener", "GetCurrentLtv", "0.35", "ltv 0.35")]
    [InlineData("Listener", "OnAdImpression", """{"Platform":"MAX","Ecpm":2.5}""", "max 2.5")]
    [InlineData("Listener", "OnAdImpression", """{"Platform":"other","Ecpm":1}""", "unknown 1")]
    [InlineData("Listener", "OnAdImpression", """{"Platform":"max"}""", "")]
    [InlineData(Video, "OnError", """{"platform":"p","code":"270","msg":"timeout"}""", "p errorCode=270:msg=timeout")]
    [InlineData(Video, "OnError", """{"platform":"p","code":"x","msg":"timeout"}""", "")]
    [InlineData(Video, "IsValid", "True 2", "second True")]
    [InlineData(Video, "IsValid", "true 3", "")]
    [InlineData(Video, "IsValid", "perhaps 1", "")]
    [InlineData(Video, "IsReady", "true 1", "")]
    public void A_message_reaches_its_listener_unless_it_is_malformed(
        string to,
        string method,
        string text,
        string heard
    )
    {
        // Keeps the service's own answers out of the list, so it holds only what the message below
        // causes.
        AdService.Instance.Responder.Silent = true;
        Init();
        Sdk.GetLtv(value => listener.Heard.Add($"ltv {value}"));
        Sdk.SetAdImpressionListener(paid => listener.Heard.Add($"{paid.Platform} {paid.Ecpm}"));
        // Both questions name the same placement, so only the number in the reply can tell them
        // apart.
        Sdk.IsValid(Video, "", valid => listener.Heard.Add($"first {valid}"));
        Sdk.IsValid(Video, "", valid => listener.Heard.Add($"second {valid}"));
        // The receiver's name is this prefix and either "Listener" or the placement, which is how
        // errors of one placement find their listener.
        App.Phone.Send("EventCallback_" + to, method, text);
        Game.Run(0);
        Assert.Equal(heard, string.Join(", ", listener.Heard));
    }

    [Fact]
    public void After_no_fill_the_service_loads_again_by_itself()
    {
        // With no rewarded fill the first load fails, which gives the "no fill" entry in the list.
        AdService.Instance.Fill = new(true, true, Rewarded: false);
        Init();
        Sdk.Load(Video);
        Game.Run(seconds: 6);
        AdService.Instance.Fill = new(true, true, Rewarded: true);
        // Restoring the fill makes nothing ready at once. The service's own retry is expected in
        // the three seconds that follow.
        Assert.False(AdService.Instance.IsReady(Video));
        Game.Run(seconds: 3);
        Sdk.Load(Video);
        Assert.True(AdService.Instance.IsReady(Video));
        Assert.Equal(["started", "engineads errorCode=1200:msg=no fill", "loaded"], listener.Heard);
    }

    [Fact]
    public void A_service_that_failed_to_start_still_answers_every_question()
    {
        AdService.Instance.Responder.Refuses = true;
        GameAdManager.Create().Init(isDebug: false);
        GameAdManager.Instance.Loader.LoadRewardAds();
        Game.Run(seconds: 1);
        List<bool> answers = [];
        GameAdManager.Instance.IsVideoValid(Video, "", answers.Add);
        // This question is cancelled before a frame runs, so the list must hold the first answer
        // alone.
        GameAdManager.Instance.IsVideoValid(Video, "", answers.Add).Cancell();
        Game.Run(0);
        Assert.Equal([false], answers);
        Assert.False(GameAdManager.Instance.Initialized);
        Assert.Equal(["AdInitListener.OnError: errorCode=1001:msg=adsdk init fail"], TakeErrors());
    }

    // Counted on Wednesday, 10 July 2024, at noon. The counts are those of the day, week, month, year and all time.
    [Theory]
    [InlineData("2024-07-11 11:59", "2 2 2 2 2")]
    [InlineData("2024-07-11 12:00", "0 2 2 2 2")]
    [InlineData("2024-07-15 12:00", "0 0 2 2 2")]
    [InlineData("2025-07-10 12:00", "0 0 0 0 2")]
    public void Counts_survive_a_restart_until_their_period_ends(string later, string counts)
    {
        StaticsDataManager.Instance.ReportInter(Position.EndGameInter);
        StaticsDataManager.Instance.ReportInter(Position.EndGameInter);
        // A video at the same position must not count as an interstitial, so the expected number
        // stays 2.
        StaticsDataManager.Instance.ReportVideo(Position.EndGameInter);
        StaticsDataManager.Instance.Save();
        SetTime(later);
        Restart();
        // GetValues goes by the enum's numeric order, which the expected text follows from day to
        // all time. The rows show that a day lasts 24 hours from the count, not until midnight: at
        // 11:59 the next day it still holds 2, at 12:00 it holds 0. The week is already over on
        // Monday, five days later.
        var found = Enum.GetValues<StaticsDataManager.Session>()
            .Select(static period => StaticsDataManager.Instance.QueryInter(period, Position.EndGameInter));
        Assert.Equal(counts, string.Join(' ', found));
    }
}
