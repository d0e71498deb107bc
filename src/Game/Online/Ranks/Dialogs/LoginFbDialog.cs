/*
 * Builds a dialog with one fixed message and wires Ok straight to Dismiss, so it records no answer
 * and runs no callback of its own.
 */
namespace Game.Online.Ranks.Dialogs;

public sealed class LoginFbDialogUI : Dialog
{
    public readonly UIButton Ok = new(TextString.ui_leaderboard_ok, ButtonStyle.Primary) { Grows = true };

    public LoginFbDialogUI()
        : base(TextString.ui_leaderboard_login, Sprites.AvatarDefault) =>
        AddRows(new Label(TextString.ui_leaderboard_login2), new ButtonRow(Ok));
}

/// <summary>Suggests signing in. Both of its buttons only close it.</summary>
public sealed class LoginFbDialogLogic : DialogLogic<LoginFbDialogUI>
{
    protected override void OnCreate() => UI.Ok.actionClick = Dismiss;
}
