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

    /// <summary>The idle cloud stands for a wait. Null shows nothing.</summary>
    public void Show((Sprite Cloud, string Text)? notice)
    {
        Status.Active = notice != null;
        if (notice is not var (cloud, text))
            return;
        if (cloud == Sprites.CloudIdle)
            Status.ShowBusy(cloud, text);
        else
            Status.Show(cloud, text);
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

    protected override void OnShow(bool reshow) =>
        UI.Show(
            Arg switch
            {
                LogInNoticeInitData { Type: LoginNoticeType.Running } => (
                    Sprites.CloudIdle,
                    TextString.ui_backup_signing_in
                ),
                LogInNoticeInitData { Type: LoginNoticeType.Success } => (
                    Sprites.CloudDone,
                    TextString.ui_backup_signed_in
                ),
                LogInNoticeInitData failed => (Sprites.CloudFailed, App.Terms[failed.Info]),
                _ => null,
            }
        );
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

    protected override void OnShow(bool reshow) =>
        UI.Show(
            Arg switch
            {
                GetDataNoticeInitData { Type: GetDataNoticeType.Running } => (
                    Sprites.CloudIdle,
                    TextString.ui_backup_checking
                ),
                GetDataNoticeInitData { Type: GetDataNoticeType.Success } => (
                    Sprites.CloudDone,
                    TextString.ui_backup_upload_done
                ),
                GetDataNoticeInitData { Type: GetDataNoticeType.NoData } => (
                    Sprites.CloudEmpty,
                    TextString.ui_backup_nodata
                ),
                GetDataNoticeInitData failed => (Sprites.CloudFailed, App.Terms[failed.Info]),
                _ => null,
            }
        );
}
