using Game.Modes;
using Game.Tutorials.Overlay;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Nodes;

/// <summary>Runs an action and goes on at once.</summary>
public sealed class ActionNode(Action? action) : TutorialNode
{
    protected override void OnEnter(TutorialStage stage)
    {
        action?.Invoke();
        Next();
    }
}

/// <summary>Runs an action and goes on when that calls back.</summary>
public sealed class ActionCallbackNode(Action<Action> action) : TutorialNode
{
    protected override void OnEnter(TutorialStage stage) => action(WhileCurrent(Next));
}

/// <summary>
/// Waits in real time. With <paramref name="cancelRaycaster"/>, highlighted nodes ignore the pointer meanwhile.
/// </summary>
public sealed class DelayNode(float seconds, bool cancelRaycaster) : TutorialNode
{
    protected override void OnEnter(TutorialStage stage)
    {
        if (cancelRaycaster)
            TutorialUI.Instance.SetAllHighlightRaycaster(false);
        Scheduler.Delay(seconds, WhileCurrent(Next));
    }

    protected override void OnExit()
    {
        if (cancelRaycaster)
            TutorialUI.Instance.SetAllHighlightRaycaster(true);
    }
}

/// <summary>Holds the stage until something else moves it on.</summary>
public sealed class PaddingNode : TutorialNode;

/// <summary>Marks the place where a guide hands out stars, and goes on at once.</summary>
public sealed class StarCheatAddedNode : TutorialNode
{
    protected override void OnEnter(TutorialStage stage) => Next();
}

/// <summary>Waits until nothing covers the play page, because raised nodes and tips would show through it.</summary>
public sealed class WaitForPageNode : TutorialNode
{
    protected override void OnEnter(TutorialStage stage)
    {
        if (ScorePageUI.IsInFront)
        {
            Next();
            return;
        }
        SessionMask.HideTip();
        Scheduler.Delay(.1f, WhileCurrent(() => OnEnter(stage)));
    }
}
