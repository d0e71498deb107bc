/*
 * Opens each dialog of the backup with a made-up argument, so that no login or transfer has to
 * happen first. The callbacks build the argument objects for the dialogs, and two fixed save
 * summaries serve the dialogs that compare or report saves.
 */
using Game.Online.Backup;
using static Game.Online.Backup.Dialogs.GetDataNoticeLogic;
using static Game.Online.Backup.Dialogs.LoadConfirmLogic;
using static Game.Online.Backup.Dialogs.LoadFailedLogic;
using static Game.Online.Backup.Dialogs.LoadingLogic;
using static Game.Online.Backup.Dialogs.LoadSuccessLogic;
using static Game.Online.Backup.Dialogs.LogInNoticeLogic;

namespace Dev.Gallery.Online;

/// <summary>The dialogs of the backup.</summary>
sealed class BackupSection : IGallerySection
{
    /// <summary>
    /// The summaries lie far apart, 840 against 1,284,560 in the second value, so that the confirm
    /// dialog gets short and long numbers at once.
    /// </summary>
    static readonly ArchiveShortData Modest = new(1, 840, 3, 0, "");
    static readonly ArchiveShortData Rich = new(1, 1_284_560, 128, 1024, "");

    public IEnumerable<GalleryPage> Pages => [];

    /// <summary>
    /// The home entry sets the static user name. An assignment is also an expression, so the same
    /// string is what its callback returns.
    /// </summary>
    public IEnumerable<ScreenSample> Screens =>
        [
            new(UIType.BackupHome, static () => DataBackupHandler.UserName = "Marguerite"),
            new(UIType.BackupLoginNotice, static () => new LogInNoticeInitData(LoginNoticeType.Success)),
            new(UIType.BackupGetDataNotice, static () => new GetDataNoticeInitData(GetDataNoticeType.NoData)),
            new(
                UIType.BackupLoadConfirm,
                static () => new ConfirmDlgInitInfo(Modest, Rich, null, null, null, BackupMode.Download)
            ),
            new(UIType.BackupLoading, static () => new LoadingDlgInitInfo(null, BackupMode.Upload)),
            new(
                UIType.BackupLoadSuccess,
                static () => new LoadSuccessDlgInitInfo(null, null, BackupMode.Download, Rich)
            ),
            new(
                UIType.BackupLoadFailed,
                static () => new LoadFailedDlgInitInfo(null, null, BackupMode.Upload, "ui_backup_upload_failed_network")
            ),
        ];
}
