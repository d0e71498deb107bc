using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using Game.Modes.Classic;
using Game.Progression.Today;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Records;
using Game.Shell.Assets;
using Game.Shell.Dialogs;
using Game.Tutorials.Guides;
using Game.Tutorials.Stages;

namespace Game.Tutorials;

/// <summary>
/// Leads a new player through three guides: the first drops, the holder in the first game, and rotating in the second.
/// It knows which one is running and what they have unlocked.
/// </summary>
public sealed class GuideManager : Manager<GuideManager>
{
    public const string NEWBIE_GUIDE_NAME = "newbie_tutorial";
    public const string FIRST_GUIDE_NAME = "final_tutorial_1";
    public const string SECOND_GUIDE_NAME = "final_tutorial_2";
    public const string KEY_UNLOCKED_IN_STAR = "key_unlocked_in_star";

    // The rows of the guide table at which chains start. The variants with stars are not played.
    public const int NEWBIE_GUIDE_START = 1;
    public const int FINAL_GUIDE_1_STAR = 101;
    public const int FINAL_GUIDE_1_KEY = 201;
    public const int FINAL_GUIDE_2_STAR = 301;
    public const int FINAL_GUIDE_2_KEY = 401;

    // The games that open with a guide.
    public const int HOLDER_INDEX = 1;
    public const int ROTATE_INDEX = 2;

    readonly FinalTutorialStage holderGuide = new(FIRST_GUIDE_NAME, FINAL_GUIDE_1_KEY, canRecord: true, HOLDER_INDEX);
    readonly FinalTutorialStage rotateGuide = new(SECOND_GUIDE_NAME, FINAL_GUIDE_2_KEY, canRecord: false, ROTATE_INDEX);
    readonly List<RecordTutorialStage> tutorials = [];
    RecordTutorialStage? activeTutorial;
    bool forceStarOpened;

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

    public bool HasTutorialForInit => tutorials.Exists(static stage => stage.IsInProcess());
    public bool IsAllCompleted => tutorials.TrueForAll(IsCompleteCompensate);
    public bool IsFirstStateComplete => tutorials is not [NewbieTutorialStage newbie, ..] || newbie.IsComplete();

    static TraditionalGameController? Classic => TraditionalManager.Instance.gameController;

    /// <summary>A guide whose game is over counts as complete too.</summary>
    public static bool IsCompleteCompensate(RecordTutorialStage stage) =>
        stage.IsComplete() || stage is FinalTutorialStage final && FinalTutorialStage.GameCount > final.Index;

    /// <summary>Stores all guides as played. Call it before <see cref="Init"/>.</summary>
    public static void SaveAllAsComplete()
    {
        MainTutorialStage.SaveAsFinished();
        PrefsTool.SetKey(FIRST_GUIDE_NAME, RecordTutorialStage.Done);
        PrefsTool.SetKey(SECOND_GUIDE_NAME, RecordTutorialStage.Done);
    }

    public void Init()
    {
        if (!GameABTest.IsGuideTeaching())
            return;
        // The preferences of a player who has had games were lost. The guides would wipe that player's board.
        if (!MainTutorialStage.FinishTutorial && GameInfo.Instance.NewGameCount > 0)
            SaveAllAsComplete();
        tutorials.AddRange(new NewbieTutorialStage(), holderGuide, rotateGuide);
        UpdateBlockStarState();
        IsKeyOpened = PrefsTool.GetKey(KEY_UNLOCKED_IN_STAR, 0) > 0 || IsCompleteCompensate(holderGuide);
        if (IsKeyOpened)
            UnlockKey();
        if (!IsAllCompleted)
            ConfigManager.InitForGuideConfig();
    }

    /// <summary>Starts the earliest guide in process, if any, and lets the later ones wait for their games.</summary>
    public bool CheckAllTutorials()
    {
        tutorials.RemoveAll(IsCompleteCompensate);
        foreach (var final in tutorials.OfType<FinalTutorialStage>().Where(static stage => !stage.IsInProcess()))
            final.WaitForItsGame();
        if (tutorials.Find(static stage => stage.IsInProcess()) is not { } due)
            return false;
        Start(due);
        return true;
    }

    public void Start(RecordTutorialStage stage)
    {
        Stop();
        if (stage == holderGuide)
            ResourceManager.Instance.PreLoadPrefab(BoxItemUI.TemplatePath);
        if (stage == rotateGuide && !GameABTest.IsStarPot())
            RotateManager.Instance.StartTutorialForGuide();
        Classic?.BlockItemRewardManager.Clear();
        activeTutorial = stage;
        stage.OnTutorialFinish += OnStageComplete;
        stage.Start();
        if (activeTutorial != stage)
            return;
        SaveProgress(); // after a kill the count of games tells which guide is due
        CanSaveData = stage.CanSaveData();
    }

    /// <summary>
    /// Makes a move. During a guide nothing that it changes is saved before <see cref="SaveProgress"/>, because the next
    /// start repeats the move and would pay for it again.
    /// </summary>
    public void Play(Action move)
    {
        if (IsTutorialRunning)
            App.Prefs.HoldBack(move);
        else
            move();
    }

    /// <summary>Whether the guide's moves have earned something that is not saved yet.</summary>
    public bool HasUnsavedEarnings => App.Prefs.HasHeldBackChanges; // at least the score, which is also a preference

    /// <summary>Saves the game and all that the guide's moves have earned.</summary>
    public void SaveProgress()
    {
        if (!CanSaveData)
            return;
        Classic?.SaveGameData();
        SerializeDataManager.Instance.SaveNow();
        GameStatistics.Instance.Flush();
    }

    /// <summary>Stops the running guide, which stays in process: the page's next entry starts it again.</summary>
    public void Interrupt()
    {
        if (!IsTutorialRunning)
            return;
        Stop();
        SaveProgress();
    }

    void Stop()
    {
        if (activeTutorial is not { } stage)
            return;
        stage.OnInterrupt();
        RecordTutorialStage.ClearPage();
        if (stage == rotateGuide)
        {
            RotateManager.Instance.ExitRotateMode();
            RotateManager.Instance.StopTutorialForGuide();
        }
        Forget(stage);
    }

    /// <summary>
    /// Ends a guide that cannot come back, because its game is given up or a backup is about to save its last moves. It
    /// hands over what it unlocks.
    /// </summary>
    public void Abandon()
    {
        if (activeTutorial is not FinalTutorialStage stage)
            return;
        Interrupt();
        stage.SaveProcess(RecordTutorialStage.Done);
        UnlockKey();
        HolderManager.Instance.UnLockedFromTeachingGuide();
        if (stage == rotateGuide)
            UnLockRotate();
        UpdateBlockStarState();
    }

    void Forget(RecordTutorialStage stage)
    {
        stage.OnTutorialFinish -= OnStageComplete;
        activeTutorial = null;
        CanSaveData = true;
    }

    void OnStageComplete()
    {
        var stage = activeTutorial!;
        Forget(stage);
        if (stage == holderGuide)
        {
            Classic?.CheckState(false);
            ResourceManager.Instance.UnLoadGameObject(BoxItemUI.TemplatePath);
        }
        else if (stage == rotateGuide)
            OnRotateGuideComplete();
        else if (stage is NewbieTutorialStage)
            OnNewbieGuideComplete();
        SaveProgress();
    }

    void OnRotateGuideComplete()
    {
        NewbieTargetStatistics.Register();
        Classic?.CheckState(false);
        Classic?.GetBlockBoardUI().UnlockRotate();
        if (!GameABTest.IsStarPot())
            UnLockRotate();
        UpdateBlockStarState();
    }

    void OnNewbieGuideComplete()
    {
        var message = new PopDialogArg(TextString.ui_guide_completed, TextString.ui_firstgame_start, CloseAction: null);
        UIManager.Instance.Show(UIType.Pop_Up_Dialog, message, audioType: GameAudioType.AudioDlgShow);
        // This starts the first game, and with it the next guide.
        GameManager.Instance.OnTutorialComplete(isSkip: true);
        if (GameABTest.IsStarPot())
            UnLockRotate();
    }

    public void OnNewGame()
    {
        if (IsBlockStarOpened && tutorials.Count > 0)
            UpdateBlockStarState();
    }

    public void ForceOpenStar()
    {
        forceStarOpened = true;
        UpdateBlockStarState();
    }

    void UpdateBlockStarState()
    {
        var taught = IsCompleteCompensate(rotateGuide);
        HasRotateTutorialComplete = taught || GameABTest.IsStarPot();
        IsBlockStarOpened = taught || forceStarOpened;
    }

    public void UnlockKey()
    {
        IsKeyOpened = true;
        App.Prefs.SetInt(KEY_UNLOCKED_IN_STAR, 1);
    }

    public void UnLockRotate()
    {
        RotateManager.Instance.UnlockFromGuide();
        RotateManager.Instance.StopTutorialForGuide();
        Classic?.GetBlockBoardUI().UnlockRotate();
        Classic?.GetBlockBoardUI().StopRotateTutorial();
    }
}
