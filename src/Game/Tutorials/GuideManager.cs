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
    public bool IsKeyOpened => true;
    public bool IsBlockStarOpened => true;
    public bool HasRotateTutorialComplete => true;

    /// <summary>The stars collected before the block star guide was shown.</summary>
    public int Stars { get; set; }
}
