/*
 * Moves the player between a notice, a login view and the backup view, one replacing the other.
 * Start tries to sign in automatically; success goes to Home and failure to Login. Each of those
 * hands its new view an action that leads to the other.
 */
using Game.Analytics;
using Game.Analytics.Catalogue;
using Game.Online;
using Game.Shell.Audio;
using Game.Shell.Ui;

namespace Game.Shell.Screens;

/// <summary>Leads to the cloud backup, by way of signing in where that is still to do.</summary>
static class BackupFlow
{
    public static void Start()
    {
        Show(UIType.BackupLoginNotice, null);
        // The notice is up before the attempt begins, so either outcome has a view to close.
        DataBackupHandler.LoginBackupAuto(onSuccess: static () => Home(UIType.BackupLoginNotice), onFailed: static () => Login(UIType.BackupLoginNotice));
    }

    static void Home(UIType from)
    {
        Change(from, UIType.BackupHome, static () => Login(UIType.BackupHome));
        GameAnalytics.SendEvent(new DlgShow { DlgName = "sign_in_success_dlg", Timing = "click", Source = "sign_in_dlg" });
    }

    static void Login(UIType from)
    {
        Change(from, UIType.BackupLogin, static () => Home(UIType.BackupLogin));
        GameAnalytics.SendEvent(new DlgShow { DlgName = "sign_in_dlg", Timing = "click", Source = "menu_dlg" });
    }

    static void Change(UIType from, UIType to, Action next)
    {
        UIManager.Instance.Close(from);
        Show(to, next);
        UIManager.Instance.TellIfMissing(to);
    }

    static void Show(UIType type, Action? next) => UIManager.Instance.Show(type, next, audioType: GameAudioType.AudioDlgShow);
}
