namespace Game.Foundation.Commands;

public interface ICommandExecutor
{
    /// <summary>
    /// Returns true to accept the command. The executor reports success or failure on the command later.
    /// </summary>
    bool ExecuteCommand(Command command);
}
