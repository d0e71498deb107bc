using Game.Analytics;
using Game.Analytics.Catalogue;
using Game.Online.Backup;
using Game.Online.Backup.Dialogs;

namespace Game.Home;

/// <summary>Opens the cloud backup dialog, after the sign-in dialog if the player is not signed in.</summary>
static class BackupFlow
{
    public static void Start()
    {
        BackupDialogs.Show(UIType.BackupLoginNotice, new LogInNoticeLogic.LogInNoticeInitData());
        DataBackupHandler.LoginBackupAuto(
            onSuccess: static () => ShowBackupHome(UIType.BackupLoginNotice),
            onFailed: static () => ShowLogin(UIType.BackupLoginNotice)
        );
    }

    static void ShowBackupHome(UIType from)
    {
        Replace(from, UIType.BackupHome, static () => ShowLogin(UIType.BackupHome));
        GameAnalytics.SendEvent(
            new DlgShow
            {
                DlgName = "sign_in_success_dlg",
                Timing = "click",
                Source = "sign_in_dlg",
            }
        );
    }

    static void ShowLogin(UIType from)
    {
        Replace(from, UIType.BackupLogin, static () => ShowBackupHome(UIType.BackupLogin));
        GameAnalytics.SendEvent(
            new DlgShow
            {
                DlgName = "sign_in_dlg",
                Timing = "click",
                Source = "menu_dlg",
            }
        );
    }

    static void Replace(UIType from, UIType to, Action next)
    {
        UIManager.Instance.Close(from);
        BackupDialogs.Show(to, next);
    }
}
