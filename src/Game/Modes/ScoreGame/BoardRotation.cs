using Game.Analytics.Senders;
using Game.Board.Pieces;
using Game.Modes.Tray;
using Game.Props.Effects;
using Game.Props.Rotate;

namespace Game.Modes.ScoreGame;

/// <summary>Keeps one game's tray in step with rotate mode, and charges and awards its rotate items.</summary>
sealed class BoardRotation(ScoreGameController game, PlayField board, ScoreGameSetup setup)
{
    bool isPaying;

    static RotateManager Rotate => RotateManager.Instance;

    public void AddEvents()
    {
        Rotate.AddRotateModeListener(OnRotateListener);
        EventBus.Register(this, EventDef.UI_CLOSE, _ => OnUIClose());
    }

    public void RemoveEvents()
    {
        Rotate.RemoveRotateModeListener(OnRotateListener);
        EventBus.Unregister(this);
    }

    // Leaving rotate mode undoes all rotations, and the original pieces may fit nowhere.
    void OnRotateListener(bool state)
    {
        RefreshRotateState(state);
        if (!isPaying) // the move asks this itself at its end, when it may have won rotations
            game.EndIfStuck();
    }

    public void RefreshRotateState() => RefreshRotateState(Rotate.InRotateMode);

    void RefreshRotateState(bool state)
    {
        game.View.OnRotateModeChange(state);
        board.SlotViews.OnRotateModeChange(state);
        if (state)
            return;
        board.Tray.ResetAllBlockRotate();
        board.SlotViews.ResetAllBlockRotate(board.Slots.Slots, board.Slots.Holder);
        board.UpdateSlotsState();
    }

    void OnUIClose()
    {
        if (ScorePageUI.IsInFront && Rotate.ItemCount == 0)
            Rotate.ExitRotateMode();
    }

    /// <summary>Whether a game without a move could go on if a piece were turned.</summary>
    public bool CanSaveGame => game.Saved.Session.alive && board.Tray.AnyPieceFitsRotated();

    /// <summary>Enters rotate mode if that brings a move. A game that is already lost stays lost.</summary>
    public bool TryEnterToSaveGame() => !game.IsEnding && Rotate.TryEnterToSaveGame(CanSaveGame);

    public void RotateBlock(SlotView slotView, BlockSlot slot)
    {
        // The game or the rotate mode may have ended during the rotation's animation.
        if (game.IsEnding || !Rotate.InRotateMode)
            return;
        board.Tray.RotateBlock(slot);
        slotView.RotateSlot(slot.BlockId);
        slotView.ProcessBlockState(board.FitsAnywhere(slot));
    }

    public void CostRotateItem(int originalPiece, int piece, int lines)
    {
        var cost = Rotate.RotateCost;
        isPaying = true;
        var paid = Rotate.CostRotateItem(cost);
        isPaying = false;
        if (paid)
            AnalyticsItem.SenRotatePropUse(setup.Mode, cost, Rotate.ItemCount, originalPiece, piece, lines);
    }

    public void TryGiveOldUserComboRotate(int lines)
    {
        if (lines <= 2 || !OldUserComboRotateUtil.IsCombReward(setup.Mode))
            return;
        var type = OldUserComboRotateUtil.GetComboEffectType(lines);
        var count = OldUserComboRotateUtil.GetCombAddedRotateCount(type);
        var source = OldUserComboRotateUtil.GetCombAddedRotateType(type, setup.Mode);
        if (count <= 0 || source == "")
            return;
        Rotate.AddFromComb(source, count);
        var icon = game.GetExposedTrans(UIExposeTransType.BlockBoard_ROTATE_ICON);
        BoardEffectManager.Instance.PlayCombRewardEffect(count, icon);
    }
}
