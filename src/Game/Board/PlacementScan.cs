namespace Game.Board;

/// <summary>Tries a piece at every empty cell of one board. A line is only looked at when the piece is large enough to close its gaps.</summary>
sealed class PlacementScan
{
    readonly record struct Line(UInt128 Gaps, int Count, int First);

    readonly Line[] rows = new Line[Bits.Side], columns = new Line[Bits.Side];
    readonly int[] clears = new int[Bits.Side * Bits.Side];          // by anchor, all 0 between two pieces
    UInt128 free;
    int size, full;

    public void Look(GameGridHandler grid)
    {
        (free, size, full) = (grid.Free, grid.Length, 0);
        for (var i = 0; i < size; i++)
        {
            rows[i] = Open(free & Bits.Row(i));
            columns[i] = Open(free & Bits.Column(i));
        }
    }

    Line Open(UInt128 gaps)
    {
        // Wood that needs more than one clear can leave a full line standing. Every move clears it again.
        if (gaps == 0) full++;
        var left = gaps;
        return new(gaps, gaps == 0 ? int.MaxValue : Bits.Count(gaps), gaps == 0 ? 0 : Bits.TakeFirst(ref left));
    }

    public void Try(PieceShape piece, PieceState state)
    {
        var anchors = free & piece.Room;
        foreach (var step in piece.Steps) anchors &= step < 0 ? free << -step : free >> step;

        state.Anchors = anchors;
        state.ClearSum = state.Best = anchors == 0 ? -1 : 0;
        state.BestAnchor = anchors == 0 ? IntVector2.zero : Bits.Place(Bits.TakeFirst(ref anchors));
        state.Combos = state.ComboLevels = 0;

        var clearing = Close(rows, piece.InRow, piece, state.Anchors) | Close(columns, piece.InColumn, piece, state.Anchors);
        if (full > 0) clearing = state.Anchors;
        while (clearing != 0)
        {
            var anchor = Bits.TakeFirst(ref clearing);
            var lines = clears[anchor] + full;
            clears[anchor] = 0;
            state.ClearSum += lines;
            if (lines > state.Best) (state.Best, state.BestAnchor) = (lines, Bits.Place(anchor));
            if (lines < 3) continue;
            state.Combos++;
            state.ComboLevels |= 1 << Math.Min(lines, 7);
        }
    }

    /// <summary>Counts, for each anchor, the lines that the piece closes there. Returns these anchors.</summary>
    UInt128 Close(Line[] lines, int most, PieceShape piece, UInt128 anchors)
    {
        var clearing = UInt128.Zero;
        for (var i = 0; i < size; i++)
        {
            ref var line = ref lines[i];
            if (line.Count > most) continue;
            foreach (var step in piece.Steps)
            {
                var anchor = line.First - step;
                if ((uint)anchor >= (uint)clears.Length || (anchors >> anchor & 1) == 0 || (line.Gaps & ~piece.At(anchor)) != 0) continue;
                clears[anchor]++;
                clearing |= UInt128.One << anchor;
            }
        }
        return clearing;
    }
}
