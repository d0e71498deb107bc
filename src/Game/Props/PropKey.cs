using Game.Shell.Kit;
using Game.Shell.Widgets;

namespace Game.Props;

/// <summary>A key below the board: a dish, the prop that lies in it, and how many there are.</summary>
public sealed class PropKey : UIButtonScale
{
    readonly Image dish = new(Sprites.ButtonRotate) { Anchor = Anchor.Fill, Solid = false };

    public PropKey(Sprite prop)
    {
        Size = new(108);
        Picture = new(prop) { Position = new(0, 4), Size = new(77), Solid = false };
        this.With(dish, Picture, Count);
    }

    public Image Picture { get; }
    public Badge Count { get; } = new("", Look.Ink) { Anchor = Anchor.TopRight, Position = new(-8, -8) };
    /// <summary>Honey in the dish.</summary>
    public bool On { get => dish.Sprite == Sprites.ButtonRotateOn; set => dish.Sprite = value ? Sprites.ButtonRotateOn : Sprites.ButtonRotate; }
}
