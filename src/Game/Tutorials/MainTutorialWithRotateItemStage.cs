/*
 * Plays a queue of nodes that other code supplies through AddSequence, in the order in which they
 * were added. NextConnector takes one id at a time, and an empty queue completes the tutorial.
 * Meanwhile the nodes call the step methods, which share Config and subIndex as the current row
 * and the position within it. OnStateFinish undoes what the steps left on the board, the HUD and
 * the overlay.
 */
using Game.Modes;
using Game.Props.Rotate;
using Game.Tutorials.Earlier;
using Game.Tutorials.Nodes;
using Game.Tutorials.Stages;

namespace Game.Tutorials;

/// <summary>
/// The variant of the earlier first tutorial that includes rotating. Its starter adds the nodes, which call its steps.
/// </summary>
public sealed class MainTutorialWithRotateItemStage : TutorialStage
{
    readonly Queue<string> ids = [];

    public event Action<MainTutorialWithRotateItemStage>? OnTutorialStatrt;
    public event Action<MainTutorialWithRotateItemStage>? OnTutorialFnished;
    public event Action? OnRotateTutorialStart;
    public event Action? OnRotateTutorialFnished;

    public NewGuideWithRotateConfig? Config { get; private set; }

    /// <summary>Counts the parts of the current row from 1.</summary>
    public int subIndex { get; private set; }

    static IGameController Controller => GameMode.Instance.GetCurrentGameController()!;
    /// <summary>
    /// Null until GuideStepStart has set a row.
    /// </summary>
    Node? RotateIcon =>
        Config == null ? null : Controller.GetSlotsContainer().GetZoneOrHolderRotateImg(Config.drag_target);

    public static EarlierStep ProcessTutorialConfigItem(NewGuideConfig row) => EarlierStep.Parse(row);

    public void AddSequence(string id, TutorialNode node)
    {
        node.Id = "MainWithRotate_" + id;
        ids.Enqueue(node.Id);
        Manager.RigsterNode(node.Id, node);
    }

    /// <summary>
    /// Empty because AddSequence registers the nodes.
    /// </summary>
    protected override void OnInit(TutorialManager manager) { }

    public override void Start()
    {
        // Both events come before the base start, so subscribers can still prepare things before
        // the first node is entered.
        OnTutorialStatrt?.Invoke(this);
        OnRotateTutorialStart?.Invoke();
        base.Start();
    }

    /// <summary>
    /// Each id is used once: after two added nodes, the third call finds the queue empty, reports a
    /// tutorial that was played through and ends the chain.
    /// </summary>
    protected override TutorialConnector NextConnector()
    {
        if (ids.TryDequeue(out var id))
            return new(id);
        GameManager.Instance.OnTutorialComplete(isSkip: false);
        return new(TutorialConnector.END);
    }

    /// <summary>
    /// Call this before the row's other steps, because they read Config and count on from 1.
    /// </summary>
    public void GuideStepStart(NewGuideWithRotateConfig row)
    {
        Config = row;
        subIndex = 1;
    }

    public void GuideStepEnd()
    {
        TutorialUI.Instance.UnLoadYinDaoDi();
        Controller.GetBoardPanel().ClearTutorialBlock();
    }

    public void RotateStepEnd()
    {
        // A row without rotating, or no row at all, leaves subIndex unchanged. A rotating row
        // moves it on, from 1 to 2 if nothing else has counted yet.
        if (Config?.if_rotate != 1)
            return;
        subIndex++;
        RotateManager.Instance.CompleteTutorialAfterGameTutorialStep();
        Controller.GetBlockBoardUI().ShowRotateButtonStateOff();
        UnHighLitRotateTip();
    }

    public void HighLitRotateTip() => TutorialUI.Instance.ShowHighLight(RotateIcon, 10);

    public void UnHighLitRotateTip() => TutorialUI.Instance.CancelHighLight(RotateIcon);

    public void AnalyzeStepDone() => subIndex++;

    public void SkipTutorial(NewGuideWithRotateConfig row)
    {
        // The stage finishes before the skip is reported, so its cleanup is not left to the code
        // that reacts to the report.
        Finish();
        GameManager.Instance.OnTutorialComplete(isSkip: true);
    }

    protected override void OnStateFinish()
    {
        var hud = Controller.GetBlockBoardUI();
        Controller.SetOnTutorialFillSuccess(null);
        Controller.GetBoardPanel().clearEffectPlayFinish = null;
        // With no row started, the comparison with null is false and the best score stays.
        if (Config?.id < Const.NEW_GUIDE_ID)
            Controller.GetGameDataHandler()?.ClearBest();
        hud.StopTutorialWithRotate(this);
        MainTutorialStage.SaveAsFinished();
        OnTutorialFnished?.Invoke(this);
        OnRotateTutorialFnished?.Invoke();

        // After a skip the queue can still hold nodes that were not played, and they are dropped
        // here.
        ids.Clear();
        TutorialUI.Instance.CancelAllHighlight();
        TutorialUI.Instance.Clear();
        GuideStepEnd();
        RotateManager.Instance.StopTutorialAfterGameTutorial();
        hud.ShowRotateButtonStateOff();
    }
}
