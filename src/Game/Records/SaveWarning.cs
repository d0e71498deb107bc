using Game.Shell.Dialogs;

namespace Game.Records;

/// <summary>
/// Tells the player, each once a run, that a saved file was lost, that the game cannot be saved, and that another one has
/// taken its place on the disk. In the last two cases it also asks before the window closes.
/// </summary>
public sealed class SaveWarning : Manager<SaveWarning>
{
    ToastWidget? toast;
    bool hasToldOfLoss;
    bool hasToldOfFailure;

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
        if (App.Files.HoldsAnotherGame)
        {
            Tell(TextString.save_replaced_des, float.PositiveInfinity);
            Enabled = false;
        }
        else if (App.Files.HasLostFile && !hasToldOfLoss)
        {
            hasToldOfLoss = true;
            Tell(string.Format(TextString.save_unreadable_des, Path.GetFullPath(App.Files.Folder)));
        }
        else if (App.Files.IsFailing && !hasToldOfFailure)
        {
            hasToldOfFailure = true;
            Tell(TextString.save_failed_des);
        }
    }

    void Tell(string message, float seconds = 8)
    {
        toast = new ToastWidget { Seconds = seconds, Position = new(0, 690) }; // clear of the board and of dialogs
        UIManager.Instance.UICanvas.Add(toast).SetText(message);
    }
}
