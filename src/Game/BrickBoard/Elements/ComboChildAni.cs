using System.Collections.Frozen;
using Game.BrickBoard.Elements.Figures;

namespace Game.BrickBoard.Elements;

/// <summary>One cell of a jelly that has parted, with a neck for each direction in which it can grow.</summary>
public sealed class ComboChildAni : Node
{
    public const float BurstSeconds = .24f;
    public const float GrowSeconds = .42f;
    const float ReachSeconds = .28f;

    /// <summary>The share of its length at which a neck starts.</summary>
    const float NeckStart = .2f;

    /// <summary>The side that a growth comes from, then the side it goes to. Rows count downwards.</summary>
    static readonly FrozenDictionary<IntVector2, string> directions = new Dictionary<IntVector2, string>
    {
        [new(-1, -1)] = "rblt",
        [new(-1, 0)] = "rl",
        [new(-1, 1)] = "rtlb",
        [new(0, -1)] = "bt",
        [new(0, 1)] = "tb",
        [new(1, -1)] = "lbrt",
        [new(1, 0)] = "lr",
        [new(1, 1)] = "ltrb",
    }.ToFrozenDictionary();

    readonly Image body = new(Sprites.JellyCell) { Size = Sprites.JellyCell.Size };
    readonly Dictionary<string, Image> necks = [];

    public ComboChildAni() => Add(body);

    /// <summary>The neck in that direction; null until the cell first grows that way.</summary>
    public Node? GetDirectObj(string directName) => necks.GetValueOrDefault(directName);

    /// <param name="jelly">The view in whose layer the drops fall.</param>
    public void Burst(Node jelly)
    {
        body.ScaleTo(0, BurstSeconds, Ease.InBack);
        Chips.Burst(jelly, Sprites.ChipJelly, 3, Position);
    }

    /// <summary>Swells at the tip of the neck that comes from the neighbour at that offset.</summary>
    public void Regrow(IntVector2 source)
    {
        MoveToFront();
        body.MoveTo(Vector2.Zero, ReachSeconds, from: new Vector2(source.x, -source.y) * Figure.Cell * (1 - NeckStart));
        body.ScaleTo(1, GrowSeconds, Ease.OutBack, from: .6f);
    }

    /// <summary>Stretches a neck to the neighbour at that offset.</summary>
    public void Reach(IntVector2 offset)
    {
        var direction = directions[offset];
        var way = new Vector2(offset.x, -offset.y);
        if (!necks.TryGetValue(direction, out var neck))
            necks[direction] = neck = AddNeck(direction, way);
        MoveToBack();
        neck.Active = true;
        neck.ScaleTo(new Vector2(way.Length(), 1), ReachSeconds, from: new(NeckStart, 1));
        // A slanting neck joins in only when there is a cell for it to end in.
        if (offset.x != 0 && offset.y != 0)
            neck.ScaleYTo(.6f, GrowSeconds, Ease.InQuad, from: 0);
    }

    public void Clear()
    {
        App.Tweens.Kill(body);
        body.Scale = Vector2.One;
        body.Position = Vector2.Zero;
        foreach (var neck in necks.Values)
            neck.Active = false;
    }

    Image AddNeck(string direction, Vector2 way)
    {
        var neck = Add(
            new Image(Sprites.JellyNeck)
            {
                Name = "Jelly_" + direction,
                Size = Sprites.JellyNeck.Size,
                Pivot = new(0, .5f),
                Rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)),
            }
        );
        neck.MoveToBack();
        return neck;
    }
}
