using Game.Ads;
using Game.Analytics.Experiments;
using Game.Platform.DeviceTools;

namespace Game;

/// <summary>Connects Foundation to the experiments, the crash reporter and the ads.</summary>
sealed class GameFoundationHost : IFoundationHost
{
    public string Country => ABTestManager.GetCountry();
    public bool IsTablet => PlatformTools.Instance.IsTablet();
    public bool IsHolderForbidden => GameABTest.IsForbidHolder();
    public string? AdValueOverride => GameABTest.GetNewInterPriceRule();

    // The crash reporter listens to the log, so this both logs and reports the exception, once.
    public void ReportException(Exception exception) =>
        App.Current.Log.Error(exception.Message, exception.StackTrace ?? "");

    public void OnDayChanged()
    {
        if (GameAdManager.Exists)
            GameAdManager.Instance.UpdateBannerAdWhenDayChange();
    }
}
