namespace Game.Foundation.Messages;

/// <summary>
/// Publishes named events to their listeners, synchronously. A listener registers where it is set up and unregisters
/// where it is torn down.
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

    /// <summary>A listener has one handler per event; a second registration is ignored.</summary>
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
        // A Dictionary allows removing the current entry during enumeration.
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

    /// <summary>
    /// Returns false when the event has no listeners. Listeners added or removed during the call take effect with the
    /// next call.
    /// </summary>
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
