namespace Game.Events;

[Unbuilt]
public sealed class ActivityManager : Manager<ActivityManager>
{
    public void Init() { }

    public void Tick() { }

    public void SaveActivityProcess() { }

    public object? GetCurrentPlayer() => null;
}
