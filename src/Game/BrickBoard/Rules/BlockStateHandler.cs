using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Rules;

/// <summary>Counts the places where each piece fits, and finds the one that clears most lines.</summary>
/// <param name="cfgList">The pieces that <see cref="GetBlocks"/> chooses from.</param>
public sealed class BlockStateHandler(List<BlockConfig> cfgList) : IBlockStateHandler
{
    public readonly record struct FillState(int PosX, int PosY, int ClearCount, int Places)
    {
        public const int NoFill = -1;

        public static readonly FillState Nowhere = new(-1, -1, NoFill, 0);

        public bool CanFill() => ClearCount != NoFill;
    }

    readonly int[] offered = [.. cfgList.Select(piece => piece.id)];
    readonly Dictionary<int, PieceFit> shapes = Config<BlockShapeConfig>
        .Instance.GetDataList()
        .ToDictionary(row => row.id, row => new PieceFit(row.GetShape()));
    readonly Dictionary<int, FillState> states = [];
    readonly BlockSlot trialPiece = new();

    /// <param name="blockList">The pieces to analyse, null for all. The others count as fitting nowhere.</param>
    public void UpdateStates(BoardHandler board, HashSet<int>? blockList = null)
    {
        Reset();
        foreach (var (id, shape) in shapes)
            if (blockList == null || blockList.Contains(id))
                states[id] = shape.Analyse(board.Board);
    }

    public void Reset() => states.Clear();

    /// <summary>The piece in plain bricks, valid until the next call.</summary>
    public BlockSlot GetSlot(int blockId) => trialPiece.SetShape(blockId);

    public bool CanPut(int blockId) => StateOf(blockId).CanFill();

    public int GetFillCount(int block) => StateOf(block).Places;

    /// <summary>Returns <see cref="FillState.NoFill"/> for a piece that fits nowhere.</summary>
    public int GetBestClearCount(int block) => StateOf(block).ClearCount;

    /// <summary>Among equally good places the leftmost wins, and then the highest.</summary>
    public bool TryGetBestFillPos(int id, out int x, out int y)
    {
        var state = StateOf(id);
        (x, y) = (state.PosX, state.PosY);
        return state.CanFill();
    }

    public void GetBlocks(Func<int, int, int, bool> filter, List<int> list)
    {
        foreach (var id in offered)
            if (filter(id, GetBestClearCount(id), GetFillCount(id)))
                list.Add(id);
    }

    FillState StateOf(int id) => states.GetValueOrDefault(id, FillState.Nowhere);
}
