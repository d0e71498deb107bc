namespace Game.Shell.Ui;

public sealed class TransferPageUI : Box
{
    public TransferPageUI()
        : base(Theme.PageBottom) => Anchor = Anchor.Fill;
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
        animation = new Sequence(this)
            .Append(UI.FadeTo(1, arg.Duration))
            .Append(() => SwapPages(arg))
            .AppendDelay(arg.Delay)
            .Append(UI.FadeTo(0, arg.Duration));
        animation.Then(End);
    }

    void SwapPages(TransferArg arg)
    {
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
