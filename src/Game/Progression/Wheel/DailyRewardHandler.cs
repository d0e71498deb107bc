using Game.Foundation.Commands;

namespace Game.Progression.Wheel;

[Unbuilt]
public sealed class DailyRewardHandler : Manager<DailyRewardHandler>, ICommandExecutor
{
    public bool ExecuteCommand(Command command) => false;

    public void SaveStorage() { }
}
