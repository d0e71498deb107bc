namespace Game.Shell.Ui;

/// <summary>As a page it keeps the pointer from the other pages, but it is drawn in front of the dialogs too.</summary>
public sealed class TransferPageUI : HotArea
{
    const int InFrontOfDialogs = 1000;

    /// <summary>Keeps a dialog that is leaving from being pressed.</summary>
    public readonly HotArea Blocker = new() { Anchor = Anchor.Fill };

    public TransferPageUI()
    {
        Anchor = Anchor.Fill;
        var cover = new Box(Theme.PageBottom) { Anchor = Anchor.Fill, BlocksPointer = false };
        Add(cover.With(new Layer { Order = InFrontOfDialogs }, Blocker));
    }
}

/// <summary>Covers the screen, runs the page change and uncovers it again.</summary>
public sealed class TransferLogic : BaseUI<TransferPageUI>
{
    Sequence? animation;

    protected override void OnShow(bool reshow)
    {
        if (animation != null)
            return;
        var arg = Arg as TransferArg ?? new(null);
        UI.Alpha = 0;
        UI.Blocker.Active = true;
        animation = new Sequence(this)
            .Append(UI.FadeTo(1, arg.Duration))
            .Append(() => SwapPages(arg))
            .AppendDelay(arg.Delay)
            .Append(UI.FadeTo(0, arg.Duration));
        animation.Then(End);
    }

    void SwapPages(TransferArg arg)
    {
        UI.Blocker.Active = false;
        arg.FinishedAction?.Invoke();
        Arg = null;
        UI.MoveToFront(); // also cover the page that the action has just opened
    }

    void End()
    {
        animation = null;
        UIManager.Instance.Close(Type);
    }
}
