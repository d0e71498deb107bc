/*
 * Collects an event over several calls: the game begins a transaction, adds typed pairs under the
 * number it got back, then sends it with a receiver mask. Sending closes the transaction and
 * passes the event to Record, which stamps it, keeps it in memory and hands it to the journal.
 * Properties skip the transaction and reach Record as events with a single pair, and
 * AttributionEventService passes its own events to the same method.
 */
using Device.Attribution;

namespace Device.Analytics;

/// <summary>Receives the game's events as numbered transactions and writes each sent event to the journal.</summary>
public sealed class AnalyticsService : Manager<AnalyticsService>
{
    const int RecentEventLimit = 500;
    const string IdentifierKey = "uuid";
    const string ReceiverName = "AnalyticsEngineHelper";

    readonly Dictionary<long, AnalyticsEvent> openTransactions = [];
    readonly Queue<AnalyticsEvent> sent = [];
    long lastTransactionId;

    /// <summary>The most recently sent events, oldest first.</summary>
    public IReadOnlyCollection<AnalyticsEvent> Sent => sent;

    protected override void OnWake() =>
        App.Phone.Add(
            new("com.harvolt.engine.analytics.GameAnalytics")
            {
                ["beginTransaction"] = Begin,
                ["addEventPairString"] = Add<string>,
                ["addEventPairInt"] = Add<int>,
                ["addEventPairFloat"] = Add<float>,
                ["addEventPairDouble"] = Add<double>,
                ["addEventPairBool"] = Add<bool>,
                ["send"] = Send,
                ["setUserProperty"] = (string name, string value) => RecordProperty("user property", name, value),
                ["setEventProperty"] = (string name, string value) => RecordProperty("event property", name, value),
                ["setLuid"] = (string id) => RecordProperty("user property", "luid", id),
                ["getUUID"] = GetOrCreateIdentifier,
                ["getAfConversionData"] = AttributionService.Instance.GetConversionData,
                ["getHarvoltId"] = () => App.Phone.Send(ReceiverName, "OnHarvoltIdFetched", GetOrCreateIdentifier()),
            }
        );

    long Begin(string name)
    {
        // Counts up from 1 and takes a new number for each event, so two open events with the same
        // name stay apart.
        openTransactions[++lastTransactionId] = new(name);
        return lastTransactionId;
    }

    /// <summary>
    /// Boxes the value as T, from which the journal later takes its type name: Add&lt;float&gt; is
    /// written as "float". A pair for a number that is not open is dropped with a warning.
    /// </summary>
    void Add<T>(long id, string key, T value) => Find(id)?.Pairs.Add((key, value!));

    void Send(long id, int receivers)
    {
        if (Find(id) is not { } completed)
            return;
        // Closed before it is recorded, so a second send with this number finds nothing and
        // records nothing.
        openTransactions.Remove(id);
        Record(completed, receivers);
    }

    AnalyticsEvent? Find(long id)
    {
        if (openTransactions.TryGetValue(id, out var found))
            return found;
        App.Log.Warn($"[Analytics] No transaction {id} is open.");
        return null;
    }

    void RecordProperty(string scope, string name, string value)
    {
        var entry = new AnalyticsEvent(scope);
        entry.Pairs.Add((name, value));
        Record(entry, receivers: 0);
    }

    internal void Record(AnalyticsEvent e, int receivers)
    {
        e.Time = App.Clock.Now;
        e.Receivers = receivers;
        // Drops the oldest before adding, so the 501st event pushes out the first and the count
        // stays at 500.
        if (sent.Count == RecentEventLimit)
            sent.Dequeue();
        sent.Enqueue(e);
        Journal.Write(App.Files, e);
    }

    string GetOrCreateIdentifier()
    {
        if (App.DevicePrefs.GetText(IdentifierKey) == "")
            App.DevicePrefs.SetText(IdentifierKey, App.NewId());
        return App.DevicePrefs.GetText(IdentifierKey);
    }
}
