namespace Game.Analytics;

/// <summary>The services that receive an event.</summary>
[Flags]
public enum AnalyticsPlatform
{
    None = 0,
    AppsFlyer = 1,
    Facebook = 2,
    Firebase = 4,

    /// <summary>The publisher's own analytics backend.</summary>
    Harvolt = 8,
    All = AppsFlyer | Facebook | Firebase | Harvolt,
}
