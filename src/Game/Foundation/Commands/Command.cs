/*
 * Pairs an executor with its data, its priority and the flags that a sequence polls. The executor
 * reports through Success or Fail, each of which clears the other's flag.
 */
namespace Game.Foundation.Commands;

/// <summary>One executor's registration for a command, with the state of its execution.</summary>
public sealed class Command(ICommandExecutor? executor, object? data, int priority) : IComparable<Command>
{
    public ICommandExecutor? Executor => executor;
    public object? Data => data;
    public int Priority => priority;

    public bool IsFail { get; private set; }
    public bool IsSuccess { get; private set; }
    public bool IsExecuting { get; private set; }
    public bool Finished => IsFail || IsSuccess;

    /// <summary>Sorts the highest priority first.</summary>
    public int CompareTo(Command? other) => other == null ? -1 : other.Priority.CompareTo(Priority);

    public void Reset() => IsFail = IsSuccess = IsExecuting = false;

    /// <summary>
    /// Only marks the start. The flag stays set after Success or Fail, so a finished command is not
    /// started twice; Reset clears it.
    /// </summary>
    public void Execute() => IsExecuting = true;

    public void Success()
    {
        IsSuccess = true;
        IsFail = false;
    }

    public void Fail()
    {
        IsFail = true;
        IsSuccess = false;
    }
}
