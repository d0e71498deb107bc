namespace Game.Foundation.States;

/// <summary>
/// One state of an <see cref="FsmMachine{THostType, TEStateType, TCommand}"/>. It may ask for its successor, which
/// takes over at the next tick.
/// </summary>
public abstract class State<THostType, TEStateType, TCommand>
    where TEStateType : struct, Enum
{
    protected FsmMachine<THostType, TEStateType, TCommand> _machine = null!;

    public TEStateType Type { get; private set; }
    public THostType Host { get; private set; } = default!;

    /// <summary>At the next tick the machine goes on to the target, or stops when there is none.</summary>
    public bool IsComplete { get; protected set; }
    public bool HasTargetType { get; private set; }
    public TEStateType TargetType { get; private set; }

    public virtual void Init(TEStateType type, THostType host, FsmMachine<THostType, TEStateType, TCommand> machine)
    {
        Type = type;
        Host = host;
        AddToMachine(machine);
    }

    public void AddToMachine(FsmMachine<THostType, TEStateType, TCommand> machine) => _machine = machine;

    public virtual void Enter() { }

    public virtual void Leave() { }

    public virtual ECommandRet DoCommand(TCommand command) => ECommandRet.None;

    public virtual void Tick() { }

    public void ChangeState(TEStateType type)
    {
        HasTargetType = true;
        TargetType = type;
        IsComplete = true;
    }

    internal void DoEnter()
    {
        IsComplete = HasTargetType = false;
        Enter();
    }

    internal void DoLeave()
    {
        Leave();
        IsComplete = HasTargetType = false;
    }
}
