using Game.Tutorials;
using Game.Tutorials.Nodes;
using Game.Tutorials.Stages;

namespace Game.Events.LevelPages.Garden.Teaching;

/// <summary>Plays a clip, and goes on at its end or when it is interrupted.</summary>
public sealed class AnimNode(Animator animator, Clip clip) : TutorialNode
{
    protected override void OnEnter(TutorialStage stage) => animator.Play(clip).Then(WhileCurrent(Next));

    protected override void OnInterrupt() => Next();
}

/// <summary>Raises a node above the mask and waits for a click on its button, which also does what it always does.</summary>
public sealed class HintClickNode(Node target, UIButton button) : TutorialNode
{
    const int HighlightOrder = 10;
    const int FingerOrder = 300;

    // `onClick` comes before the button's own action, which may close the page and with it the tutorial.
    protected override void OnEnter(TutorialStage stage)
    {
        button.onClick += Next;
        TutorialUI.Instance.ShowHighLight(target, HighlightOrder);
        TutorialUI.Instance.ShowClickFinger(button, Vector2.Zero, showLight: false, FingerOrder);
    }

    protected override void OnInterrupt() => OnExit();

    protected override void OnExit()
    {
        button.onClick -= Next;
        TutorialUI.Instance.HideFinger();
        TutorialUI.Instance.CancelAllHighlight();
    }
}
