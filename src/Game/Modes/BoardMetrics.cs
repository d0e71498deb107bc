using Game.Board.Grid;
using Game.Board.Pieces;

namespace Game.Modes;

/// <summary>How a board looked at the moment of a move, for the reports.</summary>
public readonly record struct BoardMetrics(float FillRate, int GreySlots, int Lines, float Complexity)
{
    public static BoardMetrics Of(GameGridHandler grid, BlockSlotHandler tray) =>
        new(grid.FillRate(), tray.GetOriginGraySlotCount(), grid.LineCount(), MathF.Round(grid.ComplexValue(), 4));
}
