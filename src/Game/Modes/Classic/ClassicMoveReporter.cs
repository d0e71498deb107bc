/*
 * Extends the shared move reports with classic counters and round steps. BeforePlacement must run
 * ahead of ReportPlacement, because it measures the board that the step is recorded with. Parking
 * a piece has no such earlier call and measures the board on the spot.
 */
using Game.Analytics.Actions;
using Game.Analytics.Counters;
using Game.Analytics.Growth;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Modes.ScoreGame;
using Game.Records;
using static Game.Board.Generation.BlockGenerateDefine;

namespace Game.Modes.Classic;

/// <summary>Adds the classic mode's own counters, and records every move as a step of its round.</summary>
sealed class ClassicMoveReporter(GameGridHandler grid, BlockSlotHandler tray, BaseGameSessionInfo session)
    : MoveReporter(grid, session)
{
    /// <summary>
    /// Holds the last measurement; without a fresh BeforePlacement, the step would carry the values
    /// of an earlier move.
    /// </summary>
    BoardMetrics beforePlacement;

    public override void BeforePlacement() => beforePlacement = BoardMetrics.Of(Grid, tray);

    public override void OnFilled(int lines) => DropInfo.Instance.Result = lines;

    public override void ReportPlacement(BlockSlot slot, int lines, int round)
    {
        base.ReportPlacement(slot, lines, round);
        if (lines > 0)
            Count(DataKind.CLEAR_COUNT_TRANDITIONAL, lines);
        OnRoundStepDragEnd(slot, lines, beforePlacement, isToHolder: false);
    }

    public override void ReportPutToHolder(BlockSlot slot)
    {
        // Parking clears nothing, hence 0 lines, and the step is recorded before the base report.
        OnRoundStepDragEnd(slot, 0, BoardMetrics.Of(Grid, tray), isToHolder: true);
        base.ReportPutToHolder(slot);
    }

    protected override void ReportCombo(int lines)
    {
        base.ReportCombo(lines);
        // Three to six lines count as a classic combo, seven do not. The two checks below have no
        // upper limit.
        if (lines is >= 3 and <= 6)
            Count(DataKind.COMBO_TRADITIONAL);
        if (lines >= 3 && Session.lastGenType == LAST_GEN_TYPE_AHA_PLUS_1_1)
            Count(DataKind.COMBO_COUNT_IN_AHA_PLUS_1_1);
        if (lines >= 3 && Session.lastGenType == LAST_GEN_TYPE_AHA_PLUS_1_2)
            Count(DataKind.COMBO_COUNT_IN_AHA_PLUS_1_2);
        Analyze.Get<ActionFirstDay>().OnCrush(lines);
    }

    static void OnRoundStepDragEnd(BlockSlot slot, int lines, in BoardMetrics board, bool isToHolder)
    {
        // A piece dragged out of the holder is recorded without a slot index or the isToHolder
        // flag.
        if (slot.InHolder)
            RoundStepInfo.OnHolderDragEnd(slot.BlockId, lines, board);
        else
            RoundStepInfo.OnSlotDragEnd(slot.SlotIndex, slot.BlockId, lines, board, isToHolder);
    }
}
