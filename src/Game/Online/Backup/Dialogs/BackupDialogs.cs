using Game.Analytics;
using Game.Analytics.Catalogue;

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

    public static IEnumerator<Wait> ShowForAMoment(UIType notice, object arg)
    {
        Show(notice, arg);
        yield return Wait.Seconds(NoticeShowTime);
        UIManager.Instance.Close(notice);
    }

    public static void SendDlgShow(string name, string source) =>
        GameAnalytics.SendEvent(
            new DlgShow
            {
                DlgName = name,
                Timing = "click",
                Source = source,
            }
        );
}
