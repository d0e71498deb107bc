/*
 * Asks a yes-or-no question and runs one of the argument's two callbacks after the out animation.
 * The buttons only record the answer and dismiss the dialog; OnOutAnimationFinished then picks the
 * callback.
 */
namespace Game.Online.Ranks.Dialogs;

/// <param name="Tips">The question.</param>
public sealed record FaceBookTipArg(string Tips, Action? SureCallback, Action? RejectCallback)
{
    /// <summary>Not shown.</summary>
    public string Title { get; init; } = "";
}

public sealed class FaceBookTipUI : Dialog
{
    public readonly Label Tips = new(TextString.ui_leaderboard_replacename);
    public readonly UIButton Reject = new(TextString.ui_leaderboard_notreplace, ButtonStyle.Secondary) { Grows = true };
    public readonly UIButton Ok = new(TextString.ui_leaderboard_replace, ButtonStyle.Primary) { Grows = true };

    public FaceBookTipUI()
        : base(TextString.ui_leaderboard_title, Sprites.AvatarDefault) => AddRows(Tips, new ButtonRow(Reject, Ok));
}

/// <summary>Asks whether to take over the name and picture of the account that has just signed in.</summary>
public sealed class FaceBookTipLogic : DialogLogic<FaceBookTipUI>
{
    /// <summary>
    /// Set by Ok alone, so a close by any other route that reaches OnOutAnimationFinished counts as
    /// a rejection.
    /// </summary>
    bool accepted;

    protected override void OnCreate()
    {
        UI.Reject.actionClick = Dismiss;
        UI.Ok.actionClick = () =>
        {
            accepted = true;
            Dismiss();
        };
    }

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        // With another kind of argument the label keeps the text from its constructor, and no
        // callback runs at the end.
        if (Arg is FaceBookTipArg arg)
            UI.Tips.Value = arg.Tips;
    }

    protected override void OnOutAnimationFinished()
    {
        if (Arg is FaceBookTipArg arg)
            (accepted ? arg.SureCallback : arg.RejectCallback)?.Invoke();
        base.OnOutAnimationFinished();
    }
}
