namespace Game.Foundation.Messages;

/// <summary>
/// Tells by name what has happened, to whoever registered for that name. All have heard it when <see cref="Call"/> returns.
/// A listener registers itself where it is set up and unregisters itself where it is taken down.
/// </summary>
public static class EventBus
{
    public sealed class Passenger(object? id, Action<object?> handler)
    {
        public object? Id => id;
        public Action<object?> Handler { get; private set; } = handler;

        public void AddHandler(Action<object?> other) => Handler = other;
    }

    static readonly PerRun<Dictionary<string, List<Passenger>>> listenersByEvent = new(() => []);

    /// <summary>A listener has one handler for an event; a second one is not taken.</summary>
    public static void Register(object? passenger, string eventId, Action<object?> handler)
    {
        if (passenger == null)
            D.Error("EventBus Passenger Null : " + eventId);
        if (!listenersByEvent.Value.TryGetValue(eventId, out var listeners))
            listenersByEvent.Value[eventId] = listeners = [];
        if (IndexOf(listeners, passenger) < 0)
            listeners.Add(new(passenger, handler));
    }

    public static void Unregister(object? passenger)
    {
        // Taking out the entry that a dictionary's walk has reached is allowed.
        foreach (var (eventId, _) in listenersByEvent.Value)
            UnregisterOne(passenger, eventId);
    }

    public static void UnregisterOne(object? passenger, string eventId)
    {
        if (!listenersByEvent.Value.TryGetValue(eventId, out var listeners))
            return;
        if (IndexOf(listeners, passenger) is >= 0 and var i)
            listeners.RemoveAt(i);
        if (listeners.Count == 0)
            listenersByEvent.Value.Remove(eventId);
    }

    /// <summary>False when nobody listens. Who joins or leaves during the call does so for the next one.</summary>
    public static bool Call(string eventId, object? data = null)
    {
        if (!listenersByEvent.Value.TryGetValue(eventId, out var listeners))
            return false;
        var snapshot = ListPool<Passenger>.Get();
        snapshot.AddRange(listeners);
        foreach (var passenger in snapshot)
            try
            {
                passenger.Handler(data);
            }
            catch (Exception e)
            {
                D.Error($"Event Bus Call Error : {eventId}\n{e}");
            }
        ListPool<Passenger>.Release(snapshot);
        return true;
    }

    static int IndexOf(List<Passenger> listeners, object? passenger)
    {
        for (var i = 0; i < listeners.Count; i++)
            if (ReferenceEquals(listeners[i].Id, passenger))
                return i;
        return -1;
    }
}
