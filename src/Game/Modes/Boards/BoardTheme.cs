namespace Game.Modes.Boards;

/// <summary>
/// The sprites and colours of a board. A tile's colour depends on its cell, so a full board shows one diagonal
/// gradient.
/// </summary>
public sealed record BoardTheme(Sprite Frame, Sprite Well, SpriteFamily Tiles, SKColor GapColor)
{
    public static readonly BoardTheme Classic = new(
        Sprites.BoardFrame,
        Sprites.WellClassic,
        Sprites.TileClassic,
        new(0xff1f3844)
    );
    public static readonly BoardTheme Hard = new(
        Sprites.BoardFrameHard,
        Sprites.WellHard,
        Sprites.TileHard,
        new(0xff1d131f)
    );
    public static readonly BoardTheme Puzzle = new(
        Sprites.BoardFrame,
        Sprites.WellPuzzle,
        Sprites.TilePuzzle,
        new(0xff1e3b37)
    );
    public static readonly BoardTheme Event = new(
        Sprites.BoardFrame,
        Sprites.WellEvent,
        Sprites.TileEvent,
        new(0xff282447)
    );

    public Sprite Tile(int row, int column) => Tiles[(row + column) / 2];
}
