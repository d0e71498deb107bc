using Game.Shell.Dialogs;

namespace Game.Records;

/// <summary>
/// Tells the player, each once a run, that a saved file was lost and that the game cannot be saved. In the latter case it
/// also asks before the window closes.
/// </summary>
public sealed class SaveWarning : Manager<SaveWarning>
{
    ToastWidget? toast;
    bool hasToldOfLoss;

    protected override void OnWake() => App.AskToLeave = AskToLeave;

    static bool AskToLeave()
    {
        if (!UIManager.Instance.GameModuleInit)
            return false;
        UIManager.Instance.Show(UIType.ExitConfirm, audioType: GameAudioType.AudioDlgShow);
        return true;
    }

    protected override void OnUpdate()
    {
        if (!UIManager.Instance.GameModuleInit || toast is { Destroyed: false })
            return;
        if (App.Files.HasLostFile && !hasToldOfLoss)
        {
            hasToldOfLoss = true;
            Tell(string.Format(TextString.save_unreadable_des, Path.GetFullPath(App.Files.Folder)));
        }
        else if (App.Files.IsFailing)
        {
            Tell(TextString.save_failed_des);
            Enabled = false;
        }
    }

    void Tell(string message)
    {
        toast = new ToastWidget { Seconds = 8, Position = new(0, 690) }; // clear of the board and of dialogs
        UIManager.Instance.UICanvas.Add(toast).SetText(message);
    }
}
