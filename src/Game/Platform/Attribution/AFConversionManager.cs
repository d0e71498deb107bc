using System.Text.Json;
using Game.Ads.Sdk;
using Game.Analytics.Bridge;
using Game.Analytics.Experiments;

namespace Game.Platform.Attribution;

/// <summary>Knows where the install came from, and caches that so that the next launch has it from the start.</summary>
public sealed class AFConversionManager
{
    public const string AFConversionStorageKey = "af_conversion_storage_cache";

    static readonly PerRun<AFConversionManager> instance = new(static () => new());

    Action<AfData>? listeners;
    bool isLowCampaign;

    /// <summary>Null before <see cref="Init"/>.</summary>
    public AfData? AfData { get; private set; }

    public static AFConversionManager Get() => instance.Value;

    public static bool IsLowCampaign() => Get().isLowCampaign;

    public void Init()
    {
        if (AFConversionDataListener.GetData() is { Count: > 0 } delivered)
            OnReceiveConversionData(delivered);
        else
            UpdateData(LoadFromCache());
        AFConversionDataListener.SetListener(OnReceiveConversionData);
    }

    /// <summary>The listener is called at once if a record exists, and again on every delivery.</summary>
    public void AddListener(Action<AfData> listener)
    {
        listeners += listener;
        if (AfData != null)
            listener(AfData);
    }

    public void OnReceiveConversionData(Dictionary<string, object?>? conversion)
    {
        if (conversion == null)
            return;
        UpdateData(conversion);
        Json.SaveToPrefs(AFConversionStorageKey, conversion);
    }

    void UpdateData(Dictionary<string, object?> conversion)
    {
        AfData = AfData.Create(conversion);
        isLowCampaign = AppsflyerDef.LowCampaignId.Contains(AfData.CampaignId);
        listeners?.Invoke(AfData);
    }

    static Dictionary<string, object?> LoadFromCache()
    {
        var cached = App.Current.Prefs.GetText(AFConversionStorageKey);
        try
        {
            return cached == "" ? [] : Json.ReadMap(cached);
        }
        catch (JsonException e)
        {
            App.Current.Log.Warn($"[Attribution] The cache could not be read: {e.Message}");
            return [];
        }
    }

    public void SetDebugCampaignId(string campaignId) =>
        isLowCampaign = AppsflyerDef.LowCampaignId.Contains(campaignId);

    /// <summary>Tells the ads and the experiments of a made-up install from a low campaign.</summary>
    public static void DebugAFCallback()
    {
        var install = new AfData("Non-organic", "dddd", AppsflyerDef.LowCampaignId.ElementAtOrDefault(3) ?? "");
        OskaroAd.Get().RequestForCampaign(install.MediaSource, install.CampaignId, install.AfStatus);
        ABTestManager.Instance.SetAfParams(install.AfStatus, install.MediaSource, install.CampaignId);
    }
}
