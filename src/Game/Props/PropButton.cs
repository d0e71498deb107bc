namespace Game.Props;

/// <summary>A button below the board that shows a prop's icon and count.</summary>
public sealed class PropButton : UIButtonScale
{
    public const float Length = 100;

    /// <summary>Midway between the tray and the banner.</summary>
    public static readonly Vector2 Place = Page.At(540, 1732);

    const int CountDisplayLimit = 100_000_000;

    readonly Image background = new(Sprites.ButtonRotate) { Anchor = Anchor.Fill, BlocksPointer = false };

    public PropButton(Sprite prop)
    {
        Size = new(Length);
        Picture = new(prop)
        {
            Position = new(0, 4),
            Size = new(72),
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

    /// <summary>The count on the badge, or -1 when it is too large to be shown.</summary>
    public int ShownCount => int.TryParse(Count.Value, out var count) ? count : -1;

    /// <summary>A hidden padlock to lay over the button.</summary>
    public static Image CreatePadlock() =>
        new(Sprites.Lock)
        {
            Size = new(78),
            Position = new(0, 4),
            BlocksPointer = false,
            Active = false,
        };

    public void ShowCount(int count) => Count.Value = count < CountDisplayLimit ? $"{count}" : "99999999+";

    /// <summary>Returns how many of the owned items the badge does not show yet.</summary>
    public int CountNotShown(int owned) => ShownCount == -1 ? 0 : owned - ShownCount;
}
