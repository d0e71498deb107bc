using Game.Board.Grid;

namespace Game.Board.Solving;

/// <summary>Where one piece fits and what it clears there, as of its last scan.</summary>
sealed class PiecePlacements(int id)
{
    readonly List<IntVector2> anchorList = new(81);
    UInt128 anchors;
    bool listIsCurrent = true;

    public int Id => id;
    public UInt128 Anchors
    {
        get => anchors;
        set
        {
            anchors = value;
            listIsCurrent = false;
        }
    }

    /// <summary>Cleared lines, summed over all anchors. -1: it fits nowhere.</summary>
    public int ClearSum { get; set; } = -1;

    /// <summary>The most lines that one anchor clears. -1: it fits nowhere.</summary>
    public int MaxClears { get; set; } = -1;
    public IntVector2 BestAnchor { get; set; }

    /// <summary>The number of anchors that clear three lines or more.</summary>
    public int ComboAnchorCount { get; set; }

    /// <summary>Bit 3 for an anchor that clears three lines, and so on; bit 7 is for seven and more.</summary>
    public int ComboLevels { get; set; }

    /// <summary>Lists the anchors row by row. The list is built on demand and reused.</summary>
    public List<IntVector2> ListAnchors()
    {
        if (listIsCurrent)
            return anchorList;
        listIsCurrent = true;
        anchorList.Clear();
        for (var left = anchors; left != 0; )
            anchorList.Add(Bitboard.ToCell(Bitboard.TakeFirst(ref left)));
        return anchorList;
    }
}
