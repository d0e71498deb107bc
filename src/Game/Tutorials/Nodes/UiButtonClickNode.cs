using Game.Tutorials.Overlay;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Nodes;

/// <summary>
/// Points at a button and waits for its click; the button does what it always does. A missing one is skipped.
/// </summary>
public sealed class UiButtonClickNode : TutorialNode
{
    readonly Func<UIButton?> findButton;
    readonly Vector2 offset;
    readonly FingerType fingerType;
    UIButton? button;

    public UiButtonClickNode(UIButton? btn, Vector2 offset, FingerType fingerType)
    {
        findButton = () => btn;
        this.offset = offset;
        this.fingerType = fingerType;
    }

    /// <summary>Takes the button from a screen that is open when the node is entered.</summary>
    public UiButtonClickNode(UIType uiType, UIExposeTransType btnType) =>
        findButton = () => UIManager.Instance.GetTransformInActiveUI(uiType, btnType)?.Get<UIButton>();

    protected override void OnEnter(TutorialStage stage)
    {
        button = findButton();
        if (button == null)
        {
            Next();
            return;
        }
        button.actionClick += Complete;
        fingerType.ShowOn(button, offset, speed: 80);
    }

    public void Complete() => Next();

    protected override void OnExit()
    {
        button?.actionClick -= Complete;
        TutorialUI.Instance.HideFinger();
    }
}
