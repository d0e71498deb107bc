namespace Game.Analytics;

/// <summary>An action that sends its own few events; there is one of each kind in a running game.</summary>
[Unbuilt]
public abstract class Analyze
{
    static readonly PerRun<Dictionary<Type, Analyze>> instances = new(() => []);

    public static T Get<T>() where T : Analyze, new()
    {
        if (!instances.Value.TryGetValue(typeof(T), out var action)) instances.Value[typeof(T)] = action = new T();
        return (T)action;
    }
}
