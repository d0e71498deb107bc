namespace Game.Modes.Tray;

/// <summary>A pool of water in a dialog, in which up to three pieces lie side by side.</summary>
sealed class PieceShowcase : Surface
{
    const int MaxPieces = 3;
    const float MaxCellSize = 52;

    /// <summary>The room that the pieces share, without the gaps between them.</summary>
    static readonly Vector2 pieceRoom = new(600, 216);

    readonly Row pieces = new(Theme.GapLarge) { Anchor = Anchor.FillWidth, Mirrors = false };

    public PieceShowcase(SKColor water, SKColor rim)
        : base(new(36, new(0, 0, rim), new(0, 4, water)))
    {
        Size = new(744, 248);
        Add(pieces);
    }

    /// <param name="tileOf">Gives the tile of the first, second and third piece.</param>
    public void Show(IEnumerable<int> pieceIds, Func<int, Sprite> tileOf)
    {
        var shapes = pieceIds.Take(MaxPieces).Select(CellsOf).Where(static cells => cells.Length > 0).ToArray();
        var cellSize = Math.Min(MaxCellSize, pieceRoom.X / shapes.Sum(static cells => Span(cells, static c => c.x)));
        foreach (var cells in shapes)
            cellSize = Math.Min(cellSize, pieceRoom.Y / Span(cells, static c => c.y));
        pieces.DestroyChildren();
        foreach (var (index, cells) in shapes.Index())
            pieces.Add(new DraggableImage(cellSize) { Tile = tileOf(index) }).SetDraggableShape(cells);
    }

    /// <summary>Shape texts count rows downwards, pictures upwards.</summary>
    static IntVector2[] CellsOf(int pieceId) =>
        Array.ConvertAll(
            PairText.Parse(Config<BlockShapeConfig>.Instance.GetData(pieceId)?.shape ?? "", ',', ':'),
            static pair => new IntVector2(pair.Item1, -pair.Item2)
        );

    static int Span(IntVector2[] cells, Func<IntVector2, int> axis) => cells.Max(axis) - cells.Min(axis) + 1;
}
