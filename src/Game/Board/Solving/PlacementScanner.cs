using Game.Board.Grid;

namespace Game.Board.Solving;

/// <summary>
/// Finds every placement of a piece on one board. A line is examined only when the piece is large enough to fill its
/// gaps.
/// </summary>
sealed class PlacementScanner
{
    readonly record struct Line(UInt128 Gaps, int Count, int First);

    readonly Line[] rows = new Line[Bitboard.Side];
    readonly Line[] columns = new Line[Bitboard.Side];
    readonly int[] clears = new int[Bitboard.Side * Bitboard.Side]; // by anchor, all 0 between two pieces
    UInt128 free;
    int size;
    int fullLines;

    public void ReadBoard(GameGridHandler grid)
    {
        free = grid.Free;
        size = grid.Length;
        fullLines = 0;
        for (var i = 0; i < size; i++)
        {
            rows[i] = ReadLine(free & Bitboard.Row(i));
            columns[i] = ReadLine(free & Bitboard.Column(i));
        }
    }

    Line ReadLine(UInt128 gaps)
    {
        if (gaps != 0)
            return new(gaps, Bitboard.Count(gaps), Bitboard.First(gaps));
        // Wood that needs more than one clear can leave a full line standing. Every move clears it again.
        fullLines++;
        return new(gaps, int.MaxValue, 0);
    }

    public void Scan(PieceMask piece, PiecePlacements placements)
    {
        var anchors = free & piece.AnchorsInBounds;
        foreach (var step in piece.BitOffsets)
            anchors &= step < 0 ? free << -step : free >> step;

        placements.Anchors = anchors;
        placements.ComboAnchorCount = placements.ComboLevels = 0;
        if (anchors == 0)
        {
            placements.ClearSum = placements.MaxClears = -1;
            placements.BestAnchor = IntVector2.zero;
            return;
        }
        placements.ClearSum = placements.MaxClears = 0;
        placements.BestAnchor = Bitboard.ToCell(Bitboard.First(anchors));

        var clearing =
            CountClears(rows, piece.MaxCellsInRow, piece, anchors)
            | CountClears(columns, piece.MaxCellsInColumn, piece, anchors);
        if (fullLines > 0)
            clearing = anchors;
        while (clearing != 0)
        {
            var anchor = Bitboard.TakeFirst(ref clearing);
            var lines = clears[anchor] + fullLines;
            clears[anchor] = 0;
            placements.ClearSum += lines;
            if (lines > placements.MaxClears)
            {
                placements.MaxClears = lines;
                placements.BestAnchor = Bitboard.ToCell(anchor);
            }
            if (lines < 3)
                continue;
            placements.ComboAnchorCount++;
            placements.ComboLevels |= 1 << Math.Min(lines, 7);
        }
    }

    /// <summary>Counts, for each anchor, the lines that the piece closes there. Returns these anchors.</summary>
    UInt128 CountClears(Line[] lines, int maxGaps, PieceMask piece, UInt128 anchors)
    {
        var clearing = UInt128.Zero;
        for (var i = 0; i < size; i++)
        {
            ref var line = ref lines[i];
            if (line.Count > maxGaps)
                continue;
            for (var near = anchors & piece.AnchorsCovering(line.First); near != 0; )
            {
                var anchor = Bitboard.TakeFirst(ref near);
                if ((line.Gaps & ~piece.At(anchor)) != 0)
                    continue;
                clears[anchor]++;
                clearing |= UInt128.One << anchor;
            }
        }
        return clearing;
    }
}
