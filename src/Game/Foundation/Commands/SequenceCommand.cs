/*
 * Works through a queue of commands, polled by Advance. A refused command is dropped, and an
 * accepted one holds the queue until it finishes; one that finishes within its call lets the next
 * start in the same Advance. AllFinished has no early end.
 */
namespace Game.Foundation.Commands;

/// <summary>Runs a command's executors in order, each after the previous one has finished.</summary>
public sealed class SequenceCommand(string id, IEnumerable<Command> commands, ReceiverType type)
{
    public Queue<Command> Sequence { get; } = new(commands);
    public ReceiverType Type => type;

    public void Advance()
    {
        while (Sequence.TryPeek(out var command))
        {
            if (!command.IsExecuting)
            {
                if (CommandManager.TryExecute(id, command))
                    command.Execute();
                else
                    Sequence.Dequeue();
                continue;
            }
            if (!command.Finished)
                return;
            var ends =
                type == ReceiverType.AnyFinished
                || type == ReceiverType.AnyFailed && command.IsFail
                || type == ReceiverType.AnySuccess && command.IsSuccess;
            // The object stays registered for later sequences, which would otherwise find it
            // already executing and finished.
            command.Reset();
            Sequence.Dequeue();
            if (ends)
                Sequence.Clear();
        }
    }
}
