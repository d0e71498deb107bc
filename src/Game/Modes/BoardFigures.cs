using Game.Board;

namespace Game.Modes;

/// <summary>How a board looked at the moment of a move, for the reports.</summary>
public readonly record struct BoardFigures(float FillRate, int GreySlots, int Lines, float Complexity)
{
    public static BoardFigures Of(GameGridHandler grid, BlockSlotHandler tray) =>
        new(grid.FillRate(), tray.GetOriginGraySlotCount(), grid.LineCount(), MathF.Round(grid.ComplexValue(), 4));
}
