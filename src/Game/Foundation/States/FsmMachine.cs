namespace Game.Foundation.States;

/// <summary>
/// A state machine whose states are keyed by an enum. Its host calls <see cref="Tick"/> once a frame.
/// </summary>
public sealed class FsmMachine<THostType, TEStateType, TCommand>(THostType host)
    where TEStateType : struct, Enum
{
    readonly Dictionary<TEStateType, State<THostType, TEStateType, TCommand>> states = new(8);

    /// <summary>Null while the machine is stopped.</summary>
    public State<THostType, TEStateType, TCommand>? Current { get; private set; }

    public void AddState(TEStateType type, State<THostType, TEStateType, TCommand> state)
    {
        state.Init(type, host, this);
        states.Add(type, state);
    }

    /// <summary>Switches state immediately. Switching to the current state leaves and re-enters it.</summary>
    public void ChangeState(TEStateType type)
    {
        Stop();
        if (states.TryGetValue(type, out var next))
        {
            Current = next;
            next.DoEnter();
        }
        else
            D.Error("Can't find state:" + type);
    }

    public ECommandRet DoCommand(TCommand command) => Current?.DoCommand(command) ?? ECommandRet.None;

    public void Tick()
    {
        if (Current is not { } state)
            return;
        if (!state.IsComplete)
            state.Tick();
        else if (state.HasTargetType)
            ChangeState(state.TargetType);
        else
            Stop();
    }

    public void Stop()
    {
        Current?.DoLeave();
        Current = null;
    }

    public void Clear()
    {
        Stop();
        states.Clear();
    }
}
