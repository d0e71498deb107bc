namespace Game.Online.Backup.Dialogs;

public sealed class LoadFailedUI : Dialog
{
    public readonly CloudStatus Status = new();
    public readonly UIButton OkBtn = new(TextString.ui_common_ok, ButtonStyle.Primary) { Grows = true };

    public LoadFailedUI()
        : base(TextString.ui_backup_title)
    {
        CloseOnOutsideClick();
        AddRows(Status, new ButtonRow(OkBtn));
    }
}

public sealed class LoadFailedLogic : DialogLogic<LoadFailedUI>
{
    /// <param name="FailMessage">A text key.</param>
    public sealed record LoadFailedDlgInitInfo(Action? OnClose, Action? OnOk, BackupMode Mode, string FailMessage);

    protected override void OnShow(bool reshow)
    {
        if (Arg is not LoadFailedDlgInitInfo outcome)
            return;
        UI.Status.Show(Sprites.CloudFailed, App.Terms[outcome.FailMessage]);
        UI.OkBtn.actionClick = outcome.OnOk ?? Dismiss;
    }

    protected override void Dismiss() => ((Arg as LoadFailedDlgInitInfo)?.OnClose ?? base.Dismiss)();
}
