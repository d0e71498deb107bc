/*
 * Lays out a dialog that shows a player's picture and name with one button to confirm. It holds no
 * logic: whoever opens it must set the picture and the name, and give the button its action.
 */
using Game.Shell.Kit;
using Game.Shell.Widgets;

namespace Game.Shell.Screens;

/// <summary>Shows the name and the picture that others would see.</summary>
public sealed class LoginConfirmTipUI : Dialog
{
    public readonly UIButton OkBtn = new(TextString.ui_leaderboard_replace, Glaze.Honey);
    public readonly Image PlayerAvatar = new(Sprites.MarkFlower) { Size = new(150), Solid = false };
    public readonly Label PlayerName = new("", Look.RowText);

    public LoginConfirmTipUI() : base(TextString.ui_leaderboard_title) =>
        Fill(new Row { new Image(Sprites.TileEvent8) { Size = new(220) }.With(PlayerAvatar) }, PlayerName, new Label(TextString.ui_leaderboard_replacename), new Row { OkBtn });

    /// <summary>To choose from.</summary>
    public IReadOnlyList<Sprite> PlayerAvatars { get; init; } = [];
}
