using Game.Analytics.Senders;
using Game.Online.Accounts;
using static Game.Online.Backup.Dialogs.LogInNoticeLogic;

namespace Game.Online.Backup.Dialogs;

public sealed class BackupLogInUI : Dialog
{
    public readonly UIButton FacebookLogInBtn = new(TextString.ui_backup_login, ButtonStyle.Primary) { Grows = true };

    public BackupLogInUI()
        : base(TextString.ui_backup_title)
    {
        CloseOnOutsideClick();
        AddRows(new CloudStatus(TextString.ui_backup_login_txt), new ButtonRow(FacebookLogInBtn));
    }
}

/// <summary>Its argument is the action to run once the player has signed in.</summary>
public sealed class BackupLogInLogic : DialogLogic<BackupLogInUI>
{
    const string EventSource = "sign_in_dlg";

    protected override void OnCreate() => UI.FacebookLogInBtn.actionClick = SignIn;

    protected override void Dismiss()
    {
        AnalyticsBtnClick.Click("close_btn", EventSource);
        base.Dismiss();
    }

    protected override void OnClose() => UIManager.Instance.Close(UIType.BackupLoginNotice);

    void SignIn()
    {
        if (Auth2Manager.Instance.CurrentHandlerObj is FirebaseAuth2Handler handler)
        {
            var wait = new ServerWait(UIType.BackupLoginNotice, Notice(LoginNoticeType.Running));
            DataBackupHandler.Login(
                handler,
                signedIn => wait.End(() => Run(ShowOutcome(signedIn))),
                reason => wait.End(reason is CancelledReason ? null : () => Run(ShowOutcome(signedIn: false)))
            );
        }
        AnalyticsBtnClick.Click("sign_in_fb", EventSource);
    }

    IEnumerator<Wait> ShowOutcome(bool signedIn)
    {
        var outcome = Notice(signedIn ? LoginNoticeType.Success : LoginNoticeType.Failed);
        yield return Run(BackupDialogs.ShowForAMoment(UIType.BackupLoginNotice, outcome));
        if (signedIn)
            (Arg as Action)?.Invoke();
    }

    static LogInNoticeInitData Notice(LoginNoticeType type) => new(type, "ui_backup_failed_network");
}
