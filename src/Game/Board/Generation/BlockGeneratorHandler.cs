using Game.Board.Pieces;
using Game.Board.Solving;

namespace Game.Board.Generation;

/// <summary>Connects a mode's generator to its slots, tables, solver and scores.</summary>
public sealed class BlockGeneratorHandler
{
    readonly BaseBlockGenerator generator;

    public BlockGeneratorHandler(
        BlockSlotDataManager slots,
        BlockGenerateDataManager tables,
        BlockStateHandler solver,
        IScoreSource scores,
        BaseBlockGenerator generator
    )
    {
        this.generator = generator;
        SetManager(slots, tables, solver, scores);
    }

    public void SetManager(
        BlockSlotDataManager slots,
        BlockGenerateDataManager tables,
        BlockStateHandler solver,
        IScoreSource scores
    ) => generator.SetManager(slots, tables, solver, scores);

    public int LastRevivalComboId() => generator.LastRevivalComboId;

    /// <summary>
    /// Deals a new set into the slots and records its kind in the <see cref="BlockGenerateDataManager"/>.
    /// </summary>
    public void GenBlocks(bool revivalMode, float fillRate, bool isFastMode, int prevBestScore) =>
        generator.GenBlocks(revivalMode, fillRate, isFastMode, prevBestScore);
}
