/*
 * Carries the choices the ad SDK is started with. Each setter runs its assignment through With,
 * which returns the same object, so calls chain in any order and the last value for a setting
 * wins. Nothing is checked here, and an object that was already handed over still changes when a
 * setter is called later. Settings left alone keep their defaults: false, null, empty text or the
 * default date.
 */
namespace Game.Ads.Sdk;

/// <summary>An experiment's key as the SDK knows it.</summary>
public sealed record AdABTestKey(string Value);

/// <summary>What the ad SDK is started with. The setters can be chained.</summary>
public sealed class OskaroAdSettings
{
    /// <summary>
    /// Keys compare by their text, since AdABTestKey is a record, so two instances with the same
    /// Value share one entry.
    /// </summary>
    readonly Dictionary<AdABTestKey, int> abTestValues = [];
    string? productionId;
    bool debug;
    bool testMode;
    bool showLog;
    bool statsAdImpression;
    IEventListener? eventListener;
    IInitListener? initListener;
    string? uuid;
    string? campaignId;
    string? mediaSource;
    DateTime installTime;

    public (string Url, string Id) AppStore { get; private set; } = ("", "");

    public OskaroAdSettings SetProductionId(string? value) => With(() => productionId = value);

    public OskaroAdSettings SetDebug(bool value) => With(() => debug = value);

    public OskaroAdSettings SetTestMode(bool value) => With(() => testMode = value);

    public OskaroAdSettings SetShowLog(bool value) => With(() => showLog = value);

    public OskaroAdSettings SetStatsAdImpression(bool value) => With(() => statsAdImpression = value);

    public OskaroAdSettings SetEventListener(IEventListener? value) => With(() => eventListener = value);

    public OskaroAdSettings SetInitListener(IInitListener? value) => With(() => initListener = value);

    public OskaroAdSettings SetUuid(string? value) => With(() => uuid = value);

    public OskaroAdSettings SetCampaignId(string? value) => With(() => campaignId = value);

    public OskaroAdSettings SetMediaSource(string? value) => With(() => mediaSource = value);

    /// <param name="value">The first launch, in local time.</param>
    public OskaroAdSettings SetInstallTime(DateTime value) => With(() => installTime = value);

    public OskaroAdSettings SetAppStoreUrl(string url, string id) => With(() => AppStore = (url, id));

    public string? GetProductionId() => productionId;

    public bool IsDebug() => debug;

    public bool IsTestMode() => testMode;

    public bool IsShowLog() => showLog;

    public bool IsStatsAdImpression() => statsAdImpression;

    public IEventListener? GetEventListener() => eventListener;

    public IInitListener? GetInitListener() => initListener;

    public string? GetUuid() => uuid;

    public string? GetCampaignId() => campaignId;

    public string? GetMediaSource() => mediaSource;

    /// <summary>
    /// Until SetInstallTime is called this is the default DateTime, the first day of year 1, and
    /// not null.
    /// </summary>
    public DateTime GetInstallTime() => installTime;

    public bool IsForceLocal() => false;

    public string? GetAfStatus() => null;

    /// <summary>
    /// Hands out the dictionary itself, not a copy. There is no setter for experiment values, so
    /// they are added through this reference.
    /// </summary>
    public Dictionary<AdABTestKey, int> GetABTestValues() => abTestValues;

    /// <summary>
    /// Unwraps each key to its text first. Distinct keys have distinct texts, so ToDictionary meets
    /// no duplicate.
    /// </summary>
    public string GetABTestValuesJsonString() =>
        Json.Text(abTestValues.ToDictionary(static pair => pair.Key.Value, static pair => pair.Value));

    OskaroAdSettings With(Action change)
    {
        change();
        return this;
    }
}
