/*
 * Configures a revenue event in a helper class on the phone. Init gathers the event's name, media
 * source tag, day ranges and the age of the install into a CustomGrtData, and the Android
 * implementation passes them on through several calls. SetMediaSource can replace the media source
 * later without repeating the rest.
 */
using Engine.Platform;

namespace Game.Ads.Sdk;

/// <summary>Tells the SDK how to turn impressions into revenue events of its own.</summary>
public static class AdImpressionGrt
{
    static readonly IAdImpressionGrt sdk = new AdImpressionGrtImpAndroid();

    /// <summary>
    /// In debug mode a fixed test tag replaces the one from the app's keys. A media source that is
    /// still unknown is sent as empty text, not as null.
    /// </summary>
    public static void Init(string? mediaSource, bool isDebug) =>
        sdk.InitCustomGrtData(
            new(
                "grt_client_revenue",
                isDebug ? "appsflyer_sdk_test_int" : App.Current.Settings.Keys.AdRevenueMediaSource,
                FirebaseDays: (0, 8),
                AttributionDays: (0, 31),
                GetLivingDays(),
                AfEventNames: ["grt_30_adsvalue_5000"],
                mediaSource ?? ""
            )
        );

    public static void SetMediaSource(string mediaSource) => sdk.SetMediaSource(mediaSource);

    /// <summary>
    /// Counts calendar days, not spans of 24 hours, because both times are cut to their dates: a
    /// first launch at 23:50 gives 1 at 00:10 the next day.
    /// </summary>
    public static int GetLivingDays() =>
        (App.Current.Clock.Now.Date - Env.FirstLaunchDateInSecond.ConvertToDateTime().Date).Days;
}

/// <summary>The revenue event. Its two ranges are the days of the install's life on which each service gets it.</summary>
public sealed record CustomGrtData(
    string EventName,
    string MediaSourceTag,
    (int From, int To) FirebaseDays,
    (int From, int To) AttributionDays,
    int LivingDays,
    string[] AfEventNames,
    string MediaSource
);

public interface IAdImpressionGrt
{
    void InitCustomGrtData(CustomGrtData grt);
    void SetMediaSource(string mediaSource);
    void SetGrtEventCountry(string country);
    void SetAdImpressionEventCountry(string country);
}

public sealed class AdImpressionGrtImpAndroid : IAdImpressionGrt
{
    public const string EventHelperClassName = "com.quindle.engine.adsdk.analytcs_delegate.CustomEventHelper";

    static PhoneClass Helper => App.Current.Phone.Class(EventHelperClassName);

    public void InitCustomGrtData(CustomGrtData grt)
    {
        App.Current.Log.Info("设置grt_client_revenue指定的mediasource：" + grt.MediaSourceTag);
        // The name, tag and both day ranges travel in one call. The age, the event names as JSON
        // text and the media source each have a setter of their own.
        var init = Helper.Method<Action<string, string, int, int, int, int>>("initCustomGrtData");
        var (firebase, attribution) = (grt.FirebaseDays, grt.AttributionDays);
        init(grt.EventName, grt.MediaSourceTag, firebase.From, firebase.To, attribution.From, attribution.To);
        Helper.Method<Action<int>>("setLiveDay")(grt.LivingDays);
        Helper.Method<Action<string>>("setGrtAFEventNames")(Json.Text(grt.AfEventNames));
        Helper.Method<Action<string>>("setMediaSource")(grt.MediaSource);
    }

    public void SetMediaSource(string mediaSource) => Set("setMediaSource", mediaSource);

    public void SetGrtEventCountry(string country) => Set("setGrtEventCountry", country);

    public void SetAdImpressionEventCountry(string country) => Set("setAdImpressionEventCountry", country);

    /// <summary>
    /// Logs after the call, so a line in the log means that the setter returned without throwing.
    /// </summary>
    static void Set(string setter, string value)
    {
        Helper.Method<Action<string>>(setter)(value);
        App.Current.Log.Info($"{setter}:{value}");
    }
}
