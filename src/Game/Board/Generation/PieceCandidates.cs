namespace Game.Board.Generation;

/// <summary>Adds the candidates for the next piece of a set.</summary>
public delegate void PieceSelector(BlockGeneratorInfo info);

/// <summary>Returns a candidate's weight in the draw.</summary>
public delegate int PieceWeight(BlockGeneratorInfo info, BlockConfig piece);

/// <summary>Collects the candidates for one piece of a set and draws one of them.</summary>
public sealed class PieceCandidates
{
    readonly List<BlockConfig> pieces = new(64);
    readonly WeightedDraw draw = new();

    public void Add(BlockGeneratorInfo info, BlockConfig piece)
    {
        if (info.AllowsSize(piece.value))
            pieces.Add(piece);
    }

    /// <summary>Draws a size by weight and adds all pieces of that size.</summary>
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

    /// <summary>
    /// Draws a piece, counts it in <paramref name="info"/> and clears the candidates. Returns null when there were
    /// none.
    /// </summary>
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
