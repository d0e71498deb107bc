namespace Game.Platform;

[Unbuilt]
public sealed class AdTrackerManager : Manager<AdTrackerManager>
{
    public void Init() { }
}
