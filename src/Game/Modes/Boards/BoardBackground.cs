/*
 * Lays out one well sprite per cell in the constructor and afterwards only draws, the backing with
 * its shadow first and the wells over it.
 */
namespace Game.Modes.Boards;

/// <summary>Draws the empty cells and the board's drop shadow.</summary>
sealed class BoardBackground : Graphic
{
    readonly SpriteBatch wells = new(BoardImage.CellsPerSide * BoardImage.CellsPerSide);
    readonly SurfaceStyle backing;

    public BoardBackground(BoardTheme theme, float cellSize)
    {
        Size = new(BoardImage.CellsPerSide * cellSize);
        backing = new(44, new SurfaceLayer(-12, 0, theme.GapColor)) { Shadow = new(24, 56, .38f) };
        for (var i = 0; i < wells.Count; i++)
        {
            // The index runs row by row: 23 is row 2, column 3, centred (-1.5, 2.5) cells from the
            // middle.
            var center = BoardImage.CellCenter(i / BoardImage.CellsPerSide, i % BoardImage.CellsPerSide);
            wells.Set(i, theme.Well, center * cellSize, cellSize);
        }
    }

    protected override void Draw(Painter on, SKRect r)
    {
        backing.Draw(on, r);
        wells.Draw(on);
    }
}
