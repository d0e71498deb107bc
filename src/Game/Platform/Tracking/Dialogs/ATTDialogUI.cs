namespace Game.Platform.Tracking.Dialogs;

/// <summary>A sentence above the place where the system's tracking prompt appears.</summary>
public sealed class ATTDialogUI : Box
{
    public readonly UIButton Bg = new() { Anchor = Anchor.Fill };
    public readonly Image Picture = new(Sprites.PictureShield) { Size = new(360), Touchable = false };
    public readonly Image Hand = new(Sprites.Finger)
    {
        Size = Sprites.Finger.Size,
        Position = new(120, -190),
        Touchable = false,
    };
    public readonly PageText Content = new(TextString.ui_att_dlg_guide, Theme.RowFont)
    {
        Anchor = Anchor.Fill,
        OffsetMin = new(120, 1200),
        OffsetMax = new(-120, -300),
        Touchable = false,
    };

    public ATTDialogUI()
        : base(Theme.DarkScrim)
    {
        Anchor = Anchor.Fill;
        Add(new Motion("out", static n => n.FadeTo(0, .16f, Ease.InQuad, from: 1)));
        this.With(Bg, Picture, Content, Hand);
    }

    public void HideGuide() => Picture.Active = Hand.Active = Content.Active = false;
}
