using Game.Board.Grid;
using Game.Board.Pieces;

namespace Game.Modes;

/// <summary>The state of the board at a move, as the round's analytics event reports it.</summary>
public readonly record struct BoardMetrics(float FillRate, int GreySlots, int Lines, float Complexity)
{
    public static BoardMetrics Of(GameGridHandler grid, BlockSlotHandler tray) =>
        new(grid.FillRate(), tray.GetOriginGraySlotCount(), grid.LineCount(), MathF.Round(grid.ComplexValue(), 4));
}
