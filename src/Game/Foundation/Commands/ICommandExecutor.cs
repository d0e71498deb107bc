namespace Game.Foundation.Commands;

public interface ICommandExecutor
{
    /// <summary>True when the executor takes the command. How it ended, it tells the command later.</summary>
    bool ExecuteCommand(Command command);
}
