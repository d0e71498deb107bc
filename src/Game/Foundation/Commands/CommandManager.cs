/*
 * Keeps the executors of each command id sorted by priority and calls them as the receiver type
 * asks. AllReceived and AnyReceived run at once, while the other types queue a SequenceCommand
 * that moves on only when Update is called.
 */
namespace Game.Foundation.Commands;

/// <summary>Offers a command to its registered executors, in order of priority.</summary>
public sealed class CommandManager : Manager<CommandManager>
{
    readonly Dictionary<string, List<Command>> commands = new(16);
    readonly List<SequenceCommand> sequences = new(16);

    public void AddCommandExecutor(string id, ICommandExecutor executor, object? data, int priority)
    {
        if (!commands.TryGetValue(id, out var list))
            commands[id] = list = [];
        list.Add(new(executor, data, priority));
        // List.Sort is not stable, so executors of equal priority have no guaranteed order.
        list.Sort();
    }

    public void RemoveCommandExecutor(string id, ICommandExecutor executor)
    {
        // Removes one registration per call, so an executor added twice must be removed twice.
        if (commands.TryGetValue(id, out var list) && list.FindLastIndex(c => c.Executor == executor) is >= 0 and var i)
            list.RemoveAt(i);
    }

    public void Execute(string id, ReceiverType type)
    {
        if (type == ReceiverType.AllReceived)
            ExecuteAll(id);
        else if (type == ReceiverType.AnyReceived)
            ExecuteHighPriority(id);
        else if (type is >= ReceiverType.AnyFinished and <= ReceiverType.AnySuccess)
            ExecuteSequence(id, type);
    }

    void ExecuteHighPriority(string id)
    {
        if (!commands.TryGetValue(id, out var list))
            return;
        for (var i = 0; i < list.Count; i++)
            if (TryExecute(id, list[i]))
                return;
    }

    void ExecuteAll(string id)
    {
        if (!commands.TryGetValue(id, out var list))
            return;
        // Goes from the lowest priority up. Walking backwards lets an executor remove the entry
        // being visited without shifting those still to come.
        for (var i = list.Count - 1; i >= 0; i--)
            TryExecute(id, list[i]);
    }

    /// <summary>Queues the executors, lowest priority first; <see cref="UpdateSequences"/> runs them.</summary>
    public void ExecuteSequence(string id, ReceiverType type)
    {
        // The queue copies the list, so later registrations don't change a running sequence,
        // though the Command objects are shared.
        if (commands.TryGetValue(id, out var list) && list.Count > 0)
            sequences.Add(new(id, Enumerable.Reverse(list), type));
    }

    public void Update() => UpdateSequences();

    public void UpdateSequences()
    {
        // A sequence added during this loop lands beyond the index and waits for the next update.
        for (var i = sequences.Count - 1; i >= 0; i--)
            sequences[i].Advance();
        sequences.RemoveAll(static s => s.Sequence.Count == 0);
    }

    internal static bool TryExecute(string id, Command command)
    {
        try
        {
            return command.Executor?.ExecuteCommand(command) ?? false;
        }
        catch (Exception e)
        {
            // An exception counts as a refusal, so the next executor still gets its turn.
            D.Error("execute command [{0}] fail:{1}", id, e);
            return false;
        }
    }
}
