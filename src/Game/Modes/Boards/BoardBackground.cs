namespace Game.Modes.Boards;

/// <summary>The wells in which tiles are laid, and the shadow of the whole board.</summary>
sealed class BoardBackground : Graphic
{
    readonly SpriteBatch wells = new(BoardImage.CellsPerSide * BoardImage.CellsPerSide);
    readonly SurfaceStyle backing;

    public BoardBackground(BoardTheme theme, float cell)
    {
        Size = new(BoardImage.CellsPerSide * cell);
        backing = new(44, new SurfaceLayer(-12, 0, theme.GapColor)) { Shadow = new(24, 56, .38f) };
        for (var i = 0; i < wells.Count; i++)
            wells.Set(
                i,
                theme.Well,
                BoardImage.CellCenter(i / BoardImage.CellsPerSide, i % BoardImage.CellsPerSide) * cell,
                cell
            );
    }

    protected override void Draw(Painter on, SKRect r)
    {
        backing.Draw(on, r);
        wells.Draw(on);
    }
}
