namespace Game.Shell.Dialogs;

/// <summary>Shows the name and avatar that other players would see on the leaderboard.</summary>
public sealed class LoginConfirmTipUI : Dialog
{
    public readonly UIButton OkBtn = new(TextString.ui_leaderboard_replace, ButtonStyle.Primary);
    public readonly Image PlayerAvatar = new(Sprites.MarkFlower) { Size = new(150), BlocksPointer = false };
    public readonly Label PlayerName = new("", Theme.RowFont);

    public LoginConfirmTipUI()
        : base(TextString.ui_leaderboard_title) =>
        AddRows(
            new Row { new Image(Sprites.TileEvent8) { Size = new(220) }.With(PlayerAvatar) },
            PlayerName,
            new Label(TextString.ui_leaderboard_replacename),
            new Row { OkBtn }
        );

    /// <summary>The avatars to choose from.</summary>
    public IReadOnlyList<Sprite> PlayerAvatars { get; init; } = [];
}
