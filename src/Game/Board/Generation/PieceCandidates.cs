namespace Game.Board.Generation;

/// <summary>Considers the pieces that may take the next place in the set.</summary>
public delegate void PieceSelector(BlockGeneratorInfo info);

/// <summary>How much a candidate weighs in the draw.</summary>
public delegate int PieceWeight(BlockGeneratorInfo info, BlockConfig piece);

/// <summary>The pieces that may take one place in a set, until one of them is drawn.</summary>
public sealed class PieceCandidates
{
    readonly List<BlockConfig> pieces = new(64);
    readonly WeightedDraw draw = new();

    public void Add(BlockGeneratorInfo info, BlockConfig piece)
    {
        if (info.AllowsSize(piece.value))
            pieces.Add(piece);
    }

    /// <summary>All pieces of one size, the size being drawn first.</summary>
    public void AddAllOfRandomSize(BlockGeneratorInfo info, List<BlockConfig> all, PieceWeight weigh)
    {
        draw.Clear();
        foreach (var piece in all)
            if (info.AllowsSize(piece.value) && draw.Lacks(piece.value))
                draw.Add(piece.value, weigh(info, piece));
        var value = draw.Draw(otherwise: 1);
        foreach (var piece in all)
            if (piece.value == value)
                pieces.Add(piece);
    }

    /// <summary>The piece counts for the set. Null when there was no candidate.</summary>
    public BlockConfig? Draw(BlockGeneratorInfo info, PieceWeight weigh)
    {
        draw.Clear();
        foreach (var piece in pieces)
            if (draw.Lacks(piece.id))
                draw.Add(piece.id, weigh(info, piece));
        var drawn = draw.Draw(out var id, out _) ? pieces.Find(piece => piece.id == id) : null;
        pieces.Clear();
        if (drawn != null)
            info.Count(drawn);
        return drawn;
    }
}
