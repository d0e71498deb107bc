using Game.Modes.Classic;
using Game.Records;
using Game.Tutorials.Guides;
using Game.Tutorials.Nodes;
using Game.Tutorials.Overlay;

namespace Game.Tutorials.Stages;

/// <summary>
/// A guide whose steps are a chain of rows in the guide table. The preference of its name keeps its progress.
/// </summary>
/// <param name="canRecord">Whether it goes on at its last row after a quit, instead of starting over.</param>
public abstract class RecordTutorialStage(string stageName, int originStartId, bool canRecord, bool needClearScore)
    : AbstractLinerStage(stageName)
{
    /// <summary>The progress of a guide that was played to its end.</summary>
    public const int Done = -1;

    bool fillReported;

    public event Action? OnTutorialFinish;

    /// <summary>Whether the pieces of the running step appear with their animation.</summary>
    public bool NeedBlockRefresh { get; private set; }

    /// <summary>The name by which analytics know the step that started last.</summary>
    public string CurStep { get; private set; } = "";

    public abstract bool IsInProcess();

    public abstract bool IsComplete();

    public virtual bool CanSaveData() => canRecord;

    public int GetRecordStep() => PrefsTool.GetKey(StageName, 0);

    public void SaveProcess(int rowId) => PrefsTool.SetKey(StageName, rowId);

    public virtual void ClickSkip() => OnInterrupt();

    protected override void BeforeStart() =>
        GenerateNodes(GetRecordStep() is not 0 and var saved ? saved : originStartId, originStartId);

    /// <summary>Of the rows before <paramref name="startId"/>, only those marked as a condition are played.</summary>
    protected virtual void GenerateNodes(int startId, int originId)
    {
        AddAction(SessionMask.Clear);
        AddAction(static () => SessionMask.Begin("PageLayer/NormalPlayPage/BlockBoard"));
        var resumed = false;
        for (var row = GuideConfig.GetData(originId); row != null; row = GuideConfig.GetData(row.next_id))
        {
            resumed |= row.id == startId;
            if (resumed || row.is_condition)
                AddRow(row);
        }
        AddAction(SessionMask.End);
        AddNode(new SaveProcessNode(Done));
    }

    void AddRow(GuideConfig row)
    {
        var step = new GuideRow(row, this, TraditionalManager.Instance.gameController!);
        if (canRecord && !row.is_combine)
            AddNode(new SaveProcessNode(row.id));
        AddAction(() => NeedBlockRefresh = row.if_refresh);
        if (row.record_tag != "")
            AddAction(() => ReportStepShow(row.record_tag));
        if (row.playground.Length > 0)
            AddNode(step.SetUpBoard(needClearScore));
        if (step.LacksTarget)
            return;
        AddNode(new WaitForPageNode());
        Array.ForEach(step.Nodes(), AddNode);
        if (row.record_tag != "")
            AddAction(() => ReportStepDone(row.record_tag));
    }

    void AddAction(Action action) => AddNode(new ActionNode(action));

    public void ReportStepShow(string tag)
    {
        CurStep = tag;
        OnStepStart(tag);
    }

    /// <summary>Takes the place of the step's own report.</summary>
    public void ReportFillResult(string step, IntVector2 target, int x, int y)
    {
        fillReported = true;
        OnFilled(step, target == new IntVector2(x, y));
    }

    public void ReportStepDone(string tag)
    {
        if (!fillReported)
            OnStepDone(tag);
        fillReported = false;
    }

    protected virtual void OnStepStart(string step) { }

    protected virtual void OnStepDone(string step) { }

    protected virtual void OnFilled(string step, bool success) { }

    protected override void OnStateFinish()
    {
        ClearPage();
        OnTutorialFinish?.Invoke();
    }

    /// <summary>Removes all that a guide has put on the page.</summary>
    internal static void ClearPage()
    {
        SessionMask.End();
        var game = TraditionalManager.Instance.gameController;
        game?.GetBlockSlotDataManager().CancelGuideMode();
        game?.GetBoardPanel().ClearTutorialBlock();
        TutorialUI.Instance.Clear();
        TutorialUI.Instance.CancelAllHighlight();
    }
}
