namespace Game.Analytics.Growth;

/// <summary>The base of the growth trackers. A running game has one instance of each subclass.</summary>
public abstract class Analyze
{
    static readonly PerRun<Dictionary<Type, Analyze>> instances = new(() => []);

    public static T Get<T>()
        where T : Analyze, new()
    {
        if (!instances.Value.TryGetValue(typeof(T), out var action))
            instances.Value[typeof(T)] = action = new T();
        return (T)action;
    }

    protected static void Send(string name, string key, string value, AnalyticsPlatform to) =>
        GameAnalytics.SendEvent(name, new() { [key] = value }, to);

    /// <summary>Sends a growth milestone, which carries no data besides its name.</summary>
    protected static void SendGrowth(string name, AnalyticsPlatform to) => Send(name, "count", "0", to);
}
