/*
 * Checks who hears an event, in which order, and what happens when listeners change or fail while
 * it is being delivered. Listener registers a callback that writes its name to the shared list
 * heard, and Call sends an event and turns the result and that list into one text to compare.
 */
namespace Tests.Foundation.Messages;

public sealed class EventBusTests : RunningGame
{
    readonly List<string> heard = [];

    /// <summary>
    /// The name is noted before the extra action runs, so a listener that throws is still seen to
    /// have been called. The returned object is the key for unregistering.
    /// </summary>
    object Listener(string name, string eventId = "rain", Action? also = null)
    {
        var listener = new object();
        EventBus.Register(
            listener,
            eventId,
            data =>
            {
                heard.Add(name + data);
                also?.Invoke();
            }
        );
        return listener;
    }

    string Call(string eventId, object? data = null)
    {
        heard.Clear();
        // The parts are evaluated from left to right, so the event is sent before the list is
        // read.
        return $"{EventBus.Call(eventId, data)} {string.Join(' ', heard)}";
    }

    [Fact]
    public void Listeners_hear_in_order_and_only_what_they_registered_for_first()
    {
        var a = Listener("a");
        Listener("b");
        // A second callback for the same listener and event is ignored, and the first stays.
        EventBus.Register(a, "rain", _ => heard.Add("never"));
        EventBus.Register(a, "sun", _ => heard.Add("sun"));
        Assert.Equal("True a1 b1", Call("rain", 1));
        // Removes nothing, as a never registered for this event. The next call removes a from both
        // of its events.
        EventBus.UnregisterOne(a, "snow");
        EventBus.Unregister(a);
        Assert.Equal("True b", Call("rain"));
        Assert.Equal("False ", Call("sun"));
    }

    [Fact]
    public void Listeners_added_or_removed_during_an_event_take_effect_with_the_next()
    {
        // Declared before a, whose callback reads the variable only when the event comes. By then
        // it holds the third listener.
        object? c = null;
        var a = Listener(
            "a",
            also: () =>
            {
                EventBus.Unregister(c);
                Listener("late");
                EventBus.Call("thunder");
            }
        );
        Listener("t", "thunder");
        c = Listener("c");
        // The nested thunder is delivered at once, between a and c. Though already unregistered, c
        // still hears this event, and "late" does not yet.
        Assert.Equal("True a t c", Call("rain"));
        EventBus.Unregister(a);
        Assert.Equal("True late", Call("rain"));
    }

    [Fact]
    public void A_listener_that_fails_does_not_silence_the_others()
    {
        Listener("a");
        Listener("b", also: () => throw new InvalidOperationException("wet"));
        Listener("c");
        Assert.Equal("True a b c", Call("rain"));
        Assert.StartsWith(
            "Event Bus Call Error : rain\nSystem.InvalidOperationException: wet",
            Assert.Single(TakeErrors())
        );
    }

    [Fact]
    public void Calling_ten_listeners_allocates_nothing()
    {
        var calls = 0;
        for (var i = 0; i < 10; i++)
            EventBus.Register(new(), "tick", _ => calls++);
        EventBus.Call("tick");
        // Proves that all ten are reached, so the zero below is not measured on an idle bus.
        Assert.Equal(10, calls);
        Assert.Equal(0, Allocations.Measure(static () => EventBus.Call("tick")));
    }
}
