using Game.Modes.Boards;
using Game.Modes.Tray;

namespace Game.Modes.Revival;

/// <summary>Shows the pieces that fit nowhere, above the button that swaps them for a video.</summary>
public sealed class RevivalUI : Dialog
{
    const int MaxPieces = 3;
    const float WaterHeight = 248;
    const float MaxCellSize = 52;

    /// <summary>The room in the water that the pieces share, without the gaps between them.</summary>
    static readonly Vector2 pieceRoom = new(600, 216);

    public readonly UIButton VideoButton = new(TextString.continue_button_watch, ButtonStyle.Primary, Sprites.IconVideo)
    {
        Size = new(744, 140),
        Grows = true,
    };

    readonly Row pieces = new(Theme.GapLarge) { Anchor = Anchor.FillWidth, Mirrors = false };
    readonly Spinner spinner = new() { Color = Theme.Porcelain, Active = false };

    public RevivalUI()
        : base(TextString.continue_free)
    {
        var water = new Surface(new(36, new(0, 0, BoardTheme.Classic.GapColor), new(0, 4, Theme.Water)))
        {
            Size = new(744, WaterHeight),
        };
        VideoButton.Add(spinner);
        AddRows(
            water.With(pieces),
            new Column(Theme.GapSmall)
            {
                new Label(TextString.continue_free_desc),
                new Caption(TextString.continue_free_des),
            },
            new ButtonRow(VideoButton)
        );
    }

    public void ShowPieces(IEnumerable<BlockConfig> offered)
    {
        var shapes = offered.Take(MaxPieces).Select(CellsOf).Where(static cells => cells.Length > 0).ToArray();
        var cellSize = Math.Min(MaxCellSize, pieceRoom.X / shapes.Sum(static cells => Span(cells, static c => c.x)));
        foreach (var cells in shapes)
            cellSize = Math.Min(cellSize, pieceRoom.Y / Span(cells, static c => c.y));
        pieces.DestroyChildren();
        foreach (var cells in shapes)
            pieces.Add(new DraggableImage(cellSize) { Tile = Sprites.TileGrey }).SetDraggableShape(cells);
    }

    /// <summary>While no video is ready, a spinner takes the place of the button's caption.</summary>
    public void ShowVideoReady(bool isReady)
    {
        VideoButton.Interactable = isReady;
        VideoButton.ShowsCaption = isReady;
        spinner.Active = !isReady;
    }

    /// <summary>Shape texts count rows downwards, pictures upwards.</summary>
    static IntVector2[] CellsOf(BlockConfig piece) =>
        Array.ConvertAll(
            PairText.Parse(Config<BlockShapeConfig>.Instance.GetData(piece.id)?.shape ?? "", ',', ':'),
            static pair => new IntVector2(pair.Item1, -pair.Item2)
        );

    static int Span(IntVector2[] cells, Func<IntVector2, int> axis) => cells.Max(axis) - cells.Min(axis) + 1;
}
