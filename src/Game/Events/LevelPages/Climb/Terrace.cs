namespace Game.Events.LevelPages.Climb;

/// <summary>A pool on the mountain with its plants, and the waterfall that feeds it. Its origin is the pool's middle.</summary>
sealed class Terrace : Node
{
    /// <summary>The height from one terrace to the next.</summary>
    public const float Rise = 350;
    const float Stagger = 90;

    /// <param name="index">Counted from the terrace of the first level; the pond below that is -1.</param>
    /// <param name="count">How many terraces hold levels.</param>
    public Terrace(ClimbArt art, int index, int count)
    {
        Direction = index % 2 == 0 ? 1 : -1;
        Position = new(-Direction * Stagger, 0);
        Touchable = false;
        var colour = (index + 1) * art.Terraces.Length / (count + 1);
        Add(new Scenery(() => art.Terraces.ElementAtOrDefault(colour), new(0, -104)) { Scale = new(-Direction, 1) });
        if (index < count - 1)
            AddWaterfall(art, x: Direction * 106);
        Add(new Scenery(() => InTurn(art.Trees, index), new(-Direction * 334, 36)) { Pivot = Scenery.Foot });
        Add(new Scenery(() => InTurn(art.Ornaments, index), new(Direction * 358, -16), .86f) { Pivot = Scenery.Foot });
        if (index < 0)
            foreach (var place in (Vector2[])[new(-200, -6), new(10, -30), new(170, 4)])
                Add(new Scenery(() => art.LilyPad)).Add(Ambient.Drift(place, new(8, 0), 3 + place.X / 400));
    }

    /// <summary>1 where the path runs to the right, -1 where it runs to the left.</summary>
    public int Direction { get; }

    static Sprite? InTurn(Sprite?[] sprites, int index) =>
        sprites.Length == 0 ? null : sprites[(index + 1) % sprites.Length];

    void AddWaterfall(ClimbArt art, float x)
    {
        var fall = Add(new Scenery(() => art.Waterfall, new(x, 174)));
        foreach (var (offset, seconds) in (ReadOnlySpan<(float, float)>)[(-26, .9f), (4, .7f), (28, 1.1f)])
        {
            var glint = fall.Add(
                new Box(Theme.Porcelain.Faded(.7f), 2) { Position = new(offset, 0), Size = new(4, 40) }
            );
            glint.Add(new Ambient(node => node.MoveYTo(-88, seconds, Ease.InSine, from: 80), yoyo: false));
        }
        Add(new Scenery(() => art.Foam, new(x, 68)))
            .Add(new Ambient(static node => node.ScaleTo(new Vector2(1.05f, .94f), .7f, Ease.InOutSine, Vector2.One)));
    }
}
