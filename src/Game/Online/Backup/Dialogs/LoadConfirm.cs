namespace Game.Online.Backup.Dialogs;

public sealed class LoadConfirmUI : Dialog
{
    public readonly CloudStatus Question = new();
    public readonly RecordItem CurrentRecordItem = new(TextString.ui_backup_local);
    public readonly RecordItem RemoteRecordItem = new(TextString.ui_backup_remote);
    public readonly UIButton YesBtn = new(TextString.ui_common_yes, ButtonStyle.Primary) { Grows = true };
    public readonly UIButton NoBtn = new(TextString.ui_common_no, ButtonStyle.Secondary) { Grows = true };

    public LoadConfirmUI()
        : base(TextString.ui_backup_title)
    {
        CloseOnOutsideClick();
        AddRows(
            Question,
            new Column(Theme.GapSmall) { RemoteRecordItem, CurrentRecordItem },
            new ButtonRow(NoBtn, YesBtn)
        );
    }
}

public sealed class LoadConfirmLogic : DialogLogic<LoadConfirmUI>
{
    public sealed record ConfirmDlgInitInfo(
        ArchiveShortData CurrentData,
        ArchiveShortData? RemoteData,
        Action? OnNo,
        Action? OnYes,
        Action? OnClose,
        BackupMode Mode
    );

    protected override void OnShow(bool reshow)
    {
        if (Arg is not ConfirmDlgInitInfo question)
            return;
        if (question.Mode == BackupMode.Upload)
            UI.Question.Show(Sprites.CloudUp, TextString.ui_backup_upload_confirm);
        else
            UI.Question.Show(Sprites.CloudDown, TextString.ui_backup_download_confirm);
        UI.CurrentRecordItem.Show(question.CurrentData);
        UI.RemoteRecordItem.Show(question.RemoteData);
        UI.YesBtn.actionClick = question.OnYes;
        UI.NoBtn.actionClick = question.OnNo;
    }

    protected override void Dismiss() => ((Arg as ConfirmDlgInitInfo)?.OnClose ?? base.Dismiss)();
}
