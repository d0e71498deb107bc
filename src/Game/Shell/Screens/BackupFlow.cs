using Game.Online;
using Game.Shell.Audio;
using Game.Shell.Ui;

namespace Game.Shell.Screens;

/// <summary>Leads to the cloud backup, by way of signing in where that is still to do.</summary>
static class BackupFlow
{
    public static void Start()
    {
        Show(UIType.BackupLoginNotice);
        DataBackupHandler.LoginBackupAuto(
            onSuccess: static () => Change(UIType.BackupLoginNotice, UIType.BackupHome, SignedOut),
            onFailed: static () => Change(UIType.BackupLoginNotice, UIType.BackupLogin, SignedIn));
    }

    static void SignedIn() => Change(UIType.BackupLogin, UIType.BackupHome, SignedOut);
    static void SignedOut() => Change(UIType.BackupHome, UIType.BackupLogin, SignedIn);

    static void Change(UIType from, UIType to, Action next)
    {
        UIManager.Instance.Close(from);
        Show(to, next);
    }

    static void Show(UIType type, Action? next = null) => UIManager.Instance.Show(type, next, audioType: GameAudioType.AudioDlgShow);
}
