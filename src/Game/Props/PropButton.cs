namespace Game.Props;

/// <summary>A key below the board: a dish, the prop that lies in it, and how many there are.</summary>
public sealed class PropButton : UIButtonScale
{
    readonly Image background = new(Sprites.ButtonRotate) { Anchor = Anchor.Fill, BlocksPointer = false };

    public PropButton(Sprite prop)
    {
        Size = new(108);
        Picture = new(prop)
        {
            Position = new(0, 4),
            Size = new(77),
            BlocksPointer = false,
        };
        this.With(background, Picture, Count);
    }

    public Image Picture { get; }
    public Badge Count { get; } = new("", Theme.Ink) { Anchor = Anchor.TopRight, Position = new(-8, -8) };

    /// <summary>Honey in the dish.</summary>
    public bool On
    {
        get => background.Sprite == Sprites.ButtonRotateOn;
        set => background.Sprite = value ? Sprites.ButtonRotateOn : Sprites.ButtonRotate;
    }
}
