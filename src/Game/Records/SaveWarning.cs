using Game.Shell.Dialogs;

namespace Game.Records;

/// <summary>Tells the player, once a run, that the game cannot be saved.</summary>
public sealed class SaveWarning : Manager<SaveWarning>
{
    protected override void OnUpdate()
    {
        if (!App.Files.IsFailing || !UIManager.Instance.GameModuleInit)
            return;
        var toast = new ToastWidget { Seconds = 8, Position = new(0, 690) }; // clear of the board and of dialogs
        UIManager.Instance.UICanvas.Add(toast).SetText(TextString.save_failed_des);
        Enabled = false;
    }
}
