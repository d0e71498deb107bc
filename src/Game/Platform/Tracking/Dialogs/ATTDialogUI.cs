namespace Game.Platform.Tracking.Dialogs;

/// <summary>A card that explains the choice, above the place where the system's tracking prompt appears.</summary>
public sealed class ATTDialogUI : Box
{
    public readonly UIButton Bg = new() { Anchor = Anchor.Fill };
    public readonly Image Hand = new(Sprites.Finger)
    {
        Size = Sprites.Finger.Size,
        Position = new(120, -190),
        Touchable = false,
    };
    public readonly Label Content = new(TextString.ui_att_dlg_guide);

    /// <summary>The area in whose middle the card stands.</summary>
    public readonly Node Hint = new() { Anchor = Anchor.Fill, Touchable = false };

    public ATTDialogUI()
        : base(Theme.DarkScrim)
    {
        Anchor = Anchor.Fill;
        Add(new Motion("out", static n => n.FadeTo(0, .16f, Ease.InQuad, from: 1)));
        var picture = new Image(Sprites.PictureShield) { Size = new(240) };
        var card = new Panel { Size = new(920, 0) }.With(picture, Content);
        this.With(Bg, Hint.With(card), Hand);
    }

    public void HideGuide() => Hint.Active = Hand.Active = false;
}
