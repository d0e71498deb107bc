using Device.Analytics;

namespace Tests.Ads;

static class JournalReader
{
    /// <summary>The events that have this value under any key, by name and in the order in which they were sent.</summary>
    public static string EventsWith(string value) =>
        string.Join(
            ' ',
            AnalyticsService
                .Instance.Sent.Where(sent => sent.Pairs.Exists(pair => value.Equals(pair.value)))
                .Select(static sent => sent.Name)
        );
}
