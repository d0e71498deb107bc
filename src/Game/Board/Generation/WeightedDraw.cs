using Game.Foundation.Rolls;

namespace Game.Board.Generation;

/// <summary>Weighted lots, each id at most once, in the order in which they were put: the draw favours the first a little.</summary>
public sealed class WeightedDraw
{
    readonly List<IntVector2> entries = new(64);

    public void Clear() => entries.Clear();

    public bool Lacks(int id)
    {
        foreach (var lot in entries)
            if (lot.x == id)
                return false;
        return true;
    }

    public void Add(int id, int weight) => entries.Add(new(id, weight));

    /// <summary>False for an empty urn. A first lot without weight can still be drawn.</summary>
    public bool Draw(out int id, out int weight)
    {
        var lot = IntVector2Roll.Roll(entries);
        id = lot.x;
        weight = lot.y;
        return entries.Count > 0;
    }

    public int Draw(int otherwise) => Draw(out var id, out _) ? id : otherwise;
}
