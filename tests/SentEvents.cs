using Device.Analytics;

namespace Tests;

static class SentEvents
{
    /// <summary>The values of those keys in each sent event of that name, joined by spaces.</summary>
    public static IEnumerable<string> Of(string name, params string[] keys) =>
        AnalyticsService
            .Instance.Sent.Where(sent => sent.Name == name)
            .Select(sent => string.Join(' ', keys.Select(key => sent.Pairs.Find(pair => pair.key == key).value)));
}
