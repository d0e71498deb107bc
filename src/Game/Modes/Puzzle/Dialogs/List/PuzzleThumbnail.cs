/*
 * Paints a puzzle's opening board in layers: the ground, then a tile for each character other than
 * '0', then a flower on each target, so that flowers lie on top of tiles.
 */
using Game.Modes.Boards;

namespace Game.Modes.Puzzle.Dialogs.List;

/// <summary>A small picture of a puzzle's opening board.</summary>
public sealed class PuzzleThumbnail : Graphic
{
    const int Cells = 10;
    const float Rim = 12;

    public PuzzleThumbnail()
    {
        Size = new(184);
        BlocksPointer = false;
    }

    /// <summary>Null shows empty water.</summary>
    public PuzzleConfig.BoardData? Board { get; set; }

    protected override void Draw(Painter on, SKRect r)
    {
        on.Box(r, 36, BoardTheme.Puzzle.GapColor);
        if (Board == null)
            return;
        // The string holds the board row by row, so index 37 is row 3, column 7.
        for (var i = 0; i < Board.board.Length; i++)
            if (Board.board[i] != '0')
                on.Sprite(BoardTheme.Puzzle.Tile(i / Cells, i % Cells), Cell(r, i / Cells, i % Cells));
        // A target's x is its row and its y its column. Null targets draw nothing.
        foreach (var target in Board.targets ?? [])
            on.Sprite(Sprites.MarkFlower, Cell(r, target.x, target.y));
    }

    static SKRect Cell(SKRect r, int row, int column)
    {
        // At a width of 184 the rims leave 160, so a cell is 16 wide, and row 3, column 7 starts
        // at 124 across and 60 down.
        var size = (r.Width - 2 * Rim) / Cells;
        return SKRect.Create(r.Left + Rim + column * size, r.Top + Rim + row * size, size, size);
    }
}
