/*
 * Shows a notice whose Ok leads on to the account dialog. Ok only sets a flag and dismisses; the
 * next dialog opens once this one has animated out.
 */
namespace Game.Online.Ranks.Dialogs;

public sealed class LoginTipUI : Dialog
{
    public readonly UIButton Ok = new(TextString.ui_leaderboard_ok, ButtonStyle.Primary) { Grows = true };

    public LoginTipUI()
        : base(TextString.ui_leaderboard_title, Sprites.AvatarDefault) =>
        AddRows(new Label(TextString.ui_leaderboard_notice), new ButtonRow(Ok));
}

/// <summary>Leads to the account dialog, and hands its own argument on to it.</summary>
public sealed class LoginTipLogic : DialogLogic<LoginTipUI>
{
    bool accepted;

    protected override void OnCreate() =>
        UI.Ok.actionClick = () =>
        {
            accepted = true;
            Dismiss();
        };

    /// <summary>
    /// LoginBoardArgs passed to this dialog get their callbacks from the account dialog, so closing
    /// without Ok runs neither.
    /// </summary>
    protected override void OnOutAnimationFinished()
    {
        if (accepted)
            UIManager.Instance.Show(UIType.LoginBoard, Arg, Source);
        base.OnOutAnimationFinished();
    }
}
