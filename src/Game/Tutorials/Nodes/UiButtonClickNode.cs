using Game.Tutorials.Overlay;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Nodes;

/// <summary>Points at a button and waits for its click. The button's own action runs as usual.</summary>
public sealed class UiButtonClickNode : TutorialNode
{
    const float FingerSpeed = 80;

    readonly Func<UIButton?> findButton;
    readonly Vector2 offset;
    readonly FingerType fingerType = FingerType.Drag;
    UIButton? button;

    public UiButtonClickNode(UIButton? btn, Vector2 offset, FingerType fingerType)
    {
        findButton = () => btn;
        this.offset = offset;
        this.fingerType = fingerType;
    }

    /// <summary>For a button that a screen exposes by the time the node is entered.</summary>
    public UiButtonClickNode(UIType uiType, UIExposeTransType btnType) =>
        findButton = () => UIManager.Instance.GetTransformInActiveUI(uiType, btnType)?.Get<UIButton>();

    public void Complete() => Next();

    protected override void OnEnter(TutorialStage stage)
    {
        button = findButton();
        if (button == null)
        {
            Next();
            return;
        }
        button.actionClick += Complete;
        TutorialUI.Instance.PointAt(button, offset, fingerType, FingerSpeed);
    }

    protected override void OnExit()
    {
        button?.actionClick -= Complete;
        TutorialUI.Instance.HideFinger();
    }
}
