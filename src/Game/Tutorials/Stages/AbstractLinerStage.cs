using Game.Tutorials.Nodes;

namespace Game.Tutorials.Stages;

/// <summary>A stage that plays a queue of nodes in order. It fills the queue anew at every start.</summary>
public abstract class AbstractLinerStage(string stageName) : TutorialStage
{
    readonly Queue<TutorialNode> nodes = [];

    public string StageName { get; } =
        string.IsNullOrEmpty(stageName) ? throw new ArgumentException("stage name can't be null or empty") : stageName;

    public void AddNode(TutorialNode node) => nodes.Enqueue(node);

    public override void Start()
    {
        BeforeStart();
        if (!nodes.TryDequeue(out var first))
        {
            Finish();
            return;
        }
        CurrentNode = first;
        first.DoEnter(this);
        OnStateChange(null, CurrentNode);
    }

    public override bool Next()
    {
        if (CurrentNode is not { } old)
            return false;
        if (nodes.Count == 0)
        {
            Finish();
            return false;
        }
        old.DoExit();
        var next = CurrentNode = nodes.Dequeue();
        OnStateChange(old, next);
        next.DoEnter(this);
        return true;
    }

    /// <summary>Stops the stage without finishing it: the caller cleans up.</summary>
    public override void OnInterrupt()
    {
        CurrentNode?.DoExit();
        nodes.Clear();
        CurrentNode = null;
    }

    /// <summary>The place to add the stage's nodes.</summary>
    protected abstract void BeforeStart();

    protected override void OnInit(TutorialManager manager) { }

    protected sealed override TutorialConnector NextConnector() =>
        throw new NotSupportedException("A linear stage takes its nodes from its queue: use AddNode.");
}
