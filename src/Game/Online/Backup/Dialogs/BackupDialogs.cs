namespace Game.Online.Backup.Dialogs;

/// <summary>What the backup's dialogs share.</summary>
public static class BackupDialogs
{
    /// <summary>The seconds for which a notice shows an outcome.</summary>
    public const float NoticeShowTime = 2;

    /// <summary>Opens a dialog, or opens it anew with this argument.</summary>
    public static void Show(UIType type, object arg)
    {
        UIManager.Instance.Close(type);
        UIManager.Instance.Show(type, arg, audioType: GameAudioType.AudioDlgShow);
    }
}
