namespace Game.Board;

/// <summary>Where one piece fitted and what it cleared when it was last looked at.</summary>
sealed class PieceState(int id)
{
    readonly List<IntVector2> places = new(81);
    UInt128 anchors;
    bool listed = true;

    public int Id => id;
    public UInt128 Anchors
    {
        get => anchors;
        set {
anchors = value;
listed = false;
}
    }

    /// <summary>Cleared lines, summed over all anchors. -1: it fits nowhere.</summary>
    public int ClearSum { get; set; } = -1;
    /// <summary>The most lines that one anchor clears. -1: it fits nowhere.</summary>
    public int Best { get; set; } = -1;
    public IntVector2 BestAnchor { get; set; }
    /// <summary>Anchors that clear three lines or more.</summary>
    public int Combos { get; set; }
    /// <summary>Bit 3 for an anchor that clears three lines, and so on; bit 7 is for seven and more.</summary>
    public int ComboLevels { get; set; }

    /// <summary>The anchors, row by row. Only written out for who asks.</summary>
    public List<IntVector2> Places()
    {
        if (listed) return places;
        listed = true;
        places.Clear();
        for (var left = anchors; left != 0;) places.Add(Bits.Place(Bits.TakeFirst(ref left)));
        return places;
    }
}
