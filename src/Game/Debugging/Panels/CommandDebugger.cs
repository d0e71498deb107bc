using Game.Foundation.Commands;

namespace Game.Debugging.Panels;

/// <summary>Runs a sequence of six executors, which log the order in which they are asked.</summary>
public sealed class CommandDebugger : Component
{
    const string Id = "test";

    /// <summary>Declines every command.</summary>
    public sealed class Test1 : ICommandExecutor
    {
        public bool ExecuteCommand(Command command)
        {
            D.Error("Test1:{0}", command.Data);
            return false;
        }
    }

    /// <summary>Takes every command and succeeds.</summary>
    public sealed class Test2 : ICommandExecutor
    {
        public bool ExecuteCommand(Command command)
        {
            D.Error("Test2:{0}", command.Data);
            command.Success();
            return true;
        }
    }

    static CommandManager Commands => CommandManager.Instance;

    protected override void OnWake() => CommandManager.Create();

    protected override void OnStart()
    {
        Commands.AddCommandExecutor(Id, new Test1(), data: 1, priority: 1);
        Commands.AddCommandExecutor(Id, new Test2(), data: 2, priority: 2);
        Commands.AddCommandExecutor(Id, new Test1(), data: 3, priority: 4);
        Commands.AddCommandExecutor(Id, new Test1(), data: 4, priority: 3);
        Commands.AddCommandExecutor(Id, new Test1(), data: 5, priority: 0);
        Commands.AddCommandExecutor(Id, new Test1(), data: 6, priority: 5);
        Commands.ExecuteSequence(Id, ReceiverType.AnyFinished);
    }

    protected override void OnUpdate() => Commands.UpdateSequences();
}

/// <summary>Hooks for the buttons of further dispatcher tests. None has a test behind it.</summary>
public sealed class CommandTestDemos : Component
{
    public void TestOrder() { }

    public void TestReceiveLogic() { }

    public void TestDelayLogic() { }
}
