namespace Game.Tutorials.Overlay;

/// <summary>Covers a page so that only one place can be tapped. A tap there removes the cover.</summary>
public sealed class FingerMask : HotArea
{
    readonly UIButton button = new();

    public FingerMask()
    {
        Anchor = Anchor.Fill;
        Add(button).onClick = OnClick;
    }

    public void SetBtnAction(Action? action) => button.actionClick = action;

    public void SetBtnRect(Node otherRect)
    {
        button.Size = otherRect.Rect.Size;
        button.WorldPosition = otherRect.WorldCenter;
    }

    void OnClick() => Active = false;
}
