using Engine.Platform;

namespace Game.Ads.Sdk;

/// <summary>Tells the SDK how to turn impressions into revenue events of its own.</summary>
public static class AdImpressionGrt
{
    static readonly IAdImpressionGrt sdk = new AdImpressionGrtImpAndroid();

    public static void Init(string? mediaSource, bool isDebug) =>
        sdk.InitCustomGrtData(
            "grt_client_revenue",
            isDebug ? "appsflyer_sdk_test_int" : App.Current.Settings.Keys.AdRevenueMediaSource,
            firebaseDays: (0, 8),
            attributionDays: (0, 31),
            GetLivingDays(),
            afEventNames: ["grt_30_adsvalue_5000"],
            mediaSource ?? ""
        );

    public static void SetMediaSource(string mediaSource) => sdk.SetMediaSource(mediaSource);

    public static int GetLivingDays() =>
        (App.Current.Clock.Now.Date - Env.FirstLaunchDateInSecond.ConvertToDateTime().Date).Days;
}

public interface IAdImpressionGrt
{
    /// <summary>The two ranges are the days of the install's life on which each service gets the event.</summary>
    void InitCustomGrtData(
        string eventName,
        string mediaSourceTag,
        (int From, int To) firebaseDays,
        (int From, int To) attributionDays,
        int livingDays,
        string[] afEventNames,
        string mediaSource
    );
    void SetMediaSource(string mediaSource);
    void SetGrtEventCountry(string country);
    void SetAdImpressionEventCountry(string country);
}

public sealed class AdImpressionGrtImpAndroid : IAdImpressionGrt
{
    public const string EventHelperClassName = "com.quindle.engine.adsdk.analytcs_delegate.CustomEventHelper";

    static PhoneClass Helper => App.Current.Phone.Class(EventHelperClassName);

    public void InitCustomGrtData(
        string eventName,
        string mediaSourceTag,
        (int From, int To) firebaseDays,
        (int From, int To) attributionDays,
        int livingDays,
        string[] afEventNames,
        string mediaSource
    )
    {
        App.Current.Log.Info("设置grt_client_revenue指定的mediasource：" + mediaSourceTag);
        var init = Helper.Method<Action<string, string, int, int, int, int>>("initCustomGrtData");
        init(eventName, mediaSourceTag, firebaseDays.From, firebaseDays.To, attributionDays.From, attributionDays.To);
        Helper.Method<Action<int>>("setLiveDay")(livingDays);
        Helper.Method<Action<string>>("setGrtAFEventNames")(Json.Text(afEventNames));
        Helper.Method<Action<string>>("setMediaSource")(mediaSource);
    }

    public void SetMediaSource(string mediaSource) => Set("setMediaSource", mediaSource);

    public void SetGrtEventCountry(string country) => Set("setGrtEventCountry", country);

    public void SetAdImpressionEventCountry(string country) => Set("setAdImpressionEventCountry", country);

    static void Set(string setter, string value)
    {
        Helper.Method<Action<string>>(setter)(value);
        App.Current.Log.Info($"{setter}:{value}");
    }
}
