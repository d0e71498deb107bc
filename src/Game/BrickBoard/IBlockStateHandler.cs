namespace Game.BrickBoard;

/// <summary>Where the pieces fit on a brick board, as of its last update.</summary>
public interface IBlockStateHandler
{
    /// <summary>Appends the ids that the filter accepts. It is told the piece, the most lines that one place of it clears, and the number of its places.</summary>
    void GetBlocks(Func<int, int, int, bool> filter, List<int> list);
    bool CanPut(int blockId);
}
