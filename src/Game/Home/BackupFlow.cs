/*
 * Tries an automatic sign-in behind a waiting notice, then shows the backup dialog on success or
 * the sign-in dialog on failure. Each dialog is given the method that shows the other as its next
 * step, so the two can lead to one another.
 */
using Game.Online.Accounts;
using Game.Online.Backup;
using Game.Online.Backup.Dialogs;
using static Game.Online.Backup.Dialogs.LogInNoticeLogic;

namespace Game.Home;

/// <summary>Opens the cloud backup dialog, after the sign-in dialog if the player is not signed in.</summary>
static class BackupFlow
{
    public static void Start()
    {
        var wait = new ServerWait(UIType.BackupLoginNotice, new LogInNoticeInitData(LoginNoticeType.Running));
        // Both results pass through the wait's End, which gets the next dialog as a follow-up.
        DataBackupHandler.LoginBackupAuto(
            onSuccess: () => wait.End(ShowBackupHome),
            onFailed: reason => wait.End(() => AskToSignIn(reason))
        );
    }

    static void AskToSignIn(FailedReason? reason)
    {
        ShowLogin();
        // A sign-in that the player cancelled, or that failed without a reason, brings no network
        // message.
        if (reason is not (null or CancelledReason))
            UIManager.Instance.Toast(TextString.ui_backup_failed_network);
    }

    static void ShowBackupHome()
    {
        Replace(UIType.BackupLogin, UIType.BackupHome, ShowLogin);
        BackupDialogs.SendDlgShow("sign_in_success_dlg", source: "sign_in_dlg");
    }

    static void ShowLogin()
    {
        Replace(UIType.BackupHome, UIType.BackupLogin, ShowBackupHome);
        BackupDialogs.SendDlgShow("sign_in_dlg", source: "menu_dlg");
    }

    /// <summary>
    /// Closes the one dialog before showing the other, so that the pair do not pile up.
    /// </summary>
    static void Replace(UIType from, UIType to, Action next)
    {
        UIManager.Instance.Close(from);
        BackupDialogs.Show(to, next);
    }
}
