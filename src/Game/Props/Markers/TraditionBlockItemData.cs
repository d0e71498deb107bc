/*
 * Rolls for a marker when the tray is refilled, puts it on one cell of a piece that still fits the
 * board, and stores markers as text under two preference keys. OnGenBlocks wipes the offered slots
 * first, so a new set carries at most one marker, then settles chance, piece, cell and kind in
 * that order. The base class carries the marker on to the board.
 */
using Game.Board;
using Game.Board.Pieces;
using Game.Board.Solving;
using Game.Records;
using Game.Tutorials;

namespace Game.Props.Markers;

/// <summary>The classic mode's markers: by chance, one piece of a new set carries a star or a rotate item.</summary>
public class TraditionBlockItemData(BlockSlotDataManager offered, BlockStateHandler solver, GameDataHandler data)
    : AbstractBlockItemData(GameConst.Tradition.SlotsCount)
{
    public const string BLOCK_ITEM_SLOT_KEY = "block_item_slot_key";
    public const string BLOCK_ITEM_GRID_KEY = "block_item_grid_key";

    static Random Random => App.Current.Random;

    /// <summary>
    /// Gives 0.000 to 0.999, so a rate of 0 never hits and a rate of 1 always does.
    /// </summary>
    static float Roll() => Random.Next(1000) / 1000f;

    public override void LoadGrid(Dictionary<IntVector2, int>? board)
    {
        // The entries are copied, so later changes to Grid leave the caller's dictionary alone.
        // Passing Grid itself would lose them, because it is cleared first.
        Grid.Clear();
        foreach (var (cell, kind) in board ?? [])
            Grid[cell] = kind;
    }

    public override void OnGenBlocks(bool gen, float blankRate)
    {
        if (!gen || GameTutorial.IsPlayingTutorial)
            return;
        for (var slot = 0; slot < offered.Slots.Length; slot++)
            Slots[slot].Clear();

        // The current score picks the rule and the previous best picks the rate within it: a best
        // of 512 already uses star_rate_1024.
        var rule = BlockStarRulesConfig.GetBlockStarRule(data.CurScore);
        if (Roll() >= RateOf(rule) || blankRate <= ConstantsConfig.Instance.block_item)
            return;
        var candidates = Array.FindAll(
            offered.Slots,
            slot => !slot.IsEmpty && solver.GetPossibleCount(slot.BlockId) > 0
        );
        if (candidates.Length == 0)
            return;

        var chosen = candidates[Random.Next(candidates.Length)];
        var cells = solver.GetBlockById(chosen.BlockId).Offsets;
        var cell = ColumnFirst.FromCell(cells[Random.Next(cells.Length)]);
        var kind = rule.item_rate > Roll() ? BlockItemRewardManager.Item : BlockItemRewardManager.Star;
        Slots[chosen.SlotIndex].SetBlockItem(cell.x, cell.y, kind);
        SaveSlots();
    }

    /// <summary>Markers get rarer as the player's best score rises.</summary>
    float RateOf(BlockStarRulesConfig rule) =>
        data.PrevBestScore switch
        {
            < 512 => rule.star_rate_512,
            < 1024 => rule.star_rate_1024,
            < 2048 => rule.star_rate_2048,
            _ => rule.star_rate,
        };

    public override void SaveSlots() => Save(BLOCK_ITEM_SLOT_KEY, BlockSerializedData.SerializeSlot(Slots));

    public override void SaveGrid() => Save(BLOCK_ITEM_GRID_KEY, BlockSerializedData.SerializeGrid(Grid));

    static void Save(string key, string markers)
    {
        // Keeps a guide's markers from overwriting the player's saved ones.
        if (!GuideManager.Instance.IsTutorialRunning)
            PrefsTool.SetKey(key, markers);
    }
}
