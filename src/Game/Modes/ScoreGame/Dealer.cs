using Game.Analytics.Actions;
using Game.Analytics.Counters;
using Game.Analytics.Growth;
using Game.Board.Generation;
using Game.Board.Pieces;
using Game.Props.Rotate;
using Game.Records;

namespace Game.Modes.ScoreGame;

/// <summary>Deals a game's sets of pieces, shows them in the tray, and keeps the record of each round.</summary>
sealed class Dealer(ScoreGameController game, PlayField board, SavedGame saved, ScoreGameSetup setup)
{
    readonly BlockGeneratorHandler generator = new(
        board.Slots,
        setup.Tables,
        board.Solver,
        saved.Data,
        setup.CreateGenerator(board.Slots.Slots.Length, board.Solver)
    );

    /// <summary>Whether the tray is empty and no tutorial fills it.</summary>
    public bool CheckSlotForGenerate() => board.Tray.IsAllSlotsEmpty() && !ScoreGameController.IsTutorialActive;

    public void GenNewBlocks(bool forceRevival, bool isNextRound)
    {
        if (isNextRound)
            EndRound(nextRound: true);
        InnerGenNewBlocks(forceRevival);
        OnSlotDataUpdate(gen: true);
        board.UpdateSlotsState();
        OnRoundStepStart();
        game.View.OnGenNewBlocks();
    }

    void InnerGenNewBlocks(bool forceRevival)
    {
        var session = saved.Session;
        RoundInfo.Instance.StartRound(saved.Round);
        session.roundTime = 0;
        GameInfo.Instance.RoundCount = saved.Round;
        saved.Round++;
        GameStatistics.Instance.Report(DataKind.ROUND_COUNT, 1);
        Analyze.Get<ActionFirstDay>().OnRoundStart();
        generator.GenBlocks(forceRevival, board.Grid.FillRate(), session.isFastMode, saved.Data.PrevBestScore);
        session.lastGenType = setup.Tables.GetLastGenType();
    }

    public void OnRoundStepStart() => RoundStepInfo.OnRoundStart(board.Slots.Slots, board.Slots.Holder);

    public void EndRound(bool nextRound) =>
        RoundInfo.Instance.EndRound(nextRound, saved.Data.CreateBestRecord, setup.Mode, saved.Session);

    /// <param name="gen">Whether the pieces were generated, and not given by a tutorial.</param>
    public void OnSlotDataUpdate(bool gen)
    {
        ShowSlots();
        game.Markers?.Manager.OnGenBlocks(gen, 1 - board.Grid.FillRate());
        if (!game.IsEnding)
            RotateManager.Instance.CheckTutorial();
    }

    /// <summary>Shows the changed slots, and ends the game if none of their pieces fits.</summary>
    public void ShowSlots()
    {
        FillSlot();
        game.EndIfStuck();
        saved.Data.SetDirty();
    }

    public void FillSlot()
    {
        board.SlotViews.FillZone(board.Slots.Slots, modeCanRotate: true);
        foreach (var slot in board.Slots.Slots)
            ClearSlotWithoutView(slot);
    }

    public void FillHolder()
    {
        board.SlotViews.ClearHolder();
        if (!board.Slots.IsHolderEmpty())
            board.SlotViews.FillHolder(board.Slots.Holder, modeCanRotate: true);
        ClearSlotWithoutView(board.Slots.Holder);
    }

    // A piece without a view cannot be picked up, so the tray would never get empty.
    void ClearSlotWithoutView(BlockSlot slot)
    {
        if (board.SlotViews.GetSlotView(slot.SlotIndex).IsEmpty)
            slot.Clear();
    }
}
