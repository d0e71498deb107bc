namespace Game.BrickBoard.Rules;

/// <summary>Where the pieces fit on a brick board, as of its last update.</summary>
public interface IBlockStateHandler
{
    /// <summary>
    /// Appends the ids that the filter accepts. The filter gets the piece id, the most lines that one placement clears
    /// (-1 when the piece fits nowhere), and the number of placements.
    /// </summary>
    void GetBlocks(Func<int, int, int, bool> filter, List<int> list);
    bool CanPut(int blockId);
}
