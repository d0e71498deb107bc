namespace Game.Tutorials;

[Unbuilt]
public sealed class GuideManager : Manager<GuideManager>
{
    public bool IsTutorialRunning => false;
    public bool HasTutorialForInit => false;
    public void Init() { }
    public bool CheckAllTutorials() => false;
}
