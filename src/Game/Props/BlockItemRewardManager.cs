/*
 * Answers marker queries as if the board held no rewards: the hooks are empty, CheckExist returns
 * None and OnFill returns false.
 */
using Game.Board;
using Game.Board.Records;

namespace Game.Props;

/// <summary>Markers on the cells of a board, collected when their line clears.</summary>
[Unbuilt]
public sealed class BlockItemRewardManager
{
    public const int None = 0, Item = 1, Star = 2, Key = 3, Flower = 5;

    readonly Dictionary<IntVector2, int> grid = [];

    public void Init(EmptyTraditionBlockItemData data) { }
    public void BeforeNewGame() { }
    public void AfterNewGame() { }
    /// <summary>
    /// The markers passed in are ignored, and grid keeps what it has.
    /// </summary>
    public void LoadGrid(Dictionary<IntVector2, int>? markers) { }
    /// <summary>
    /// Hands out the live dictionary, not a copy, so a caller's changes show up in later calls.
    /// </summary>
    public Dictionary<IntVector2, int> GetBlockItemGridData() => grid;
    public int CheckExist(int x, int y, bool take) => None;
    public bool OnFill(FillEvent fill) => false;
    public void OnPutHolder(BlockSlot slot) { }
    public void OnGenBlocks(bool gen, float blankRate) { }
    public void SaveData() { }
}

[Unbuilt]
public sealed class EmptyTraditionBlockItemData(BlockSlotDataManager slots, BlockStateHandler solver, GameDataHandler data)
{
    public (BlockSlotDataManager, BlockStateHandler, GameDataHandler) Of => (slots, solver, data);
}
