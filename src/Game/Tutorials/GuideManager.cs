using Game.Tutorials.Stages;

namespace Game.Tutorials;

/// <summary>Knows which guide is running and what the guides have unlocked. It starts none by itself yet.</summary>
[Unbuilt]
public sealed class GuideManager : Manager<GuideManager>
{
    public const string NEWBIE_GUIDE_NAME = "newbie_tutorial";
    public const string KEY_UNLOCKED_IN_STAR = "key_unlocked_in_star";

    RecordTutorialStage? activeTutorial;

    public bool IsTutorialRunning => activeTutorial != null;
    public bool IsNewbieRunning => activeTutorial?.StageName == NEWBIE_GUIDE_NAME;
    public bool NeedRefreshDraggable => activeTutorial?.NeedBlockRefresh ?? true;

    /// <summary>Whether the classic game may save its snapshot.</summary>
    public bool CanSaveData { get; private set; } = true;
    public bool IsKeyOpened { get; private set; } = true;
    public bool IsBlockStarOpened { get; private set; } = true;
    public bool HasRotateTutorialComplete { get; private set; } = true;

    /// <summary>While the first gift's dialog teaches the holder, no piece can be dropped on the board.</summary>
    public bool IsFirstGiftTutorial { get; set; }

    /// <summary>The stars collected before the block star guide was shown.</summary>
    public int Stars { get; set; }

    public bool HasTutorialForInit => false;
    public bool IsAllCompleted => true;
    public bool IsFirstStateComplete => true;

    public void Init() { }

    public bool CheckAllTutorials() => false;

    public void OnNewGame() { }

    public void Start(RecordTutorialStage stage)
    {
        activeTutorial?.OnInterrupt();
        activeTutorial = stage;
        stage.Start();
    }

    public void UnlockKey()
    {
        IsKeyOpened = true;
        App.Prefs.SetInt(KEY_UNLOCKED_IN_STAR, 1);
    }
}
