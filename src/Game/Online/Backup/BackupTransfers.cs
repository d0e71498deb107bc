using Game.Analytics;
using Game.Analytics.Catalogue;
using Game.Online.Http;

namespace Game.Online.Backup;

public enum BackupMode
{
    None,
    Upload,
    Download,
}

/// <param name="Local">The progress on this computer before the transfer.</param>
public sealed record BackupTransfer(BackupMode Mode, ArchiveShortData Local, ArchiveShortData? Remote, string RemoteUrl)
{
    public bool IsUpload => Mode == BackupMode.Upload;
    public string DoneTerm => IsUpload ? "ui_backup_upload_done" : "ui_backup_download_done";

    /// <summary>The text key that tells why the transfer failed.</summary>
    public string TermFor(DataBackupHandler.FailureMessage failure) =>
        IsUpload ? "ui_backup_upload_failed_network"
        : failure.State == EState.ContentError ? "ui_backup_download_damaged"
        : "ui_backup_download_failed_network";
}

/// <summary>Runs one backup or restore at a time. It goes on when its dialogs are closed, and then ends in a toast.</summary>
public sealed class BackupTransfers : Manager<BackupTransfers>
{
    public BackupTransfer? Running { get; private set; }

    /// <summary>Shows the outcome instead of the toast; told the text key of a failure.</summary>
    public Action<BackupTransfer, string?>? ShowOutcome { get; set; }

    public void Start(BackupTransfer transfer)
    {
        if (Running != null)
            throw new InvalidOperationException("A transfer is running. Look at Running first.");
        Running = transfer;
        if (transfer.IsUpload)
            DataBackupHandler.Upload(() => End(transfer, null), failure => End(transfer, failure));
        else
            DataBackupHandler.Download(
                transfer.RemoteUrl,
                () => End(transfer, null),
                failure => End(transfer, failure)
            );
    }

    void End(BackupTransfer transfer, DataBackupHandler.FailureMessage? failure)
    {
        Running = null;
        var local = transfer.Local;
        GameAnalytics.SendEvent(
            failure == null
                ? new BackupState
                {
                    State = transfer.IsUpload ? "upload_success" : "download_success",
                    StateInfo = $"{local.score_record},{local.rotate_count},{local.key_count}",
                }
                : new BackupState
                {
                    State = transfer.IsUpload ? "upload_fail" : "download_fail",
                    StateInfo = $"{failure.State}",
                }
        );
        var failedTerm = failure == null ? null : transfer.TermFor(failure);
        if (ShowOutcome != null)
            ShowOutcome(transfer, failedTerm);
        else
            UIManager.Instance.Toast(App.Terms[failedTerm ?? transfer.DoneTerm]);
    }
}
