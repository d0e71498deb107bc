namespace Game.Analytics;

/// <summary>Who receives an event.</summary>
[Flags]
public enum AnalyticsPlatform
{
    None = 0,
    AppsFlyer = 1,
    Facebook = 2,
    Firebase = 4,

    /// <summary>The maker's own.</summary>
    Harvolt = 8,
    All = AppsFlyer | Facebook | Firebase | Harvolt,
}
