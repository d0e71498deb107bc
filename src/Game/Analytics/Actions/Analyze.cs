namespace Game.Analytics.Actions;

/// <summary>An action sends a few related events. A running game has one instance of each subclass.</summary>
public abstract class Analyze
{
    static readonly PerRun<Dictionary<Type, Analyze>> instances = new(() => []);

    protected static string InternetStatus => App.Current.Network.IsReachable ? "have_internet" : "no_internet";

    public static T Get<T>()
        where T : Analyze, new()
    {
        if (!instances.Value.TryGetValue(typeof(T), out var action))
            instances.Value[typeof(T)] = action = new T();
        return (T)action;
    }

    protected static void SendEvent(string name, Dictionary<string, object?> pairs) =>
        GameAnalytics.SendEvent(name, pairs, GameAnalytics.DefaultReceivers);

    protected static void SendEvent(
        string name,
        string key,
        string? value,
        AnalyticsPlatform to = GameAnalytics.DefaultReceivers
    ) => GameAnalytics.SendEvent(name, new() { [key] = value }, to);

    /// <summary>Sends a growth milestone, which carries no data besides its name.</summary>
    protected static void SendGrowth(string name, AnalyticsPlatform to) => SendEvent(name, "count", "0", to);
}
