namespace Game.Props;

/// <summary>A button below the board that shows a prop's icon and count.</summary>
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

    /// <summary>Shows the highlighted background.</summary>
    public bool On
    {
        get => background.Sprite == Sprites.ButtonRotateOn;
        set => background.Sprite = value ? Sprites.ButtonRotateOn : Sprites.ButtonRotate;
    }
}
