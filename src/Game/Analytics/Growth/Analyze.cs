namespace Game.Analytics.Growth;

/// <summary>An action that sends its own few events; there is one of each kind in a running game.</summary>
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

    /// <summary>A milestone of growth. That it happened is all it tells.</summary>
    protected static void SendGrowth(string name, AnalyticsPlatform to) => Send(name, "count", "0", to);
}
