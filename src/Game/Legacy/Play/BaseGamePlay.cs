/*
 * Restores a saved game, then supplies the hooks that GamePlay calls during moves. StartGame loads
 * the grid, slots and holder from Data, and FillBoardSuccess writes them back after a placement.
 * CheckGameOver is reached after a restore, after a placement's effects, after a new set is dealt
 * by a move to the holder, and on leaving rotate mode. ExitGame must pair with StartGame, because
 * the rotate listener is held by a shared manager.
 */
using Game.Legacy.Boards;
using Game.Legacy.Grid;
using Game.Props.Rotate;
using static Game.BrickBoard.Control.Slots.SlotHandler;

namespace Game.Legacy.Play;

/// <summary>An endless game: it goes on from its saved record until nothing fits.</summary>
public class BaseGamePlay : GamePlay
{
    static RotateManager Rotate => RotateManager.Instance;

    public override void StartGame()
    {
        // Comes before SetGridAndSlotData, so that slots beyond the tray's size are emptied before
        // they are loaded.
        CheckDirtyData();
        Board.FreshBoard();
        Slots.OnGameStart();
        SetGridAndSlotData();
        // Needs the grid loaded above, and comes before the slots are shown and the game is
        // judged.
        Analyser.UpdateState();
        UpdateGameBoard();
        SetSlotsAndHolder();
        CheckGameFromBack();
        Rotate.AddRotateModeListener(OnRotateModeChanged);
    }

    public override void ExitGame()
    {
        Slots.OnGameExit();
        Rotate.RemoveRotateModeListener(OnRotateModeChanged);
    }

    void SetGridAndSlotData()
    {
        Grid.SetGridData(Data.Grid);
        Slots.SetStateHandler(Analyser);
        Slots.SetSlotData(Data.Slots);
        Slots.SetHolderData(Data.Holder);
        Slots.SetRotateState(Rotate.InRotateMode);
    }

    void OnRotateModeChanged(bool isOn)
    {
        Slots.SetRotateState(isOn);
        if (isOn)
            return;
        Slots.UpdateAll(UpdateMethod.ExitRotate);
        // A placement that spends the last item ends the mode before the new board is analysed.
        if (!IsPlacing)
            CheckGameOver();
    }

    public override void StartFill(int index)
    {
        TryShowOnlyTip(index);
        Listener?.OnStartFill();
    }

    protected override void EndFill() => Board.CancelTip();

    protected override void EndFillWithInterrupt() { }

    protected override void FillBoardSuccess()
    {
        SyncSlots();
        Data.Grid.CopyFrom(Grid.GetGridData());
    }

    protected override void CheckGameFromBack()
    {
        // Succeeds when the save holds no piece in its slots. The deal changes only the tray, so
        // it is copied to the save here.
        if (TryGenBLocks(out _))
            SyncSlots();
        CheckGameOver();
    }

    /// <summary>A last piece that fits nowhere does not end the game while it can go into the holder.</summary>
    public override bool CheckGameOver()
    {
        var holder = Slots.GetHolder();
        var hasHolder = Slots.GetSlotsWidget() is { HolderIndex: >= 0 };
        var isHolderFilled = hasHolder && !holder.IsEmpty;
        // The && binds first: play goes on if a slot's piece fits, or if the holder is filled and
        // its piece fits.
        if (!Slots.IsSlotsCanNotPut() || isHolderFilled && Slots.IsHolderCanPut())
            return false;
        // No slot's piece fits here. With two left, an empty holder could take only one, so the
        // game ends; with one left and an empty holder, the player is guided there instead.
        if (Slots.GetActiveSlotCount() >= 2 || isHolderFilled && !holder.CanPut)
        {
            GameEnd();
            return true;
        }
        if (hasHolder && holder.IsEmpty)
            Slots.GuideToHolder();
        return false;
    }

    void GameEnd()
    {
        AudioPlayer.PlayAudio(GameAudioType.AudioNoMoreMoves);
        Board.PlayEffect(GameBoard.BoardEffect.GameFail, finished: OnGameFailAnimFinished);
    }

    protected virtual void OnGameFailAnimFinished() { }
}
