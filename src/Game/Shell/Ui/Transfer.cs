namespace Game.Shell.Ui;

public sealed class TransferPageUI : Box
{
    const int InFrontOfDialogs = 1000;

    /// <summary>The cover is a page and lies behind all dialogs. This keeps the one that is leaving from being pressed.</summary>
    public readonly HotArea Blocker = new() { Anchor = Anchor.Fill };

    public TransferPageUI()
        : base(Theme.PageBottom)
    {
        Anchor = Anchor.Fill;
        Add(Blocker.With(new Layer { Order = InFrontOfDialogs }));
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
