namespace Game.Tutorials;

[Unbuilt]
public sealed class GuideManager : Manager<GuideManager>
{
    public bool IsTutorialRunning => false;
    public bool CanSaveData => true;
    public bool HasTutorialForInit => false;
    public void Init() { }
    public bool CheckAllTutorials() => false;
    public bool IsAllCompleted => true;
    public bool IsFirstStateComplete => true;
    public bool IsFirstGiftTutorial { get; set; }
    public void OnNewGame() { }
    public bool NeedRefreshDraggable => true;
}
