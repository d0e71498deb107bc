namespace Game.Online.Backup.Dialogs;

/// <summary>The view of the two notices. The dialog that opened one closes it, and the back key does nothing.</summary>
public sealed class BackupNoticeUI : Dialog
{
    public readonly CloudStatus Status = new();

    public BackupNoticeUI()
        : base(TextString.ui_backup_title)
    {
        Close.Active = false;
        AddRows(Status);
    }
}

public sealed class LogInNoticeLogic : BaseUI<BackupNoticeUI>
{
    public enum LoginNoticeType
    {
        Running,
        Success,
        Failed,
    }

    /// <param name="Info">The text key that is shown after a failure.</param>
    public sealed record LogInNoticeInitData(LoginNoticeType Type, string Info = "");

    protected override void OnShow(bool reshow)
    {
        UI.Status.Active = Arg is LogInNoticeInitData;
        switch (Arg)
        {
            case LogInNoticeInitData { Type: LoginNoticeType.Running }:
                UI.Status.ShowBusy(Sprites.CloudIdle, TextString.ui_backup_signing_in);
                break;
            case LogInNoticeInitData { Type: LoginNoticeType.Success }:
                UI.Status.Show(Sprites.CloudDone, TextString.ui_backup_signed_in);
                break;
            case LogInNoticeInitData failed:
                UI.Status.Show(Sprites.CloudFailed, App.Terms[failed.Info]);
                break;
        }
    }
}

public sealed class GetDataNoticeLogic : BaseUI<BackupNoticeUI>
{
    public enum GetDataNoticeType
    {
        Running,
        Success,
        Failed,
        NoData,
    }

    /// <param name="Info">The text key that is shown after a failure.</param>
    public sealed record GetDataNoticeInitData(GetDataNoticeType Type, string Info = "");

    protected override void OnShow(bool reshow)
    {
        UI.Status.Active = Arg is GetDataNoticeInitData;
        switch (Arg)
        {
            case GetDataNoticeInitData { Type: GetDataNoticeType.Running }:
                UI.Status.ShowBusy(Sprites.CloudIdle, TextString.ui_backup_checking);
                break;
            case GetDataNoticeInitData { Type: GetDataNoticeType.Success }:
                UI.Status.Show(Sprites.CloudDone, TextString.ui_backup_upload_done);
                break;
            case GetDataNoticeInitData { Type: GetDataNoticeType.NoData }:
                UI.Status.Show(Sprites.CloudEmpty, TextString.ui_backup_nodata);
                break;
            case GetDataNoticeInitData failed:
                UI.Status.Show(Sprites.CloudFailed, App.Terms[failed.Info]);
                break;
        }
    }
}
