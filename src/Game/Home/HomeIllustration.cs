/*
 * Builds a 4 by 4 grid of tiles over water rings, then a three-cell piece with a shadow that bobs
 * above it. The constructor does all the building, and OnEnable only starts the movement. Tiles
 * are placed with y pointing up, the shadow's rectangles with y pointing down.
 */
namespace Game.Home;

/// <summary>The decorative board of the home page, with one piece hovering over its place.</summary>
public sealed class HomeIllustration : Node
{
    const float Cell = 116;
    static readonly string[] filledCells = ["XXXX", "XXXX", "XX..", "XXX."];
    static readonly Vector2[] piece = [new(0, 0), new(1, 0), new(1, -1)];

    static readonly Vector2 restPosition = new(161, -112);

    readonly Node hoveringPiece = new() { Rotation = -7 };

    public HomeIllustration()
    {
        Add(new WaterRings());
        for (var row = 0; row < 4; row++)
        {
            for (var column = 0; column < 4; column++)
            {
                var filled = filledCells[row][column] == 'X';
                var sprite = filled ? Sprites.TileClassic[row + column + 1] : Sprites.TileShadow;
                Add(Tile(sprite, new(column - 1.5f, 1.5f - row), alpha: filled ? 1 : .5f));
            }
        }
        var outline = Array.ConvertAll(piece, CellRect);
        hoveringPiece.Add(
            new GroupShadow(outline, 30, 32) { Color = Theme.Shadow.Faded(.53f), Position = new(0, -36) }
        );
        foreach (var cell in piece)
            hoveringPiece.Add(Tile(Sprites.TilePorcelain, cell - new Vector2(.5f, -.5f), 1));
        Add(hoveringPiece);
    }

    /// <summary>
    /// Flips y to match Tile. Cell (1, -1) gives a rectangle from (0, 0) to (116, 116), whose
    /// centre (58, 58) is the tile's (58, -58) with y up.
    /// </summary>
    static SKRect CellRect(Vector2 cell) => SKRect.Create((cell.X - 1) * Cell, -(cell.Y + 1) * Cell, Cell, Cell);

    static Image Tile(Sprite sprite, Vector2 cell, float alpha) =>
        new(sprite)
        {
            Position = cell * Cell,
            Size = new(Cell),
            Alpha = alpha,
            BlocksPointer = false,
        };

    /// <summary>
    /// The explicit start keeps the piece from drifting when the node is enabled again halfway
    /// through a swing.
    /// </summary>
    protected override void OnEnable() =>
        hoveringPiece
            .MoveTo(restPosition + new Vector2(0, 18), 2.4f, Ease.InOutSine, from: restPosition)
            .Loop(-1, yoyo: true);
}
