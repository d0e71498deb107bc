/*
 * Lays out the avatar picker, the name field and the Ok button, and decides when Ok can be
 * pressed. Each change of the text or of the loading state goes through RefreshOk, so the button
 * follows both. LoginBoardLogic wires the buttons and drives IsLoading and SetAvatar.
 */
using Game.Shell.Rtl;

namespace Game.Online.Ranks.Dialogs;

/// <summary>Asks for the name and the avatar that other players will see.</summary>
public sealed class LoginBoardUI : Dialog
{
    const int MaxNameLength = 24;

    /// <summary>
    /// In right-to-left layouts the two icons trade places, so that each arrow still points
    /// outwards from the avatar.
    /// </summary>
    public readonly UIButton Previous = new(RTLManager.IsRtl() ? Sprites.IconNext : Sprites.IconBack);
    public readonly UIButton Next = new(RTLManager.IsRtl() ? Sprites.IconBack : Sprites.IconNext);
    public readonly UIButton AvatarButton = new() { Size = new(280) };
    public readonly InputField Nickname = new(TextString.ui_leaderboard_entername, MaxNameLength);
    public readonly UIButton Ok = new(TextString.ui_leaderboard_ok, ButtonStyle.Primary) { Grows = true };

    readonly Image avatar = new(Avatar.GetByIndex(0)) { Anchor = Anchor.Fill, BlocksPointer = false };
    readonly Spinner spinner = new() { Color = Theme.Porcelain, Active = false };

    public LoginBoardUI()
        : base(TextString.ui_leaderboard_title)
    {
        AddRows(
            new Label(TextString.ui_leaderboard_notice),
            new Row(Theme.GapLarge) { Previous, AvatarButton.With(avatar), Next },
            Nickname,
            new ButtonRow(Ok.With(spinner))
        );
        Nickname.Text.Changed = _ => RefreshOk();
        RefreshOk();
    }

    /// <summary>
    /// Trimmed, so a name of spaces counts as empty and leaves Ok disabled.
    /// </summary>
    public string EnteredName => Nickname.Text.Value.Trim();

    /// <summary>
    /// The spinner's Active flag is the state itself; there is no second field to keep in step. The
    /// caption gives way to the spinner while loading.
    /// </summary>
    public bool IsLoading
    {
        get => spinner.Active;
        set
        {
            spinner.Active = value;
            Ok.ShowsCaption = !value;
            RefreshOk();
        }
    }

    public void SetAvatar(int index) => avatar.Sprite = Avatar.GetByIndex(index);

    void RefreshOk() => Ok.Interactable = !IsLoading && EnteredName != "";
}
