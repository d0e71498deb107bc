/*
 * Drives the backup dialog as a state machine in which State names the current step. A button
 * calls Begin, which fetches the server's record; OnRecord then leads to Confirm, and a yes shows
 * the progress and starts the transfer. BackupTransfers owns the running transfer, which therefore
 * outlives this dialog. It reports back through the ShowOutcome callback, which is set in OnShow
 * and cleared in Dismiss and OnClose.
 */
using System.Globalization;
using Game.Analytics;
using Game.Analytics.Catalogue;
using Game.Analytics.Senders;
using static Game.Online.Backup.Dialogs.GetDataNoticeLogic;

namespace Game.Online.Backup.Dialogs;

/// <summary>
/// Leads through a backup or a restore: fetch the record, confirm, transfer, show the outcome. Its argument is the
/// action to run when the player signs out.
/// </summary>
public sealed class BackupHomeLogic : DialogLogic<BackupHomeUI>
{
    const string EventSource = "sign_in_success_dlg";

    /// <summary>
    /// The three buttons act only in Initial. Each path through the other states must lead back to
    /// it, or the buttons stay dead.
    /// </summary>
    public enum ExecuteState
    {
        Initial,
        GetData,
        UpDownloadConfirm,
        UpDownloading,
        UpDownloadSuccess,
        UpDownloadFailed,
    }

    public ExecuteState State { get; private set; }

    static BackupTransfers Transfers => BackupTransfers.Instance;

    protected override void OnCreate()
    {
        UI.UploadBtn.actionClick = () => Begin(BackupMode.Upload, "upload_btn");
        UI.DownloadBtn.actionClick = () => Begin(BackupMode.Download, "download_btn");
        UI.LogOutBtn.actionClick = LogOut;
    }

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        Transfers.ShowOutcome = ShowOutcome;
        // No failure handler is passed, so a failed fetch leaves the displayed date as it was.
        DataBackupHandler.GetDataInfo(SetHomePageRecordInfo);
        ShowUser();
    }

    protected override void OnClose()
    {
        // With no callback set, a transfer that is still running ends in a toast instead of
        // calling a closed dialog.
        Transfers.ShowOutcome = null;
        UIManager.Instance.Close(UIType.BackupGetDataNotice);
        UIManager.Instance.Close(UIType.BackupLoading);
    }

    protected override void Dismiss()
    {
        AnalyticsBtnClick.Click("close_btn", EventSource);
        Transfers.ShowOutcome = null; // a dialog that is leaving cannot own another
        base.Dismiss();
    }

    void ShowUser()
    {
        UI.UserName.Show(DataBackupHandler.UserName);
        if (DataBackupHandler.UserAvatar != "")
            UI.UserHeadPortrait.Show(DataBackupHandler.UserAvatar);
    }

    /// <summary>
    /// The reply can arrive after the dialog has closed, hence the IsActive test. A missing summary
    /// or an empty date fails to parse and changes nothing. The url is unused but makes the method
    /// fit GetDataInfo's callback.
    /// </summary>
    void SetHomePageRecordInfo(ArchiveShortData? summary, string url)
    {
        // The slashes and colons in the formats stand for the culture's own separators, so a fixed
        // culture is needed to read what GetLocalInfo wrote.
        var invariant = CultureInfo.InvariantCulture;
        if (
            !IsActive
            || !DateTime.TryParseExact(summary?.backup_date, ArchiveData.DateFormat, invariant, default, out var date)
        )
            return;
        UI.CurrentBackupDate.Value = date.ToString("yyyy/MM/dd HH:mm", invariant);
        ShowUser();
    }

    void LogOut()
    {
        AnalyticsBtnClick.Click("sign_out_btn", EventSource);
        if (State != ExecuteState.Initial)
            return;
        DataBackupHandler.Logout();
        GameAnalytics.SendEvent(new BackupState { State = "sign_out", StateInfo = "click" });
        (Arg as Action)?.Invoke();
    }

    void Begin(BackupMode mode, string button)
    {
        AnalyticsBtnClick.Click(button, EventSource);
        if (State != ExecuteState.Initial)
            return;
        // Closing the progress dialog sets State to Initial while the transfer goes on. Either
        // button then shows that transfer again, whatever its mode: Download pressed during an
        // upload shows the upload. Going on instead would end in the exception that
        // BackupTransfers.Start throws.
        if (Transfers.Running is { } earlier)
        {
            ShowProgress(earlier);
            return;
        }
        State = ExecuteState.GetData;
        var wait = new ServerWait(
            UIType.BackupGetDataNotice,
            Notice(GetDataNoticeType.Running),
            onGiveUp: () => State = ExecuteState.Initial
        );
        DataBackupHandler.GetDataInfo(
            (summary, url) => wait.End(() => OnRecord(mode, summary, url)),
            _ => wait.End(() => GiveUp(GetDataNoticeType.Failed))
        );
    }

    /// <summary>
    /// An empty url means that the server has no backup. That stops a download, while an upload
    /// goes on with a null Remote. The local summary is taken now, before a restore can overwrite
    /// the progress it describes.
    /// </summary>
    void OnRecord(BackupMode mode, ArchiveShortData? summary, string url)
    {
        if (url == "" && mode == BackupMode.Download)
            GiveUp(GetDataNoticeType.NoData);
        else
            Confirm(new(mode, DataBackupHandler.GetLocalInfo().ToShortData(), url == "" ? null : summary, url));
    }

    void GiveUp(GetDataNoticeType why)
    {
        // Reset before the notice appears, so that the player can try again without waiting for it
        // to close.
        State = ExecuteState.Initial;
        Run(BackupDialogs.ShowForAMoment(UIType.BackupGetDataNotice, Notice(why)));
    }

    static GetDataNoticeInitData Notice(GetDataNoticeType type) => new(type, "ui_backup_loading_failed_network");

    void Confirm(BackupTransfer transfer)
    {
        const UIType dialog = UIType.BackupLoadConfirm;
        State = ExecuteState.UpDownloadConfirm;
        BackupDialogs.Show(
            dialog,
            new LoadConfirmLogic.ConfirmDlgInitInfo(
                transfer.Local,
                transfer.Remote,
                OnNo: () => Answer(dialog, "no_btn", transfer),
                OnYes: Start,
                OnClose: () => Answer(dialog, "close_btn", transfer),
                transfer.Mode
            )
        );
        BackupDialogs.SendDlgShow(ConfirmName(transfer), EventSource);

        // The order matters. Answer sets State to Initial, so ShowProgress must follow it to set
        // UpDownloading. The transfer starts last, because an outcome reported during Start would
        // otherwise be covered by the progress dialog.
        void Start()
        {
            Answer(dialog, "yes_btn", transfer);
            ShowProgress(transfer);
            Transfers.Start(transfer);
        }
    }

    /// <summary>
    /// Serves a new transfer and one already running. The callback given to the dialog only frees
    /// the buttons; it does not stop the transfer.
    /// </summary>
    void ShowProgress(BackupTransfer transfer)
    {
        State = ExecuteState.UpDownloading;
        BackupDialogs.Show(
            UIType.BackupLoading,
            new LoadingLogic.LoadingDlgInitInfo(() => State = ExecuteState.Initial, transfer.Mode)
        );
    }

    void ShowOutcome(BackupTransfer transfer, string? failedTerm)
    {
        UIManager.Instance.Close(UIType.BackupLoading);
        if (failedTerm == null)
            ShowSuccess(transfer);
        else
            ShowFailure(transfer, failedTerm);
    }

    void ShowSuccess(BackupTransfer transfer)
    {
        const UIType dialog = UIType.BackupLoadSuccess;
        State = ExecuteState.UpDownloadSuccess;
        // The uploaded summary is now the backup, so its date can be shown without asking the
        // server.
        if (transfer.IsUpload)
            SetHomePageRecordInfo(transfer.Local, transfer.RemoteUrl);
        // Local was taken before the transfer, so after a download the restored values are those
        // in Remote.
        var record = transfer.IsUpload ? transfer.Local : transfer.Remote;
        BackupDialogs.Show(
            dialog,
            new LoadSuccessLogic.LoadSuccessDlgInitInfo(
                () => Leave("ok_btn"),
                () => Leave("close_btn"),
                transfer.Mode,
                record
            )
        );

        // Both ways out fetch the record again, so that the date shown comes from the server.
        void Leave(string button)
        {
            Answer(dialog, button, transfer);
            DataBackupHandler.GetDataInfo(SetHomePageRecordInfo);
        }
    }

    void ShowFailure(BackupTransfer transfer, string failedTerm)
    {
        const UIType dialog = UIType.BackupLoadFailed;
        State = ExecuteState.UpDownloadFailed;
        BackupDialogs.Show(
            dialog,
            new LoadFailedLogic.LoadFailedDlgInitInfo(
                OnClose: () => Answer(dialog, "close_btn", transfer),
                OnOk: () => Answer(dialog, "ok_btn", transfer),
                transfer.Mode,
                failedTerm
            )
        );
    }

    /// <summary>
    /// The common exit of the confirm, success and failure dialogs. ConfirmName depends on the mode
    /// alone, so clicks in the outcome dialogs are also logged under the confirm dialog's name.
    /// </summary>
    void Answer(UIType dialog, string button, BackupTransfer transfer)
    {
        AnalyticsBtnClick.Click(button, ConfirmName(transfer));
        UIManager.Instance.Close(dialog);
        State = ExecuteState.Initial;
    }

    static string ConfirmName(BackupTransfer transfer) =>
        transfer.IsUpload ? "upload_confirm_dlg" : "download_confirm_dlg";
}
