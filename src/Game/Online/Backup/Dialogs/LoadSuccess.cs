namespace Game.Online.Backup.Dialogs;

public sealed class LoadSuccessUI : Dialog
{
    public readonly CloudStatus Status = new();
    public readonly RecordItem NewLocalRecordItem = new(TextString.ui_backup_remote);
    public readonly UIButton OkBtn = new(TextString.ui_common_ok, ButtonStyle.Primary) { Grows = true };

    public LoadSuccessUI()
        : base(TextString.ui_backup_title)
    {
        CloseOnOutsideClick();
        AddRows(Status, NewLocalRecordItem, new ButtonRow(OkBtn));
    }
}

public sealed class LoadSuccessLogic : DialogLogic<LoadSuccessUI>
{
    public sealed record LoadSuccessDlgInitInfo(
        Action? OnOk,
        Action? OnClose,
        BackupMode Mode,
        ArchiveShortData? Record
    );

    protected override void OnShow(bool reshow)
    {
        if (Arg is not LoadSuccessDlgInitInfo outcome)
            return;
        var isUpload = outcome.Mode == BackupMode.Upload;
        UI.Status.Show(
            Sprites.CloudDone,
            isUpload ? TextString.ui_backup_upload_done : TextString.ui_backup_download_done
        );
        UI.NewLocalRecordItem.Show(outcome.Record);
        UI.OkBtn.actionClick = outcome.OnOk;
    }

    protected override void Dismiss() => ((Arg as LoadSuccessDlgInitInfo)?.OnClose ?? base.Dismiss)();
}
