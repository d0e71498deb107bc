/*
 * Passes each call straight to the one handler given at construction and keeps no state of its
 * own. Rows, shapes and bounds do not depend on the board, while the placement queries answer from
 * the handler's last scan. UpdateBlockState therefore has to run after the board or the offered
 * pieces change and before those queries.
 */
using Game.Board.Pieces;

namespace Game.Board.Solving;

/// <summary>A facade over the solver's queries.</summary>
public sealed class BlockDataManager(BaseBlockDataHandler handler)
{
    public IReadOnlyList<BlockConfig> GetConfigs() => handler.GetConfigs();

    public IReadOnlyList<BlockConfig> GetConfigsForGenNormalBlock() => handler.GetConfigsForGenNormalBlock();

    /// <summary>The mode is ignored, because a handler serves only one.</summary>
    public IReadOnlyList<BlockConfig> GetBlockConfigs(EGameMode mode) => handler.GetConfigs();

    public IEnumerable<int> GetUsingBlockId() => handler.GetUsingBlockId();

    public int ConfigsCount() => handler.ConfigsCount();

    /// <summary>
    /// Also true for an offered piece without a row, once an update has added its id to the index.
    /// </summary>
    public bool IsBlockIdValid(int blockId) => handler.IsBlockIdValid(blockId);

    public BlockConfig GetConfigById(int blockId) => handler.GetConfigById(blockId);

    public List<int>? GetRotateChain(int blockId) => handler.GetRotateChain(blockId);

    public Block GetBlockById(int blockId) => handler.GetBlockById(blockId);

    public (float row, float column) GetBlockOffsetInfo(int blockId) => handler.GetBlockOffsetInfo(blockId);

    public (int minRow, int minColumn, int maxRow, int maxColumn) GetBlockBound(int blockId) =>
        handler.GetBlockBound(blockId);

    public (int width, int height) GetBlockVisualSize(int blockId) => handler.GetBlockVisualSize(blockId);

    public void UpdateBlockState(bool fullUpdate) => handler.UpdateBlockState(fullUpdate);

    public IntVector2 FindBestSolution(int blockId) => handler.FindBestSolution(blockId);

    public int FindBestFillStatus(int blockId) => handler.FindBestFillStatus(blockId);

    public List<IntVector2> GetPossible(int blockId) => handler.GetPossible(blockId);

    /// <summary>
    /// Ignores guide mode, so a guided piece can count more places here than GetPossible lists.
    /// </summary>
    public int GetPossibleCount(int blockId) => handler.GetPossibleCount(blockId);

    public int GetPossibleClearCount(int blockId) => handler.GetPossibleClearCount(blockId);

    public bool IsPossibleFill(int blockId) => handler.IsPossibleFill(blockId);

    /// <summary>
    /// False for a piece that fits nowhere, because its sum is -1 and not 0.
    /// </summary>
    public bool IsPossibleFillWithoutClear(int blockId) => handler.IsPossibleFillWithoutClear(blockId);

    public bool IsPossibleClear(int blockId) => handler.IsPossibleClear(blockId);

    /// <summary>
    /// After a partial update this runs a full one first, which rescans the board and replaces the
    /// earlier results.
    /// </summary>
    public int[] GetComboBlockList() => handler.GetComboBlockList();

    /// <summary>
    /// Counts ids before those without a row are filtered out, so it can exceed the length of
    /// GetComboBlockList.
    /// </summary>
    public int GetComboBlockCount() => handler.GetComboBlockCount();

    public int[] GetComboBlockListMoreThan3() => handler.GetComboBlockListMoreThan3();

    public int[] GetNoFillBlockList() => handler.GetNoFillBlockList();
}
