/*
 * Drives two state machines by hand and compares the log of enters, leaves, ticks and commands.
 * Lamp is the state used with FsmMachine; its host is the list handed to the machine, so the order
 * of entries shows the order of calls. StateMachine works with names and delegates instead, and
 * its entries also record which state it reports at that moment.
 */
using Game.Foundation.States;

namespace Tests.Foundation.States;

public sealed class StateMachineTests : RunningGame
{
    enum Light
    {
        Red,
        Green,
        Blue,
    }

    sealed class Lamp(Light? next = null, bool ends = false) : State<List<string>, Light, string>
    {
        public override void Enter()
        {
            Host.Add("+" + Type);
            // A change asked for inside Enter waits for the next tick, so commands still reach
            // this state until then.
            if (next is { } target)
                ChangeState(target);
            IsComplete |= ends;
        }

        public override void Leave() => Host.Add("-" + Type);

        public override void Tick() => Host.Add("tick " + Type);

        public override ECommandRet DoCommand(string command)
        {
            Host.Add(command);
            return ECommandRet.Used;
        }
    }

    [Fact]
    public void A_state_hands_over_at_the_next_tick_and_the_last_one_stops_the_machine()
    {
        var seen = new List<string>();
        var machine = new FsmMachine<List<string>, Light, string>(seen);
        machine.AddState(Light.Red, new Lamp(next: Light.Green));
        machine.AddState(Light.Green, new Lamp());
        machine.AddState(Light.Blue, new Lamp(ends: true));

        machine.ChangeState(Light.Red);
        Assert.Equal(ECommandRet.Used, machine.DoCommand("still red"));
        // The first tick only swaps Red for Green, the second ticks Green. ChangeState from
        // outside acts at once, even to the state already running, hence -Green and +Green.
        machine.Tick();
        machine.Tick();
        machine.ChangeState(Light.Green);
        machine.ChangeState(Light.Blue);
        machine.Tick();
        machine.Tick();
        Assert.Equal(
            ["+Red", "still red", "-Red", "+Green", "tick Green", "-Green", "+Green", "-Green", "+Blue", "-Blue"],
            seen
        );
        Assert.Equal((null, ECommandRet.None), (machine.Current, machine.DoCommand("unheard")));
    }

    [Fact]
    public void An_unknown_state_leaves_the_machine_standing()
    {
        var machine = new FsmMachine<List<string>, Light, string>([]);
        machine.AddState(Light.Green, new Lamp());
        machine.ChangeState(Light.Green);
        // Blue was never added: Green is given up all the same. Taking the logged error below
        // keeps it from failing the test.
        machine.ChangeState(Light.Blue);
        Assert.Null(machine.Current);
        Assert.Equal(["Can't find state:Blue"], TakeErrors());
    }

    [Fact]
    public void Named_states_remember_the_one_before_and_ignore_unknown_names()
    {
        var seen = new List<string>();
        var machine = new StateMachine<List<string>>(seen);
        foreach (var name in (string[])["a", "b", "a", ""])
            machine.AddState(
                name,
                (log, m) => log.Add($"+{name} {m.State}"),
                (log, m) => log.Add($"-{name} {m.State}")
            );
        // State already names the new state on entry and still the old one on leaving. The
        // repeated a, the unknown name and null write nothing and leave LastState at b.
        foreach (var name in (string?[])["a", "b", "a", "a", "nowhere", null])
            machine.State = name;
        Assert.Equal(["+a a", "-a a", "+b b", "-b b", "+a a"], seen);
        Assert.Equal(("a", "b"), (machine.State, machine.LastState));
        machine.ExitStateMachine();
        Assert.Equal((null, null), (machine.State, machine.LastState));
    }
}
