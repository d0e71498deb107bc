using Game.Foundation.Rolls;

namespace Game.Board.Generation;

/// <summary>
/// A weighted random choice among ids. Order matters, because the draw favours the first entry a little.
/// </summary>
public sealed class WeightedDraw
{
    readonly List<IntVector2> entries = new(64);

    public void Clear() => entries.Clear();

    public bool Lacks(int id)
    {
        foreach (var entry in entries)
            if (entry.x == id)
                return false;
        return true;
    }

    public void Add(int id, int weight) => entries.Add(new(id, weight));

    /// <summary>Returns false when there are no entries. A first entry of weight 0 can still be drawn.</summary>
    public bool Draw(out int id, out int weight)
    {
        var entry = IntVector2Roll.Roll(entries);
        id = entry.x;
        weight = entry.y;
        return entries.Count > 0;
    }

    public int Draw(int otherwise) => Draw(out var id, out _) ? id : otherwise;
}
