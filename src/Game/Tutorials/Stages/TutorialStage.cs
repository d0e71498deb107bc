using Game.Tutorials.Nodes;

namespace Game.Tutorials.Stages;

/// <summary>Names the node that a stage enters next.</summary>
public sealed record TutorialConnector(string Next, params object[] param)
{
    public const string END = "[end]";
}

/// <summary>
/// A tutorial: it runs one node at a time, and asks <see cref="NextConnector"/> for the id of the next. A node that is
/// done at once moves the stage on from inside its own entry.
/// </summary>
public abstract class TutorialStage
{
    public event Action<TutorialNode>? OnNewNode;

    /// <summary><see cref="TutorialNode.Init"/> before the start, and null after the end.</summary>
    public TutorialNode? CurrentNode { get; protected set; } = TutorialNode.Init;
    protected TutorialManager Manager { get; private set; } = null!;

    public bool IsInitState() => TutorialNode.Init.Equals(CurrentNode);

    public bool IsFinished() => CurrentNode == null;

    public void SetManager(TutorialManager manager)
    {
        Manager = manager;
        OnInit(manager);
    }

    public virtual void Start() => Next();

    /// <summary>Returns whether a node was entered.</summary>
    public virtual bool Next()
    {
        if (CurrentNode == null)
            return false;
        var id = NextConnector().Next;
        if (id != TutorialConnector.END)
            return Move(id);
        Finish();
        return false;
    }

    /// <summary>Enters the node with this id, or finishes the stage when there is none.</summary>
    public bool Move(string id)
    {
        if (Manager.GetNode(id) is not { } node)
        {
            Finish();
            return false;
        }
        CurrentNode?.DoExit();
        OnStateChange(CurrentNode, node);
        OnNewNode?.Invoke(node);
        CurrentNode = node;
        node.DoEnter(this);
        return true;
    }

    public void Finish()
    {
        if (CurrentNode is { } last)
        {
            last.DoExit();
            OnStateChange(last, null);
        }
        CurrentNode = null;
        OnStateFinish();
    }

    /// <summary>Tells the current node, which decides what follows.</summary>
    public virtual void OnInterrupt()
    {
        if (!IsInitState())
            CurrentNode?.DoInterrupt();
    }

    /// <summary>The place to register the stage's nodes.</summary>
    protected abstract void OnInit(TutorialManager manager);

    protected abstract TutorialConnector NextConnector();

    protected virtual void OnStateChange(TutorialNode? oldNode, TutorialNode? newNode) { }

    protected abstract void OnStateFinish();
}
