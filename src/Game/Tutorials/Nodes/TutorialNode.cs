using Game.Modes;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Nodes;

/// <summary>
/// One step of a tutorial. It calls <see cref="Next"/> when its work is done, at once or from a callback, and undoes in
/// <see cref="OnExit"/> what it has set.
/// </summary>
public class TutorialNode
{
    /// <summary>Stands for the time between one entry and its exit; null outside it.</summary>
    object? visit;

    /// <summary>The position of a stage that has not moved yet.</summary>
    public static TutorialNode Init => new() { Id = "[init]" };

    public string? Id { get; set; }

    /// <summary>The stage that entered the node.</summary>
    protected TutorialStage Stage { get; private set; } = null!;

    /// <summary>The game that was in play when the node was entered.</summary>
    protected IGameController Controller { get; private set; } = null!;

    public void DoEnter(TutorialStage stage)
    {
        visit = new();
        Stage = stage;
        // Event levels run their tutorials outside every mode.
        if (GameMode.Instance.CurGameMode != EGameMode.None)
            Controller = GameMode.Instance.GetCurrentGameController()!;
        OnEnter(stage);
    }

    public void DoExit()
    {
        visit = null;
        OnExit();
    }

    public void DoInterrupt() => OnInterrupt();

    public override bool Equals(object? obj) => obj is TutorialNode other && other.Id == Id;

    public override int GetHashCode() => Id?.GetHashCode() ?? 0;

    protected virtual void OnEnter(TutorialStage stage) { }

    protected virtual void OnInterrupt() { }

    protected virtual void OnExit() { }

    /// <summary>Moves the stage on. A node that was exited cannot, or its late callback would skip another's step.</summary>
    protected void Next()
    {
        if (visit != null)
            Stage.Next();
    }

    /// <summary>Wraps a callback so that it does nothing once the node was exited, even if it is entered again.</summary>
    protected Action WhileCurrent(Action action)
    {
        var current = visit;
        return () =>
        {
            if (visit != null && visit == current)
                action();
        };
    }

    protected void NextAfterFrame() => Scheduler.Delay(WhileCurrent(Next));
}
