namespace Game.Shell.Ui;

public sealed class TransferPageUI : Box
{
    public TransferPageUI()
        : base(Theme.PageBottom) => Anchor = Anchor.Fill;
}

/// <summary>The dark moment between two pages.</summary>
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
        UI.MoveToFront(); // whatever was opened meanwhile comes to light with the rest
    }

    void End()
    {
        animation = null;
        UIManager.Instance.Close(Type);
    }
}
