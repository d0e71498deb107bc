/*
 * Shows a yes or no question and reports the answer through callbacks in RestartConfirmArgs.
 * Buttons and dismissal all go through Answer, which stores the choice and starts the closing
 * animation. The callbacks run only when that animation has finished.
 */
using Game.Analytics.Senders;

namespace Game.Home;

public sealed class RestartConfirmDialog : Dialog
{
    public readonly Label Content = new("");
    public readonly UIButton No = new(TextString.ui_common_no, ButtonStyle.Secondary) { Grows = true };
    public readonly UIButton Yes = new(TextString.ui_common_yes, ButtonStyle.Primary) { Grows = true };

    public RestartConfirmDialog()
        : base(TextString.ui_setting_restart) => AddRows(Content, new ButtonRow(No, Yes));
}

/// <summary>Asks whether to restart. The caller's yes and no actions must close the dialog.</summary>
public sealed class RestartConfirmLogic : DialogLogic<RestartConfirmDialog>
{
    RestartConfirmArgs? args;
    bool flagYes;

    protected override void OnCreate()
    {
        UI.Yes.actionClick = () => Answer(yes: true);
        UI.No.actionClick = Dismiss;
    }

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        // Resets the answer of an earlier showing, in case the same instance is shown again.
        flagYes = false;
        args = Arg as RestartConfirmArgs;
        if (args != null)
        {
            args.OnShowed?.Invoke();
            UI.Content.Value = App.Terms[args.ContentTextKey];
        }
        AnalyticsCommon.SendDlgShow("restart_dlg", UIActiveType.UserClick, Source);
    }

    /// <summary>
    /// Any other way of dismissing the dialog counts as a no, and is reported as the no button too.
    /// </summary>
    protected override void Dismiss() => Answer(yes: false);

    void Answer(bool yes)
    {
        flagYes = yes;
        PlayOutAnimation();
        AnalyticsBtnClick.Click(yes ? "yes_btn" : "no_btn", "restart_dlg");
    }

    protected override void OnOutAnimationFinished()
    {
        // OnClosed runs guarded and first, so that an error in it does not keep the caller from
        // getting the answer, which is what closes the dialog.
        App.RunGuarded(args?.OnClosed, "[RestartConfirm] after closing");
        (flagYes ? args?.CloseDlgWithYes : args?.CloseDlgWithNo)?.Invoke();
    }
}
