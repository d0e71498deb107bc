using Game.Progression.Today;
using Game.Shell.Assets;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Nodes;

/// <summary>Opens a gift box whose content flies to its place on the page. It only shows, and grants nothing.</summary>
/// <param name="type"><see cref="RotateBox"/> or <see cref="KeyBox"/>; any other shows no box.</param>
/// <param name="startPos">Where the box comes from; without it, the box grows in the middle of the screen.</param>
public sealed class OpenBoxNode(Action? finishedAction, int type, Node? startPos) : TutorialNode
{
    public const int RotateBox = 0;
    public const int KeyBox = 1;

    BoxItemUI? box;

    protected override void OnEnter(TutorialStage stage) => ShowBox();

    public void ShowBox()
    {
        var parent = UIManager.Instance.GetLayer(UILayer.Dialog);
        if (type == RotateBox)
            ShowRotateBox(parent);
        else if (type == KeyBox)
            ShowKeyBox(parent);
        else
            OnFinishedListener();
    }

    public void ShowRotateBox(Node parent) =>
        Show(parent, itemCode: 1, Sprites.MarkRotate, Controller.GetBlockBoardUI().GetRotateFallTarget());

    public void ShowKeyBox(Node parent) =>
        Show(parent, itemCode: 0, Sprites.Key, Controller.GetBlockBoardUI().GetKeyFallTarget());

    public void TestShow() => ShowRotateBox(UIManager.Instance.GetLayer(UILayer.Dialog));

    void Show(Node parent, int itemCode, Sprite picture, Node? target)
    {
        box =
            target == null ? null : ResourceManager.Instance.CreateComponent<BoxItemUI>(BoxItemUI.TemplatePath, parent);
        if (box == null)
        {
            OnFinishedListener();
            return;
        }
        box.SetItem(itemCode);
        box.ShowWithoutCount(picture);
        box.SetFlyTarget(target);
        box.flyScaleRate = .4f;
        box.Add(new Layer { Order = 20 });
        box.Run(Present(box));
    }

    IEnumerator<Wait> Present(BoxItemUI gift)
    {
        const float Seconds = .5f;
        if (startPos is { Destroyed: false })
            gift.WorldPosition = startPos.WorldCenter;
        gift.MoveTo(Vector2.Zero, Seconds, Ease.InOutCubic);
        yield return gift.ScaleTo(2.4f, Seconds, Ease.OutBack, from: .5f);
        gift.PlayShakeAni();
        yield return Wait.Seconds(Seconds);
        gift.PlayOpenAnim(OnFinishedListener);
    }

    public void OnFinishedListener()
    {
        Next();
        finishedAction?.Invoke();
    }

    protected override void OnExit()
    {
        box?.Destroy();
        box = null;
    }
}
