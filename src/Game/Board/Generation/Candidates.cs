using Game.Foundation.Config;

namespace Game.Board.Generation;

/// <summary>Considers the pieces that may take the next place in the set.</summary>
delegate void Selector(BlockGeneratorInfo info);
/// <summary>How much a candidate weighs in the draw.</summary>
delegate int Steelyard(BlockGeneratorInfo info, BlockConfig piece);

/// <summary>The pieces that may take one place in a set, until one of them is drawn.</summary>
sealed class Candidates
{
    readonly List<BlockConfig> pieces = new(64);
    readonly Urn urn = new();

    public void Consider(BlockGeneratorInfo info, BlockConfig piece)
    {
        if (info.Allows(piece.value)) pieces.Add(piece);
    }

    /// <summary>All pieces of one size, the size being drawn first.</summary>
    public void ConsiderOneSize(BlockGeneratorInfo info, List<BlockConfig> all, Steelyard weigh)
    {
        urn.Empty();
        foreach (var piece in all)
            if (info.Allows(piece.value) && urn.Lacks(piece.value)) urn.Put(piece.value, weigh(info, piece));
        var value = urn.Draw(otherwise: 1);
        foreach (var piece in all)
            if (piece.value == value) pieces.Add(piece);
    }

    /// <summary>The piece counts for the set. Null when there was no candidate.</summary>
    public BlockConfig? Draw(BlockGeneratorInfo info, Steelyard weigh)
    {
        urn.Empty();
        foreach (var piece in pieces)
            if (urn.Lacks(piece.id)) urn.Put(piece.id, weigh(info, piece));
        var drawn = urn.Draw(out var id, out _) ? pieces.Find(piece => piece.id == id) : null;
        pieces.Clear();
        if (drawn != null) info.Count(drawn);
        return drawn;
    }
}
