namespace Game.Board;

/// <summary>Tries a piece at every empty cell of one board. A line is only looked at when the piece is large enough to close its gaps.</summary>
sealed class PlacementScan
{
    readonly record struct Line(UInt128 Gaps, int Count, int First);

    readonly Line[] rows = new Line[Bits.Side];
readonly Line[] columns = new Line[Bits.Side];
    readonly int[] clears = new int[Bits.Side * Bits.Side];          // by anchor, all 0 between two pieces
    UInt128 free;
    int size;
int full;

    public void Look(GameGridHandler grid)
    {
        free = grid.Free;
size = grid.Length;
full = 0;
        for (var i = 0; i < size; i++)
        {
            rows[i] = Open(free & Bits.Row(i));
            columns[i] = Open(free & Bits.Column(i));
        }
    }

    Line Open(UInt128 gaps)
    {
        if (gaps != 0) return new(gaps, Bits.Count(gaps), Bits.First(gaps));
        // Wood that needs more than one clear can leave a full line standing. Every move clears it again.
        full++;
        return new(gaps, int.MaxValue, 0);
    }

    public void Try(PieceShape piece, PieceState state)
    {
        var anchors = free & piece.Room;
        foreach (var step in piece.Steps) anchors &= step < 0 ? free << -step : free >> step;

        state.Anchors = anchors;
        state.Combos = state.ComboLevels = 0;
        if (anchors == 0)
        {
            state.ClearSum = state.Best = -1;
            state.BestAnchor = IntVector2.zero;
            return;
        }
        state.ClearSum = state.Best = 0;
        state.BestAnchor = Bits.Place(Bits.First(anchors));

        var clearing = Close(rows, piece.InRow, piece, anchors) | Close(columns, piece.InColumn, piece, anchors);
        if (full > 0) clearing = anchors;
        while (clearing != 0)
        {
            var anchor = Bits.TakeFirst(ref clearing);
            var lines = clears[anchor] + full;
            clears[anchor] = 0;
            state.ClearSum += lines;
            if (lines > state.Best) {
state.Best = lines;
state.BestAnchor = Bits.Place(anchor);
}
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
            for (var near = anchors & piece.Reaching(line.First); near != 0;)
            {
                var anchor = Bits.TakeFirst(ref near);
                if ((line.Gaps & ~piece.At(anchor)) != 0) continue;
                clears[anchor]++;
                clearing |= UInt128.One << anchor;
            }
        }
        return clearing;
    }
}
