namespace Device.Analytics;

/// <summary>An event as it was sent, its pairs in the order in which they were added.</summary>
public sealed record AnalyticsEvent(string Name)
{
    static readonly string[] receiverNames = ["AppsFlyer", "Facebook", "Firebase", "Harvolt"];

    public List<(string key, object value)> Pairs { get; } = [];
    public DateTime Time { get; set; }

    /// <summary>A bit mask in the order of the receiver names.</summary>
    public int Receivers { get; set; }

    public IEnumerable<string> ReceiverNames => receiverNames.Where((_, bit) => (Receivers & 1 << bit) != 0);
}
