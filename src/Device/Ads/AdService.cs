/*
 * Stands in for the phone's ad SDK by registering classes whose methods the game calls by name. A
 * call finds or creates the Placement for its id, and answers go back as messages through the
 * Responder. OnUpdate drives everything that takes time: it lets placements finish loading and
 * makes the banner on screen match the latest request. Full-screen ads are instead put up by Show,
 * which runs later than the call that asked for it. Until Init has succeeded OnUpdate does
 * nothing, so no ad loads and no banner appears.
 */
using Device.Kit;
using Engine.Platform;

namespace Device.Ads;

/// <summary>Serves plainly marked placeholders in place of ads. Refusing, it fails to start and never loads anything.</summary>
public sealed class AdService : DeviceService<AdService>
{
    /// <summary>
    /// The names under this prefix, odd spellings included, are what the game looks classes and
    /// methods up by, so they have to match it exactly.
    /// </summary>
    const string Package = "com.quindle.engine.adsdk.";
    const int TopSide = 1;

    /// <summary>The size of a banner is given in the service's own unit, which is this many canvas units.</summary>
    const float BannerUnit = 2;

    readonly Dictionary<string, Placement> placements = [];
    readonly Creatives creatives = new();
    readonly AdRevenue revenue;
    string mainReceiver = "";
    bool started;
    /// <summary>
    /// In canvas units, and shared by all banner placements. A banner takes its height when it is
    /// created, so a change shows only on the next one.
    /// </summary>
    float bannerHeight = 50 * BannerUnit;
    /// <summary>
    /// The request is what the game wants, the banner is what is on screen. The bridge only sets
    /// the request, and UpdateBanner alone creates and destroys the banner.
    /// </summary>
    BannerRequest? bannerRequest;
    BannerAd? banner;

    sealed record BannerRequest(Placement Placement, string Position, bool AtTop, float Offset);

    public AdService() => revenue = new(Responder);

    /// <summary>Which kinds of ad there are to give. It starts as the settings say.</summary>
    public AdFill Fill { get; set; } = App.Current.Settings.AdFill;

    /// <summary>Like a real network, it does not show interstitials in quick succession.</summary>
    public int SecondsBetweenInterstitials { get; set; } = App.Current.Settings.SecondsBetweenInterstitials;

    /// <summary>The real time from which there are interstitials again.</summary>
    internal double NextInterstitial { get; private set; }

    /// <summary>
    /// Converts between the game's pixels and canvas units: at a scale of 1.5, 120 pixels are 80
    /// units.
    /// </summary>
    float PixelsPerUnit => App.Stage.Viewport.Scale;

    protected override void OnWake()
    {
        App.Phone.Add(Bridge());
        App.Phone.Add(BridgeSettings());
        App.Phone.Add(CustomEventHelper());
    }

    /// <summary>
    /// The lambdas' parameters spell out the signature of each bridge method, so they stay even
    /// where the value is not used, as with position and showId in the readiness questions. Hiding
    /// a banner just clears the request; the next update removes it.
    /// </summary>
    PhoneClass Bridge() =>
        new(Package + "AdSdkBridge")
        {
            ["init"] = Init,
            ["setADListener"] = void (string id, string receiver) => PlacementOf(id).Receiver = receiver,
            ["load"] = (string id) => PlacementOf(id).Load(),
            ["isValid"] = (string id, string position, string receiver, int question) =>
                Answer("IsValid", id, receiver, question),
            ["isReady"] = (string id, string position, string showId, string receiver, int question) =>
                Answer("IsReady", id, receiver, question),
            ["show"] = (string id, string position, string showId) =>
                Responder.Later(() => Show(PlacementOf(id), position, showId)),
            ["setBannerSize"] = void (string id, int size) => bannerHeight = size * BannerUnit,
            ["getBannerHeightPixel"] = (string id) => bannerHeight * PixelsPerUnit,
            ["getBannerOffsetPixel"] = (string id) => (bannerRequest?.Offset ?? 0) * PixelsPerUnit,
            ["showBanner"] = ShowBanner,
            ["hideBanner"] = void (string id) => bannerRequest = null,
            ["getLtv"] = revenue.SendLifetimeValue,
            ["setAdImpressionListener"] = void (string receiver) => revenue.ImpressionReceiver = receiver,
            ["showNetworkDebugger"] = () => Responder.Later(ShowPlacements),
            // The placeholders are silent, and the same for everybody.
            ["setMuteAd"] = (bool mute) => { },
            ["requestForCampaign"] = (string? mediaSource, string? campaignId, string? status) => { },
        };

    PhoneClass BridgeSettings()
    {
        // One receiver gets both the result of Init and the revenue events, so it is stored in two
        // places.
        var settings = new PhoneClass(Package + "AdSdkBridgeSettings")
        {
            ["setInitListenerCallback"] = void (string receiver) => mainReceiver = revenue.EventReceiver = receiver,
            ["setStatsAdImpression"] = void (bool report) => revenue.ReportsImpressions = report,
        };
        // These setters have no effect here but must exist, because the game calls them. They are
        // grouped by the type of their argument.
        Ignore<string>(settings, "setProductionId", "setLocalDomainConfigPath", "setLocalUacPath", "setUuid");
        Ignore<string>(settings, "setMediaSource", "setCampaignId", "setAfStatus", "setAbTestJson");
        Ignore<bool>(settings, "setDebug", "setShowLog", "setTestMode", "setForceLocal");
        Ignore<long>(settings, "setInstallTime");
        return settings;
    }

    static PhoneClass CustomEventHelper()
    {
        var helper = new PhoneClass(Package + "analytcs_delegate.CustomEventHelper")
        {
            ["initCustomGrtData"] = (string name, string tag, int from, int to, int afFrom, int afTo) => { },
        };
        Ignore<int>(helper, "setLiveDay");
        Ignore<string>(
            helper,
            "setGrtAFEventNames",
            "setMediaSource",
            "setGrtEventCountry",
            "setAdImpressionEventCountry"
        );
        return helper;
    }

    /// <summary>
    /// T gives the empty method the parameter type with which the game calls it.
    /// </summary>
    static void Ignore<T>(PhoneClass target, params ReadOnlySpan<string> setters)
    {
        foreach (var setter in setters)
            target[setter] = static (T value) => { };
    }

    /// <summary>Whether the placement holds an ad that could be shown now.</summary>
    public bool IsReady(string placementId) => PlacementOf(placementId).IsReady;

    /// <summary>
    /// Creates a placement on first mention, so calls may come in any order, such as a listener
    /// being set before the load. Even asking whether an id is ready registers it.
    /// </summary>
    Placement PlacementOf(string id)
    {
        if (!placements.TryGetValue(id, out var placement))
            placements[id] = placement = new(id, this);
        return placement;
    }

    /// <summary>
    /// Takes the Responder's refusal as it is at this moment. The game hears the outcome as a
    /// message, so the listener has to be set first.
    /// </summary>
    void Init()
    {
        started = !Responder.Refuses;
        if (started)
            Responder.Send(mainReceiver, "OnInitSuccess");
        else
            Responder.Send(mainReceiver, "OnInitError", "1001:adsdk init fail");
    }

    /// <summary>
    /// The number of the question goes back with the answer, as in "true 7", so that the game can
    /// match the two.
    /// </summary>
    void Answer(string method, string placementId, string receiver, int question) =>
        Responder.Send(receiver, method, $"{(IsReady(placementId) ? "true" : "false")} {question}");

    protected override void OnUpdate()
    {
        if (!started)
            return;
        // No placement may be added during this loop, since adding to a Dictionary ends its
        // enumeration with an exception.
        foreach (var (_, placement) in placements)
            placement.Update();
        UpdateBanner();
    }

    void Show(Placement placement, string position, string showId)
    {
        // Readiness is checked here and not when the game calls, because the ad may have been used
        // up or the fill changed in between.
        if (!placement.IsReady)
        {
            placement.SendError(1100, "try to show an invalid ad");
            return;
        }
        // Uses up the ad before it appears, so a second request for the same placement gets error
        // 1100. FullScreenAd asks for a new one when it closes.
        placement.Empty();
        // The pause holds for all interstitial placements together. With 30 seconds, one shown at
        // real time 100 keeps IsReady false for each of them until 130.
        if (placement.Kind == AdKind.Interstitial)
            NextInterstitial = App.Clock.RealTime + SecondsBetweenInterstitials;
        // The ids are shown on the ad itself only in debug mode.
        var details = App.Settings.Debug ? $"{placement.Id} · {position} · {showId}" : "";
        App.SystemLayer.Add(new FullScreenAd(placement, creatives.Next(), details));
        CountImpression(placement, position);
    }

    /// <summary>
    /// Only records the wish, replacing any earlier one. The offset comes in pixels and is kept in
    /// canvas units, measured from the chosen screen edge or, if asked, from the edge of the safe
    /// area.
    /// </summary>
    void ShowBanner(string id, int side, int offsetPixels, string position, bool fromSafeArea)
    {
        var atTop = side == TopSide;
        var inset = atTop ? App.Device.SafeArea.Top : App.Device.SafeArea.Bottom;
        bannerRequest = new(
            PlacementOf(id),
            position,
            atTop,
            offsetPixels / PixelsPerUnit + (fromSafeArea ? inset : 0)
        );
    }

    void UpdateBanner()
    {
        // Covers both a hidden banner and one whose placement has no ad, for instance because Fill
        // was switched off. The request survives the latter, so the banner comes back once there
        // is an ad.
        if (bannerRequest is not { Placement.IsReady: true } request)
        {
            banner?.Destroy();
            banner = null;
            return;
        }
        // A banner that is already up is kept, so an impression is counted once for each time one
        // appears, not once per frame.
        if (banner == null)
        {
            banner = App.SystemLayer.Add(new BannerAd(request.Placement, creatives.Next(), bannerHeight));
            CountImpression(request.Placement, request.Position);
        }
        // Runs on every update, so a new side or offset moves the banner without recreating it.
        banner.Place(request.AtTop, request.Offset);
    }

    void CountImpression(Placement placement, string position)
    {
        placement.Send("OnADShow");
        revenue.Count(placement, position);
    }

    /// <summary>
    /// Lists the placements that the game has mentioned so far, for ten seconds.
    /// </summary>
    void ShowPlacements()
    {
        var lines = placements.Values.Select(static p => $"{p.Id}: {(p.IsReady ? "ready" : "empty")}");
        App.SystemLayer.Add(new PlainBanner("Ad placements", string.Join('\n', lines)) { SecondsLeft = 10 });
    }
}
