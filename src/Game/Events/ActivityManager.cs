namespace Game.Events;

[Unbuilt]
public sealed class ActivityManager : Manager<ActivityManager>
{
    public void Init() { }

    public void Tick() { }

    public void SaveActivityProcess() { }

    public bool IsUnlocked() => false;

    public bool HsaActivityRunning() => false;

    public object? GetCurrentPlayer() => null;
}
