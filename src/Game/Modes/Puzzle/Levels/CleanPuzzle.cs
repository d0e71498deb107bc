using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Board.Solving;

namespace Game.Modes.Puzzle.Levels;

/// <summary>A level that is won with an empty board.</summary>
public sealed class CleanPuzzle(
    PuzzleData puzzleData,
    BlockSlotDataManager slots,
    BlockStateHandler solver,
    GameGridHandler grid
) : AbstractPuzzle(puzzleData, slots, solver)
{
    public override bool CheckSuccess() => grid.IsClear();
}
