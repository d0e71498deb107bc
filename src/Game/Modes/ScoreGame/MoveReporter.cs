using Game.Analytics.Counters;
using Game.Analytics.Senders;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes.ScoreGame;

/// <summary>Sends the statistics and analytics events of a move that both classic and hard mode report.</summary>
class MoveReporter(GameGridHandler grid, BaseGameSessionInfo session)
{
    static readonly DataKind[] comboKinds =
    [
        DataKind.COMBO_COUNT_X3,
        DataKind.COMBO_COUNT_X4,
        DataKind.COMBO_COUNT_X5,
        DataKind.COMBO_COUNT_X6,
    ];

    protected GameGridHandler Grid => grid;
    protected BaseGameSessionInfo Session => session;

    /// <summary>Called while the grid is still as it was before the piece.</summary>
    public virtual void BeforePlacement() { }

    /// <summary>Called when the lines have cleared, before the points are passed on.</summary>
    public virtual void OnFilled(int lines) { }

    /// <summary>Called while the slot still holds the placed piece.</summary>
    public virtual void ReportPlacement(BlockSlot slot, int lines, int round)
    {
        if (!ScoreGameController.IsTutorialActive && !IgnoreComboEvent(round))
        {
            ReportCombo(lines);
            DropInfo.Instance.Result = lines;
            if (lines > 0)
                AnalyticsRowCrush.SendEvent(lines, session.RoundType);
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
    }

    /// <summary>Called before the piece leaves its slot for the holder.</summary>
    public virtual void ReportPutToHolder(BlockSlot slot)
    {
        if (!GuideManager.Instance.IsTutorialRunning)
            Count(DataKind.USE_HOLDER, 1, slot.BlockId);
    }

    protected virtual void ReportCombo(int lines)
    {
        if (lines is < 3 or > 6)
            return;
        Count(DataKind.COMBO_COUNT);
        Count(comboKinds[lines - 3]);
    }

    protected static void Count(DataKind kind, int by = 1, int parameter = -1) =>
        GameStatistics.Instance.Report(kind, by, parameter);

    // The first round of the second game repeats what the tutorial showed, so its combos do not count.
    static bool IgnoreComboEvent(int round) =>
        round < 2 && GameStatistics.Instance.Query(GameStatistics.Group.ALL_TIME, DataKind.GAME_TIMES) == 2;
}
