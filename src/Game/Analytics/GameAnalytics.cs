using Game.Analytics.Bridge;

namespace Game.Analytics;

/// <summary>
/// The entry point for all analytics events and properties. An event is a transaction: it is begun with a name, filled
/// with pairs and sent to its receivers.
/// </summary>
public static class GameAnalytics
{
    internal const AnalyticsPlatform DefaultReceivers = AnalyticsPlatform.Firebase | AnalyticsPlatform.Harvolt;

    sealed class Memory
    {
        public AnalyticsBase? Impl;
        public bool IsDebug;
        public string? HarvoltId;
        public Action<string> HarvoltIdHandler = static _ => { };
    }

    static readonly PerRun<Memory> run = new(static () => new());

    static bool IsDebug => run.Value.IsDebug;
    static AnalyticsBase Impl => run.Value.Impl ?? throw new AnalyticsNotInitialized();

    public static void Init(AnalyticsSettings settings)
    {
        run.Value.IsDebug = settings.IsDebug;
        AnalyticsLog.SetDebug(settings.IsDebug);
        AnalyticsEventTracer.Init(settings.ExceptionWhenError);
        run.Value.Impl = new AnalyticsAndroidImpl();
        AFConversionDataListener.Init(GetAfConversionData());
    }

    public static long BeginTransaction(string name)
    {
        var id = Impl.BeginTransaction(name);
        if (IsDebug)
            AnalyticsEventTracer.BeginTransaction(name, id);
        return id;
    }

    /// <summary>A null or empty value is left out of the event.</summary>
    public static bool AddEventPairString(long id, string key, string? value)
    {
        var impl = Impl;
        if (IsDebug)
            AnalyticsEventTracer.AddEventPair(id, key, value, isStringValue: true);
        if (!string.IsNullOrEmpty(value))
            impl.AddEventPairString(id, key, value);
        return true;
    }

    public static bool AddEventPairInt(long id, string key, int value) => Add(Impl.AddEventPairInt, id, key, value);

    public static bool AddEventPairFloat(long id, string key, float value) =>
        Add(Impl.AddEventPairFloat, id, key, value);

    public static bool AddEventPairDouble(long id, string key, double value) =>
        Add(Impl.AddEventPairDouble, id, key, value);

    public static bool AddEventPairBool(long id, string key, bool value) => Add(Impl.AddEventPairBool, id, key, value);

    static bool Add<T>(Action<long, string, T> add, long id, string key, T value)
    {
        if (IsDebug)
            AnalyticsEventTracer.AddEventPair(id, key, FormattableString.Invariant($"{value}"), isStringValue: false);
        add(id, key, value);
        return true;
    }

    /// <summary>Without a receiver the transaction stays open.</summary>
    public static void Send(long id, AnalyticsPlatform platform)
    {
        var impl = Impl;
        if (platform <= 0)
            return;
        if (IsDebug)
            AnalyticsEventTracer.Send(id, platform);
        impl.Send(id, (int)platform);
    }

    /// <summary>Sends an event from the catalogue.</summary>
    public static void SendEvent<T>(T? bundle)
        where T : IAnalyticsBundle
    {
        if (bundle is null)
            return;
        var id = BeginTransaction(bundle.Name);
        bundle.MakeTransaction(id);
        Send(id, ReceiversOf(bundle.Name));
    }

    public static void SendEvent(string eventName, Dictionary<string, object?> pairs) =>
        SendEvent(eventName, pairs, ReceiversOf(eventName));

    public static void SendEvent(string eventName, Dictionary<string, object?> pairs, AnalyticsPlatform platform)
    {
        _ = Impl;
        if (platform == 0)
            return;
        var id = BeginTransaction(eventName);
        MakeHandleTransaction(id, pairs);
        Send(id, platform);
    }

    // Growth milestones go to every receiver.
    internal static AnalyticsPlatform ReceiversOf(string eventName) =>
        eventName.StartsWith("grt", StringComparison.Ordinal) ? AnalyticsPlatform.All : DefaultReceivers;

    /// <summary>Adds strings, numbers and booleans and skips other values. A long is truncated to 32 bits.</summary>
    public static void MakeHandleTransaction(long id, Dictionary<string, object?> pairs)
    {
        foreach (var (key, value) in pairs)
            _ = value switch
            {
                string text => AddEventPairString(id, key, text),
                double number => AddEventPairDouble(id, key, number),
                float number => AddEventPairFloat(id, key, number),
                long number => AddEventPairInt(id, key, unchecked((int)number)),
                int number => AddEventPairInt(id, key, number),
                bool flag => AddEventPairBool(id, key, flag),
                _ => false,
            };
    }

    public static void SetUserProperty(string name, string value)
    {
        if (IsDebug)
            AnalyticsEventTracer.SetUserProperty(name, value);
        Impl.SetUserProperty(name, value);
    }

    public static void SetEventProperty(string name, string value) => Impl.SetEventProperty(name, value);

    public static void SetLUID(string id) => Impl.SetLUID(id);

    public static string GetUUID() => Impl.GetUUID();

    /// <summary>Returns the install attribution as JSON, or an empty string until it is known.</summary>
    public static string GetAfConversionData()
    {
        var data = Impl.GetAfConversionData();
        AnalyticsLog.Log("GetAfConversionData : " + data);
        return data;
    }

    /// <summary>
    /// Calls the handler with the player's id as soon as it is known. A new handler replaces a waiting one.
    /// </summary>
    public static void GetHarvoltId(Action<string> handler)
    {
        var impl = Impl;
        run.Value.HarvoltIdHandler = handler;
        if (run.Value.HarvoltId is { } known)
            FetchHarvoltId(known);
        else
            impl.GetHarvoltId();
    }

    public static void FetchHarvoltId(string id)
    {
        run.Value.HarvoltId = id;
        if (IsDebug)
            AnalyticsEventTracer.InvokeHarvoltIdFetched(id);
        run.Value.HarvoltIdHandler(id);
    }
}
