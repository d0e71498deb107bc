namespace Game.Foundation.States;

/// <summary>
/// A state machine with named states that share one data object. Unknown and duplicate names are ignored.
/// </summary>
public sealed class StateMachine<T>(T data)
{
    public sealed record StateNode(string State, Action<T, StateMachine<T>>? Enter, Action<T, StateMachine<T>>? Exit);

    /// <summary>The base class for a state that is implemented as a class instead of two delegates.</summary>
    public abstract class PStateNode
    {
        public abstract void OnEnter(T data, StateMachine<T> machine);
        public abstract void Exit(T data, StateMachine<T> machine);
    }

    readonly Dictionary<string, StateNode> nodes = [];
    StateNode? current;

    public string? LastState { get; private set; }

    /// <summary>
    /// Setting it leaves the old state and enters the new one at once; the present state is not entered again.
    /// </summary>
    public string? State
    {
        get => current?.State;
        set
        {
            if (value == null || value == State || !nodes.TryGetValue(value, out var next))
                return;
            LastState = State;
            current?.Exit?.Invoke(data, this);
            current = next;
            next.Enter?.Invoke(data, this);
        }
    }

    public void AddState(string? name, Action<T, StateMachine<T>>? enter, Action<T, StateMachine<T>>? exit)
    {
        if (!string.IsNullOrEmpty(name))
            nodes.TryAdd(name, new(name, enter, exit));
    }

    public void AddState(string? name, PStateNode node) => AddState(name, node.OnEnter, node.Exit);

    /// <summary>Removing the current state does not leave it.</summary>
    public void RemoveState(string? name)
    {
        if (name != null)
            nodes.Remove(name);
    }

    public void RemoveAllStates() => nodes.Clear();

    public void ExitStateMachine()
    {
        current?.Exit?.Invoke(data, this);
        current = null;
        LastState = null;
    }
}
