/*
 * Shows a dialog with a picture and a sentence that suit the empty tab, and a play button. The
 * caller passes the button's action, its caption and the tab in NoCollectionNoticeInfo, which
 * OnShow and the click handler read from Arg.
 */
namespace Game.Events.Collections;

public sealed class NoCollectionNoticeUI : Dialog
{
    public readonly DialogPicture MedalIcon = new(Sprites.EntryCollection);
    public readonly DialogPicture FlowerIcon = new(Sprites.EntryGarden);
    public readonly Label Description = new("");
    public readonly UIButton PlayBtn = new("", ButtonStyle.Primary, Sprites.IconPlay);

    public NoCollectionNoticeUI()
        : base(TextString.ui_collection_title)
    {
        AddRows(MedalIcon, FlowerIcon, Description, new ButtonRow(PlayBtn));
        CloseOnOutsideClick();
    }
}

/// <summary>Invites a player whose shelves are still empty to the running event's next level.</summary>
public sealed class NoCollectionNoticeLogic : DialogLogic<NoCollectionNoticeUI>
{
    public readonly record struct NoCollectionNoticeInfo(
        Action? OnPlayBtnClick,
        string? BtnName,
        ECollectFragmentType type
    );

    /// <summary>
    /// Without a matching argument this is the default value: no action, no caption, and the
    /// garden, whose enum value is 0.
    /// </summary>
    NoCollectionNoticeInfo Info => Arg as NoCollectionNoticeInfo? ?? default;

    protected override void OnCreate() => UI.PlayBtn.actionClick = OnPlayBtnClick;

    protected override void OnShow(bool reshow)
    {
        var isGarden = Info.type == ECollectFragmentType.Garden;
        UI.FlowerIcon.Active = isGarden;
        UI.MedalIcon.Active = !isGarden;
        UI.Description.Value = isGarden ? TextString.ui_collection_no_flower : TextString.ui_collection_no_medal;
        UI.PlayBtn.Caption = Info.BtnName ?? TextString.ui_home_play;
        PlayInAnimation();
    }

    void OnPlayBtnClick()
    {
        // The action runs before the dialog starts to leave, so the caller's page may already be
        // closed during the out animation.
        Info.OnPlayBtnClick?.Invoke();
        PlayOutAnimation();
    }
}
