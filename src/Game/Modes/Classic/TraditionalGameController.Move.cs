/*
 * Holds the classic mode's answers to the steps of a move. Scoring updates the dash targets and
 * collects markers from full lines, filling may bring a new board, and the end of the move informs
 * the puzzle manager. Parking a piece and reporting a move both record a round step through
 * OnRoundStepDragEnd. Much of what is found is written into the FillResult or FillScore, from
 * which the view later plays its effects.
 */
using Game.Analytics.Counters;
using Game.Analytics.Growth;
using Game.Board;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Modes.Puzzle;
using Game.Progression.Statistics;
using Game.Props.Markers;
using Game.Props.Rotate;
using Game.Tutorials;
using static Game.Board.Generation.BlockGenerateDefine;

namespace Game.Modes.Classic;

public sealed partial class TraditionalGameController
{
    /// <summary>
    /// A best of zero means that there is nothing to beat yet.
    /// </summary>
    protected override bool HasRecordToBreak => GetGameDataHandler().BestScore != 0;

    protected override void OnRecordBroken() => GetGameDataHandler().BestDashTypeInThisGame = DashType.AllTime;

    protected override void OnBestScore(int best) => PuzzleManager.Instance.OnScoreUpdate(best);

    protected override void OnScored(FillResult result)
    {
        // Dash targets wait for the first guide state, but markers are collected regardless.
        if (GuideManager.Instance.IsFirstStateComplete)
            UpdateDashScore(result.FillScore);
        CollectMarkers(result);
    }

    protected override void UpdateDashScore(FillScore score)
    {
        var current = GetGameDataHandler().CurScore;
        var dash = score.DashData;
        dash.MaximumUnitDashType = Dash.GetMaximumUnitDashType(current);
        // TargetInfo is read after this call, so the score carries the target that holds now,
        // while the out value is what the score is compared with below.
        Dash.OnScoreAdded(current, out var beaten, out var target);
        (dash.DashType, dash.DashScore) = Dash.TargetInfo;
        // The score must exceed the target: with a target of 500, 500 is no record and 501 is. A
        // new trophy or an all-time best takes precedence and keeps the flag off.
        dash.IsBreakDashRecord =
            current > target
            && !score.IsNewTrophy
            && beaten != DashType.AllTime
            && Dash.GetBestDashTypeInThisGame() != DashType.AllTime;
    }

    /// <summary>Everything on a full line is collected, once where two lines cross.</summary>
    void CollectMarkers(FillResult result)
    {
        // Walks over cells rather than lines, so with row 2 and column 5 full, cell (2, 5) is
        // visited once and its star is not counted twice.
        for (var row = 0; row < result.Efx.Length; row++)
        for (var column = 0; column < result.Efy.Length; column++)
        {
            if (!result.Efx[row] && !result.Efy[column])
                continue;
            var kind = markers.CheckExist(row, column, take: true);
            // Noted for each cleared cell, whatever its kind, because the clear effect reads this
            // dictionary. The key is row first.
            result.BlockItemDict[new(row, column)] = kind;
            if (kind == BlockItemRewardManager.Star)
                RotateManager.Instance.AddStar(1, updateUi: false);
            else if (kind == BlockItemRewardManager.Item)
                RotateManager.Instance.AddFromBlockItem();
        }
    }

    protected override void OnFilled(FillEvent fill)
    {
        // The markers decide whether this fill calls for a new board.
        if (markers.OnFill(fill))
            OnNewBoard();
    }

    protected override void OnScoreCounted(FillScore score) =>
        TotalScoreManager.Instance.AddScore(score.AddedScore, App.Current.Clock.Now);

    protected override void OnMoveEnded(bool gameOver) => PuzzleManager.Instance.OnBoardFilled(gameOver);

    protected override void OfferKeys(Placed placed)
    {
        // Keys are not offered on a move that has already offered a video.
        if (!placed.VideoOffered)
            base.OfferKeys(placed);
    }

    /// <summary>
    /// Recorded with 0 lines and the board as it is when parking begins.
    /// </summary>
    protected override void OnParking(BlockSlot slot) =>
        OnRoundStepDragEnd(slot, 0, BoardMetrics.Of(GetGameGridHandler(), GetBlockSlotHandler()), isToHolder: true);

    protected override void OnParked(BlockSlot slot)
    {
        markers.OnPutHolder(slot);
        EventBus.Call(RefactoringTempEventDef.BlockHandlerOnPutHolder, slot);
    }

    protected override void ReportCombo(int lines)
    {
        base.ReportCombo(lines);
        if (lines is >= 3 and <= 6)
            Count(DataKind.COMBO_TRADITIONAL);
        if (lines >= 3 && Session.lastGenType == LAST_GEN_TYPE_AHA_PLUS_1_1)
            Count(DataKind.COMBO_COUNT_IN_AHA_PLUS_1_1);
        if (lines >= 3 && Session.lastGenType == LAST_GEN_TYPE_AHA_PLUS_1_2)
            Count(DataKind.COMBO_COUNT_IN_AHA_PLUS_1_2);
        Analyze.Get<ActionFirstDay>().OnCrush(lines);
    }

    protected override void OnReported(BlockSlot slot, int lines, in BoardMetrics before)
    {
        // Moves without a cleared line add nothing to the counter but are still recorded as a
        // step.
        if (lines > 0)
            Count(DataKind.CLEAR_COUNT_TRANDITIONAL, lines);
        OnRoundStepDragEnd(slot, lines, before, isToHolder: false);
    }

    static void OnRoundStepDragEnd(BlockSlot slot, int lines, in BoardMetrics board, bool isToHolder)
    {
        if (slot.InHolder)
            RoundStepInfo.OnHolderDragEnd(slot.BlockId, lines, board);
        else
            RoundStepInfo.OnSlotDragEnd(slot.SlotIndex, slot.BlockId, lines, board, isToHolder);
    }
}
