/*
 * CheckConfigOpen joins the separate conditions and stops at the first that fails. They read the
 * app version, device language, days of play, country and attribution at the time of the call, so
 * the result for one survey can change later. CheckTime is not among them and has to be called
 * separately.
 */
using Game.Analytics.Experiments;
using Game.Platform.Attribution;
using Game.Platform.DeviceTools;
using static Game.Foundation.VersionTools;

namespace Game.Surveys.Configuration;

/// <summary>Decides whether a survey is meant for this player. A condition that is left empty admits everybody.</summary>
public static class SurveyChecker
{
    static GameVersion AppVersion => new(App.Current.Setup.Version);
    /// <summary>
    /// May be null. A survey that names a campaign or media source is then refused, since null
    /// equals no filled text.
    /// </summary>
    static AfData? Attribution => AFConversionManager.Get().AfData;

    public static bool CheckConfigOpen(SurveyConfig config) =>
        config is { Id: not 0, IsReleased: true }
        && CheckAbTest(config.ABTest)
        && CheckLanguage(config.Language)
        && CheckLivingDays(config.Livingdays)
        && CheckAppVersion(config.minVersion, config.maxVersion)
        && CheckCountry(config.Country)
        && CheckCampaign(config.Campaign)
        && CheckMediaSource(config.MediaSource);

    /// <summary>
    /// Both ends count: with 10 to 20, the times 10 and 20 are inside. All three values must use
    /// the same unit.
    /// </summary>
    public static bool CheckTime(long current, long start, long end) => start <= current && current <= end;

    public static bool CheckAbTest(string? key) =>
        string.IsNullOrEmpty(key) || GameABTest.HasPreferenceWithValue(key, "1");

    public static bool CheckLanguage(string[]? languages) =>
        languages is null or [] || languages.Contains(NativeUtils.GetDeviceLanguage());

    /// <summary>
    /// A minimum: 3 admits a player from a day count of 3 on, and there is no upper limit.
    /// </summary>
    public static bool CheckLivingDays(int days) => Env.LifeDayCount >= days;

    public static bool CheckAppVersion(string? min, string? max) => CheckMinVersion(min) && CheckMaxVersion(max);

    public static bool CheckMinVersion(string? min) => string.IsNullOrEmpty(min) || IsSameOrLater(AppVersion, new(min));

    /// <summary>
    /// The arguments are in the opposite order to CheckMinVersion: here the limit must be the same
    /// as or later than the app, so the limit itself is still admitted.
    /// </summary>
    public static bool CheckMaxVersion(string? max) => string.IsNullOrEmpty(max) || IsSameOrLater(new(max), AppVersion);

    public static bool CheckCountry(string[]? countries) =>
        countries is null or [] || countries.Contains(ABTestManager.GetCountry());

    public static bool CheckCampaign(string? campaign) =>
        string.IsNullOrEmpty(campaign) || campaign == Attribution?.CampaignId;

    public static bool CheckMediaSource(string? source) =>
        string.IsNullOrEmpty(source) || source == Attribution?.MediaSource;
}
