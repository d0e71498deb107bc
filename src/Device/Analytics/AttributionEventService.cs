namespace Device.Analytics;

/// <summary>Takes the events that go straight to the attribution service, and writes them to the journal.</summary>
public sealed class AttributionEventService : DeviceService<AttributionEventService>
{
    AnalyticsEvent? open;

    protected override void OnWake() =>
        App.Phone.Add(
            new("com.quindle.afpatcher.AFPatcher")
            {
                ["beginEvent"] = Begin,
                ["append"] = (string key, object value) => open?.Pairs.Add((key, value)),
                ["send"] = Send,
                ["sendJson"] = SendText,
            }
        );

    void Begin(string name) => open = new(name);

    void Send()
    {
        if (open != null)
            AnalyticsService.Instance.Record(open, receivers: 0);
        open = null;
    }

    /// <param name="arguments">The event's text, with or without its name before it.</param>
    void SendText(string[] arguments)
    {
        var sent = new AnalyticsEvent(arguments is [var name, _] ? name : "attribution");
        sent.Pairs.Add(("text", arguments[^1]));
        AnalyticsService.Instance.Record(sent, receivers: 0);
    }
}
