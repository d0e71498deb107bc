using Game.Online.Ranks.Rows;

namespace Game.Online.Backup.Dialogs;

public sealed class BackupHomeUI : Dialog
{
    public readonly AvatarView UserHeadPortrait = new(size: 200);
    public readonly PlayerNameText UserName = new()
    {
        Size = new(720, 64),
        FontSize = Theme.ButtonFont,
        Align = TextAlign.Center,
    };
    public readonly Label CurrentBackupDate = new("----")
    {
        Size = new(340, 64),
        Align = TextAlign.End,
        LeftToRight = true,
        Wrap = false,
        MinFontSize = Theme.MinFont,
    };
    public readonly UIButton UploadBtn = new(TextString.ui_backup_upload, ButtonStyle.Primary) { Grows = true };
    public readonly UIButton DownloadBtn = new(TextString.ui_backup_download, ButtonStyle.Secondary) { Grows = true };
    public readonly UIButton LogOutBtn = new UIButtonScale { Size = new(600, Theme.TouchSize) };

    public BackupHomeUI()
        : base(TextString.ui_backup_title)
    {
        CloseOnOutsideClick();
        LogOutBtn.Add(new Label(TextString.ui_backup_logout) { Color = Theme.Link });
        AddRows(
            new Column(Theme.GapSmall) { UserHeadPortrait, UserName },
            new ListRow(null, TextString.ui_backup_last, CurrentBackupDate),
            new ButtonRow(DownloadBtn, UploadBtn),
            new Node { Size = new(0, 48) }.With(LogOutBtn)
        );
    }
}
