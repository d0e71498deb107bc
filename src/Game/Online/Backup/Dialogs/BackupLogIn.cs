using Game.Analytics.Senders;
using Game.Online.Accounts;
using Game.Online.Ranks;
using Game.Platform.SignIn;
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
            handler.LoginWithFaceBookUI(
                user => FetchProfile(user, wait),
                reason => wait.End(reason is CancelledReason ? null : () => Run(ShowOutcome(signedIn: false))),
                saveLastLoginStatus: false
            );
        }
        AnalyticsBtnClick.Click("sign_in_fb", EventSource);
    }

    void FetchProfile(Auth2User user, ServerWait wait)
    {
        // The account may be another player than this machine's, and have no name on the leaderboard yet.
        Auth2Manager.Instance.UpdateUserInfo(user.UserName, user.Avatar);
        RankManager.Instance.ProcessDirtyData();
        DataBackupHandler.SetUserInfo(
            FB.CurrentAccessToken?.TokenString,
            signedIn => wait.End(() => Run(ShowOutcome(signedIn)))
        );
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
