using Game.Board.Pieces;
using Game.Board.Solving;
using Game.Records;

namespace Game.Props.Markers;

/// <summary>Generates and saves no markers. A guide can still place some on its board.</summary>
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
