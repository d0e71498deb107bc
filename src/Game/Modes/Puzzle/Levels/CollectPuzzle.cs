using Game.Board.Pieces;
using Game.Board.Solving;

namespace Game.Modes.Puzzle.Levels;

/// <summary>A level that is won with its last flower, whatever stays on the board.</summary>
public sealed class CollectPuzzle(PuzzleData puzzleData, BlockSlotDataManager slots, BlockStateHandler solver)
    : AbstractPuzzle(puzzleData, slots, solver)
{
    public override bool CheckSuccess() => PuzzleData.HasCollectComplete();
}
