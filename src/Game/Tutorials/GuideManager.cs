namespace Game.Tutorials;

[Unbuilt]
public sealed class GuideManager : Manager<GuideManager>
{
    public bool IsTutorialRunning => false;
    public bool CanSaveData => true;
    public bool HasTutorialForInit => false;
    public void Init() { }
    public bool CheckAllTutorials() => false;
}
