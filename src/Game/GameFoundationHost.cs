using Game.Ads;
using Game.Analytics.Experiments;
using Game.Platform;

namespace Game;

/// <summary>Connects Foundation to the experiments, the crash reporter and the ads.</summary>
sealed class GameFoundationHost : IFoundationHost
{
    public string Country => ABTestManager.GetCountry();
    public bool IsHolderForbidden => GameABTest.IsForbidHolder();
    public string? AdValueOverride => GameABTest.GetNewInterPriceRule();

    public void ReportException(Exception exception) =>
        CrashReporter.Report(exception.Message, exception.StackTrace ?? "", LogLevel.Error);

    public void OnDayChanged()
    {
        if (GameAdManager.Exists)
            GameAdManager.Instance.UpdateBannerAdWhenDayChange();
    }
}
