namespace Game.Modes.Boards.Effects;

/// <summary>
/// The ripples that spread over the board where a piece lands or a line clears, clipped to the board.
/// </summary>
sealed class BoardRipples : Node
{
    const int CellsPerSide = BoardImage.CellsPerSide;
    const int CellsBetweenRipples = 3;

    public BoardRipples()
    {
        Anchor = Anchor.Fill;
        Add(new Mask());
    }

    public void PlayLanding(Vector2 center) => Add(new Ripple(center, 2 * BoardPanel.GridWidth));

    /// <summary>Sends ripples along the cleared rows or columns. Adjacent lines share one wider sweep.</summary>
    public void PlayClearedLines(bool[] cleared, bool rows)
    {
        for (var first = 0; first < CellsPerSide; first++)
        {
            var lines = 0;
            while (first + lines < CellsPerSide && cleared[first + lines])
                lines++;
            if (lines > 0)
                PlaySweep(first, lines, rows);
            first += lines;
        }
    }

    /// <summary>Sends ripples along a run of adjacent lines.</summary>
    public void PlaySweep(int first, int lines, bool rows) =>
        Run(Sweep(first + (lines - 1) / 2f, rows, (lines + 1) * BoardPanel.GridWidth));

    IEnumerator<Wait> Sweep(float line, bool rows, float width)
    {
        yield return Wait.Seconds(.2f);
        for (var along = 0; along < CellsPerSide; along += CellsBetweenRipples)
        {
            Add(new Ripple(rows ? BoardPanel.CellPosition(line, along) : BoardPanel.CellPosition(along, line), width));
            yield return Wait.Seconds(.1f);
        }
    }
}
