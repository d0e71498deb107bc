/*
 * Tells the counters and analytics what one placement did. FillToBoard calls Report after the view
 * has the result and before the slot is emptied, so the piece and whether it came from the holder
 * can still be read. Combo and line events are held back during teaching; the other counts are
 * not.
 */
using Game.Analytics.Counters;
using Game.Analytics.Senders;
using Game.Board.Pieces;

namespace Game.Modes;

public abstract partial class ScoreGameController
{
    static readonly DataKind[] combos =
    [
        DataKind.COMBO_COUNT_X3,
        DataKind.COMBO_COUNT_X4,
        DataKind.COMBO_COUNT_X5,
        DataKind.COMBO_COUNT_X6,
    ];

    /// <summary>The first round of the second game repeats what a new player was shown, and its combos are no feat.</summary>
    bool IgnoreComboEvent =>
        Round < 2 && GameStatistics.Instance.Query(GameStatistics.Group.ALL_TIME, DataKind.GAME_TIMES) == 2;

    void Report(BlockSlot slot, int lines, in BoardMetrics before)
    {
        if (!IsTeaching && !IgnoreComboEvent)
        {
            ReportCombo(lines);
            if (lines > 0)
                AnalyticsRowCrush.SendEvent(lines, Session.RoundType);
        }
        if (lines > 2)
            FirstWeekDaysInfoHandler.OnCombo();
        if (slot.InHolder)
        {
            AnalyticsHolder.UsingHolder($"{slot.BlockId}", lines);
            Count(DataKind.USE_HOLDER_OUT, 1, slot.BlockId);
        }
        if (lines > 0)
            Count(DataKind.CLEAR);
        if (grid.IsClear())
            Count(DataKind.CLEAN);
        OnReported(slot, lines, before);
    }

    protected virtual void ReportCombo(int lines)
    {
        // The range guards the index below: three lines give combos[0], five give combos[2], the
        // X5 count, and six give the last entry.
        if (lines is < 3 or > 6)
            return;
        Count(DataKind.COMBO_COUNT);
        Count(combos[lines - 3]);
    }

    protected virtual void OnReported(BlockSlot slot, int lines, in BoardMetrics before) { }
}
