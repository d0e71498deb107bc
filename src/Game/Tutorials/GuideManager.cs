namespace Game.Tutorials;

[Unbuilt]
public sealed class GuideManager : Manager<GuideManager>
{
    public bool IsTutorialRunning => false;
}
