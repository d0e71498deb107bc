/*
 * Checks in which order command executors are asked, when a command ends under each tested
 * receiver rule, and which answers an AsyncTask lets through. Add registers executors that note
 * the priority they are asked with in the shared list, and Asked clears that list, runs an action
 * and returns the notes as one string. The received rules are answered within Execute, while the
 * finishing rules go forward through manager.Update.
 */
using Game.Foundation.Commands;

namespace Tests.Foundation.Commands;

public sealed class CommandTests : RunningGame
{
    const string Pop = CommandDefine.HomeDialogPop;

    readonly List<string> asked = [];
    readonly CommandManager manager;

    /// <summary>
    /// Created in the constructor body because that runs after RunningGame's constructor, while a
    /// field initializer would run before it.
    /// </summary>
    public CommandTests() => manager = CommandManager.Create();

    sealed class Executor(Func<Command, bool> answer) : ICommandExecutor
    {
        public bool ExecuteCommand(Command command) => answer(command);
    }

    /// <summary>
    /// Notes the priority carried by the command, not the argument, so an executor registered twice
    /// shows which registration was asked.
    /// </summary>
    Executor Add(int priority, Func<Command, bool> answer)
    {
        var executor = new Executor(command =>
        {
            asked.Add($"{command.Priority}");
            return answer(command);
        });
        manager.AddCommandExecutor(Pop, executor, null, priority);
        return executor;
    }

    /// <summary>
    /// What was asked before the call is dropped, so only the action's own requests are returned.
    /// </summary>
    string Asked(Action act)
    {
        asked.Clear();
        act();
        return string.Join(' ', asked);
    }

    /// <summary>
    /// AnyReceived goes from high to low priority: 10 refuses, 8 throws, 7 accepts, and 1 is not
    /// asked. AllReceived goes from low to high and asks all of them. The executor registered at 10
    /// and 3 loses only the registration at 3 when it is removed once.
    /// </summary>
    [Fact]
    public void The_first_executor_that_accepts_ends_the_command_and_one_that_throws_does_not()
    {
        Add(7, _ => true);
        Add(1, _ => true);
        var first = Add(10, _ => false);
        manager.AddCommandExecutor(Pop, first, null, 3);
        Add(8, _ => throw new InvalidOperationException("broken"));
        Assert.Equal("10 8 7", Asked(() => manager.Execute(Pop, ReceiverType.AnyReceived)));
        Assert.Equal("1 3 7 8 10", Asked(() => manager.Execute(Pop, ReceiverType.AllReceived)));
        manager.RemoveCommandExecutor(Pop, first);
        Assert.Equal("1 7 8 10", Asked(() => manager.Execute(Pop, ReceiverType.AllReceived)));
        Assert.Equal("", Asked(() => manager.Execute("Nothing", ReceiverType.AnyReceived)));
        Assert.All(
            TakeErrors(),
            error =>
                Assert.StartsWith(
                    "execute command [HomeDialogPop] fail:System.InvalidOperationException: broken",
                    error
                )
        );
    }

    /// <summary>
    /// The first command fails, 2 refuses to begin, and 3 and 4 succeed. So AnyFinished and
    /// AnyFailed end at 1, AnySuccess goes on until 3, and AllFinished runs through all four.
    /// </summary>
    [Theory]
    [InlineData(ReceiverType.AnyFinished, "1")]
    [InlineData(ReceiverType.AnyFailed, "1")]
    [InlineData(ReceiverType.AnySuccess, "1 2 3")]
    [InlineData(ReceiverType.AllFinished, "1 2 3 4")]
    public void A_sequence_waits_for_each_and_ends_by_its_rule(ReceiverType rule, string inTurn)
    {
        var running = new List<Command>();
        bool Begin(Command command)
        {
            running.Add(command);
            return true;
        }
        Add(1, Begin);
        Add(2, _ => false);
        Add(3, Begin);
        Add(4, Begin);
        // Asked clears the list after this call, so the 1 in each expected text shows that the
        // first executor is asked by Update.
        manager.Execute(Pop, rule);
        Assert.Equal(
            inTurn,
            Asked(() =>
            {
                for (var frame = 0; frame < 8; frame++)
                {
                    manager.Update();
                    if (frame % 2 == 0)
                        continue; // each takes two frames
                    // A single started command is the first one, which fails; later ones succeed.
                    // Once the sequence has ended, the same command is answered again, which must
                    // start nothing more.
                    if (running is [var only])
                        only.Fail();
                    else
                        running[^1].Success();
                }
            })
        );
    }

    /// <summary>
    /// Of the four answers only 2 arrives: 1 comes before the start, 3 after an answer was taken,
    /// and 4 after the cancellation.
    /// </summary>
    [Fact]
    public void An_answer_counts_once_between_start_and_cancellation()
    {
        var answers = new List<int>();
        var task = new AsyncTask<int>(answers.Add);
        task.Finished(1);
        task.Start();
        task.Finished(2);
        task.Finished(3);
        var cancelled = new AsyncTask<int>(answers.Add);
        cancelled.Start();
        cancelled.Cancell();
        cancelled.Finished(4);
        Assert.Equal([2], answers);
    }
}
