using Game.Foundation.States;

namespace Game.BrickBoard.Control;

public abstract class QueuedCommand
{
    /// <summary>Called when the command has left the queue.</summary>
    public virtual void Release() { }
}

/// <summary>Input that waits for a state machine, in the order in which it came.</summary>
/// <param name="offer">Hands a command to the current state.</param>
/// <param name="logFailure">Called for a command whose handling threw. That command is dropped.</param>
sealed class CommandQueue<T>(Func<T, ECommandRet> offer, Action<T, Exception> logFailure)
    where T : QueuedCommand
{
    readonly Queue<T> commands = [];

    public void Add(T command) => commands.Enqueue(command);

    /// <summary>A command that the state does not use waits for the next state, and holds back those behind it.</summary>
    public void Deliver()
    {
        // Handling a command may end the game, which empties the queue.
        while (commands.TryPeek(out var command) && IsDone(command) && commands.TryDequeue(out var done))
            done.Release();
    }

    public void Clear()
    {
        while (commands.TryDequeue(out var command))
            command.Release();
    }

    bool IsDone(T command)
    {
        try
        {
            return offer(command) == ECommandRet.Used;
        }
        catch (Exception e)
        {
            logFailure(command, e);
            return true;
        }
    }
}
