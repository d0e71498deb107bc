using Game.Foundation.Rolls;

namespace Game.Board.Generation;

/// <summary>Weighted lots, each id at most once, in the order in which they were put: the draw favours the first a little.</summary>
sealed class Urn
{
    readonly List<IntVector2> lots = new(64);

    public void Empty() => lots.Clear();

    public bool Lacks(int id)
    {
        foreach (var lot in lots)
            if (lot.x == id) return false;
        return true;
    }

    public void Put(int id, int weight) => lots.Add(new(id, weight));

    /// <summary>False for an empty urn. A first lot without weight can still be drawn.</summary>
    public bool Draw(out int id, out int weight)
    {
        var lot = IntVector2Roll.Roll(lots);
        id = lot.x;
weight = lot.y;
        return lots.Count > 0;
    }

    public int Draw(int otherwise) => Draw(out var id, out _) ? id : otherwise;
}
