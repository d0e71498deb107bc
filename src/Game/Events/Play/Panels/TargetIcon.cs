namespace Game.Events.Play.Panels;

/// <summary>A collect target on a tile, with a tick once enough are collected.</summary>
public sealed class TargetIcon : Image
{
    readonly Image totem = new(null) { BlocksPointer = false };
    readonly Image tick = new(Sprites.SealTick) { BlocksPointer = false };

    /// <param name="tickCorner">From the tile's middle, in halves of its size.</param>
    public TargetIcon(float size, Vector2 tickCorner)
        : base(null)
    {
        Size = new(size);
        BlocksPointer = false;
        tick.Size = new(size * .44f);
        tick.Position = tickCorner * size / 2;
        this.With(totem, tick);
    }

    public bool IsDone
    {
        get => tick.Active;
        set => tick.Active = value;
    }

    /// <summary>Items lie on porcelain, as they do on the board; all else is shown in the pond.</summary>
    public void Show(Sprite target)
    {
        var isItem = Enumerable
            .Range(Sprites.Collect.First, Sprites.Collect.Last)
            .Any(i => Sprites.Collect[i] == target);
        Sprite = isItem ? Sprites.TilePorcelain : Sprites.BrickPond;
        totem.Sprite = target;
        totem.Size = Size * (isItem ? 1 : .74f);
    }
}
