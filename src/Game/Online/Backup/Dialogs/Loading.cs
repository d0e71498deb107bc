namespace Game.Online.Backup.Dialogs;

public sealed class BackupLoadingUI : Dialog
{
    public readonly CloudStatus Status = new();

    public BackupLoadingUI()
        : base(TextString.ui_backup_title) => AddRows(Status);
}

/// <summary>Shows that a transfer runs. The cross closes the dialog but not the transfer; the back key does nothing.</summary>
public sealed class LoadingLogic : DialogLogic<BackupLoadingUI>
{
    public sealed record LoadingDlgInitInfo(Action? OnClose, BackupMode Mode);

    protected override void OnShow(bool reshow)
    {
        if (Arg is LoadingDlgInitInfo { Mode: BackupMode.Upload })
            UI.Status.ShowBusy(Sprites.CloudUp, TextString.ui_backup_uploading);
        else
            UI.Status.ShowBusy(Sprites.CloudDown, TextString.ui_backup_downloading);
    }

    protected override bool OnBackClicked() => true;

    protected override void Dismiss()
    {
        (Arg as LoadingDlgInitInfo)?.OnClose?.Invoke();
        base.Dismiss();
    }
}
