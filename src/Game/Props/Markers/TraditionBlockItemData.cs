using Game.Board;
using Game.Board.Pieces;
using Game.Board.Solving;
using Game.Records;
using Game.Tutorials;

namespace Game.Props.Markers;

/// <summary>Now and then a new set brings a star or a rotate item on one of its pieces.</summary>
public class TraditionBlockItemData(BlockSlotDataManager offered, BlockStateHandler solver, GameDataHandler data)
    : AbstractBlockItemData(GameConst.Tradition.SlotsCount)
{
    const string SlotKey = "block_item_slot_key";
    const string GridKey = "block_item_grid_key";

    static Random Chance => App.Current.Random;

    static float Roll() => Chance.Next(1000) / 1000f;

    public override void LoadGrid(Dictionary<IntVector2, int>? board)
    {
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

        var rule = BlockStarRulesConfig.GetBlockStarRule(data.CurScore);
        if (Roll() >= RateOf(rule) || blankRate <= ConstantsConfig.Instance.block_item)
            return;
        var candidates = Array.FindAll(
            offered.Slots,
            slot => !slot.IsEmpty && solver.GetPossibleCount(slot.BlockId) > 0
        );
        if (candidates.Length == 0)
            return;

        var chosen = candidates[Chance.Next(candidates.Length)];
        var cells = solver.GetBlockById(chosen.BlockId).Offsets;
        var cell = ColumnFirst.FromCell(cells[Chance.Next(cells.Length)]);
        Slots[chosen.SlotIndex]
            .SetBlockItem(
                cell.x,
                cell.y,
                rule.item_rate > Roll() ? BlockItemRewardManager.Item : BlockItemRewardManager.Star
            );
        SaveSlots();
    }

    /// <summary>The better the player, the rarer the markers.</summary>
    float RateOf(BlockStarRulesConfig rule) =>
        data.PrevBestScore switch
        {
            < 512 => rule.star_rate_512,
            < 1024 => rule.star_rate_1024,
            < 2048 => rule.star_rate_2048,
            _ => rule.star_rate,
        };

    public override void SaveSlots() => Save(SlotKey, BlockSerializedData.SerializeSlot(Slots));

    public override void SaveGrid() => Save(GridKey, BlockSerializedData.SerializeGrid(Grid));

    static void Save(string key, string markers)
    {
        if (!GuideManager.Instance.IsTutorialRunning)
            PrefsTool.SetKey(key, markers);
    }
}

/// <summary>No piece brings a marker. A guide may still lay some on its board; they are not kept.</summary>
public sealed class EmptyTraditionBlockItemData(
    BlockSlotDataManager offered,
    BlockStateHandler solver,
    GameDataHandler data
) : TraditionBlockItemData(offered, solver, data)
{
    public override void OnGenBlocks(bool gen, float blankRate) { }

    public override void SaveSlots() { }

    public override void SaveGrid() { }
}
