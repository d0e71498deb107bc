using Game.Legacy.Boards;
using Game.Legacy.Grid;
using static Game.Legacy.Boards.GameBoard;

namespace Game.Legacy.Play;

/// <summary>What follows a placement on the board: the combo, the clear, and the wave over an emptied board.</summary>
static class PlacementEffects
{
    const int LeastComboLines = 3;

    /// <param name="finished">Called at once when no line was cleared.</param>
    public static void Play(GameBoard board, GridHandler grid, FillData fill, Action finished)
    {
        if (fill.ClearInfo.Count == 0)
        {
            finished();
            return;
        }
        if (fill.ClearInfo.Count >= LeastComboLines)
            board.PlayEffect(BoardEffect.Combo, fill);
        board.PlayEffect(BoardEffect.Clear, fill, StartCleanupIfEmpty);

        void StartCleanupIfEmpty()
        {
            if (grid.GetGridFillInfo().Filled > 0)
                finished();
            else
                board.PlayEffect(BoardEffect.Cleanup, fill, finished);
        }
    }
}
