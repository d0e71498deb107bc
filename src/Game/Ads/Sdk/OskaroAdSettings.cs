namespace Game.Ads.Sdk;

/// <summary>An experiment's key as the SDK knows it.</summary>
public sealed record AdABTestKey(string Value);

/// <summary>What the ad SDK is started with.</summary>
public sealed class OskaroAdSettings
{
    public string? ProductionId { get; init; }
    public bool IsDebug { get; init; }
    public bool IsTestMode { get; init; }
    public bool IsShowLog { get; init; }
    public bool IsForceLocal => false;
    public bool IsStatsAdImpression { get; init; }
    public IEventListener? EventListener { get; init; }
    public IInitListener? InitListener { get; init; }
    public string? Uuid { get; init; }
    public string? CampaignId { get; init; }
    public string? MediaSource { get; init; }
    public string? AfStatus => null;

    /// <summary>The first launch, in local time.</summary>
    public DateTime InstallTime { get; init; }
    public string? AppStoreUrl { get; init; }
    public string? AppStoreId { get; init; }
    public Dictionary<AdABTestKey, int> ABTestValues { get; } = [];

    public string GetABTestValuesJsonString() =>
        Json.Text(ABTestValues.ToDictionary(static pair => pair.Key.Value, static pair => pair.Value));
}
