using Game.BrickBoard.Rules;

namespace Game.Legacy.Grid;

/// <summary>What the last analyses found, by piece id.</summary>
public sealed class BlockStateData
{
    /// <summary>The pieces that can be dealt, in the order of their table.</summary>
    public readonly List<int> Blocks = [];

    /// <summary>The number of places where the piece fits.</summary>
    public readonly Dictionary<int, int> FillCount = [];
    public readonly Dictionary<int, BlockFillState> MaxClear = [];

    public BlockStateData(IEnumerable<BlockConfig> rows)
    {
        foreach (var row in rows)
        {
            Blocks.Add(row.id);
            AddDefaultStateInfo(row.id);
            Pieces.Chain(row.id)?.ForEach(AddDefaultStateInfo);
        }
    }

    public void AddDefaultStateInfo(int id) => MaxClear.TryAdd(id, new());
}

/// <summary>The row and column where a piece clears most lines, and how many. All are -1 when it fits nowhere.</summary>
public sealed class BlockFillState(int x = -1, int y = -1, int clear = -1)
{
    public int x = x;
    public int y = y;
    public int clear = clear;
    public int NoFill;

    public void Set(int x, int y, int clear)
    {
        (this.x, this.y) = (x, y);
        this.clear = clear;
    }

    public void Reset() => Set(-1, -1, -1);
}
