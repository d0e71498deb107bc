/*
 * Ties one tray position to the piece view shown there and to the BlockSlot data behind it.
 * FillZone stores the data and GenerateSlot takes a view from BlockPool; Attach then subscribes to
 * its events, which go to the controller along with the slot data. Detach undoes the subscriptions
 * before the view returns to the pool or moves to the holder. Init must run before a piece is
 * dragged or block states are processed, because both paths use Controller.
 */
using Game.Board.Pieces;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes.Tray;

/// <summary>One slot of the tray. It shows a piece and passes its drags and rotations to the controller.</summary>
public class SlotView : Node
{
    /// <summary>
    /// Limits the pointer movement (min x, max x, min y, max y) by a fraction of which a dragged piece runs ahead.
    /// </summary>
    static readonly Vector4 offsetLimit = new(-160, 160, -40, 480);
    const float OffsetMutiper = .25f;

    protected IGameController Controller { get; private set; } = null!;
    /// <summary>
    /// FillZone and MoveToHolder set this before they attach a view, and the event handlers rely on
    /// that. RemoveSlot leaves it unchanged, so it can outlive the view.
    /// </summary>
    BlockSlot? slot;
    /// <summary>
    /// Remembered so that a piece attached later in the same mode also gets its rotate icon.
    /// </summary>
    bool rotateMode;

    public SlotView(Vector2 position, Vector2 positionWithoutHolder)
        : this(new(Sprites.Slot) { ZonePos = position, ZonePosWithoutHolder = positionWithoutHolder }) =>
        Position = position;

    protected SlotView(ZoneUI zone)
    {
        Size = new(240);
        Zone = Add(zone);
    }

    public ZoneUI Zone { get; }
    public DraggableView? DraggableView { get; private set; }
    public BlockShape? BlockShape => DraggableView?.BlockShape;
    public bool IsEmpty => DraggableView == null;

    public bool IsDrag() => DraggableView?.IsDrag() == true;

    public BlockShape? GetBlockShape() => BlockShape;

    public bool CanClickMenu() => true;

    public virtual void Init(IGameController controller) => Controller = controller;

    public void FillZone(BlockSlot blockSlot, bool canRotate, float delay, bool isNeedBornAnim)
    {
        slot = blockSlot;
        if (blockSlot.IsEmpty)
            RemoveSlot();
        else
            GenerateSlot(blockSlot.BlockId, canRotate, isNeedBornAnim, delay);
    }

    public void GenerateSlot(int blockId, bool canRotate, bool isNeedBornAnim, float delay)
    {
        // The old view goes back first, so the slot stays empty if the pool has no view for this
        // id.
        RemoveSlot();
        if (BlockPool.Instance.GetBlock(blockId, this) is not { } view)
            return;
        // Init comes before Attach, which reads CanRotate to decide on the rotate icon. A view
        // that went through OnRemove is inactive and cannot rotate, so both must be set again.
        view.Init(canRotate, isNeedBornAnim && !TutorialSkipsBornAnim, offsetLimit, OffsetMutiper, delay);
        view.SetActive(true);
        Attach(view);
    }

    /// <summary>Some tutorial steps show their pieces without the appear animation.</summary>
    static bool TutorialSkipsBornAnim =>
        !GuideManager.Instance.NeedRefreshDraggable
        || GameTutorial.IsPlayingTutorial
            && Config<NewGuideConfig>.Instance.GetData(GameTutorial.GetCurrentNodeId()) is { if_refresh: 0 };

    /// <summary>
    /// Each subscription here needs its counterpart in Detach. Views are reused, and a handler left
    /// behind would make this slot react to a piece shown elsewhere.
    /// </summary>
    void Attach(DraggableView view)
    {
        DraggableView = view;
        view.AddEnterDragAction(OnEnterDrag);
        view.AddTryFillAction(OnTryFill);
        view.AddFillAction(OnFill);
        view.AddRotateAction(Zone.PlaySlotImgAni);
        view.AddEndRotateAction(OnEndRotate);
        ShowRotateTip();
    }

    DraggableView? Detach()
    {
        var view = DraggableView;
        if (view == null)
            return null;
        DraggableView = null;
        view.RemoveEnterDragAction(OnEnterDrag);
        view.RemoveTryFillAction(OnTryFill);
        view.RemoveFillAction(OnFill);
        view.RemoveRotateAction(Zone.PlaySlotImgAni);
        view.RemoveEndRotateAction(OnEndRotate);
        ShowRotateTip(false);
        return view;
    }

    void ShowRotateTip() => ShowRotateTip(rotateMode && DraggableView is { CanRotate: true });

    /// <summary>
    /// Pulses only if the piece fits nowhere as it is turned now, while SlotCanFillBoard still
    /// finds a way for the slot. The view check comes first, so an empty slot stops the pulse
    /// without touching the slot data.
    /// </summary>
    void UpdateRotatePulse()
    {
        var fitsOnlyRotated =
            DraggableView != null
            && !Controller.GetBlockStateHandler().IsPossibleFill(slot!.BlockId)
            && Controller.GetBlockSlotHandler().SlotCanFillBoard(slot);
        Zone.SetRotatePulse(fitsOnlyRotated);
    }

    void OnEnterDrag()
    {
        // BackToZone and OnPauseDrag show the icon again if the piece returns.
        ShowRotateTip(false);
        MoveToFront();
        EventBus.Call(EventDef.OnBeginDrag, new BeginDragEvent(slot!.SlotIndex));
    }

    void OnTryFill(Vector2 position) => Controller.TryFill(this, slot!, position);

    void OnFill(Vector2 position)
    {
        EventBus.Call(EventDef.OnEndDrag, new EndDragEvent(slot!.SlotIndex));
        Controller.Fill(this, slot, position);
    }

    void OnEndRotate() => Controller.RotateBlock(this, slot!);

    public void RemoveSlot()
    {
        if (Detach() is not { } view)
            return;
        // OnRemove resets the view while it is still owned here; after ReturnBlock it may serve
        // another slot.
        view.OnRemove();
        BlockPool.Instance.ReturnBlock(view.BlockType, view);
    }

    public void RecoverDraggable() => RemoveSlot();

    /// <summary>Replaces the shown piece without an animation. An empty slot stays empty.</summary>
    public void RefreshSlot(int newBlockId, bool canRotate)
    {
        // A piece that already has this id keeps its view, and canRotate is then ignored.
        if (DraggableView != null && DraggableView.BlockType != newBlockId)
            GenerateSlot(newBlockId, canRotate, false, 0);
    }

    public void RotateSlot(int newBlockId) => RefreshSlot(newBlockId, true);

    public void ExitRotateSlot(int originBlockId, bool canRotate) => RefreshSlot(originBlockId, canRotate);

    /// <param name="blockSlot">The holder's own slot.</param>
    public void MoveToHolder(SlotView holderView, BlockSlot blockSlot)
    {
        // Detaching first means that later drags of this piece reach the holder and no longer this
        // slot. The holder must be empty, since Attach does not remove a piece that is already
        // there.
        if (Detach() is not { } view)
            return;
        view.MoveToHolder(holderView);
        view.ClearDragEnd(false);
        // Set before Attach, so that the holder's handlers report the holder's slot and not the
        // one the piece came from.
        holderView.slot = blockSlot;
        holderView.Attach(view);
    }

    public void BackToZone()
    {
        if (DraggableView is not { } view)
            return;
        view.BackToZone();
        ShowRotateTip();
        AudioPlayer.PlayAudio(GameAudioType.AudioBlockWithdraw);
        // The result is written before EndDrag, so that the drag ends as not placed.
        DropInfo.Instance.Result = DropInfo.NotPlaced;
        DropInfo.Instance.EndDrag();
    }

    public void ClearHint(bool canPut) => DraggableView?.ClearHint(canPut);

    public void SetClearHint(IntVector2 pos, bool[] xs, bool[] ys, bool canPut) =>
        DraggableView?.SetClearHint(pos, xs, ys, canPut);

    public void ClearDragEnd(bool force) => DraggableView?.ClearDragEnd(force);

    public void ProcessBlockState(bool canPut)
    {
        ClearHint(canPut);
        UpdateRotatePulse();
    }

    /// <summary>Cancels a drag in progress; the piece flies back.</summary>
    public void OnPauseDrag()
    {
        // OnPause returns true only for a real drag, so an empty slot or a mere press raises no
        // OnEndDrag. The view has left its drag state by then, so releasing the pointer later does
        // not call OnFill.
        if (DraggableView?.OnPause() != true)
            return;
        ShowRotateTip();
        EventBus.Call(EventDef.OnEndDrag, new EndDragEvent(slot!.SlotIndex));
    }

    /// <summary>
    /// The flag is not read: resuming cancels too, which does nothing when no drag is in progress.
    /// </summary>
    public void OnApplicationPause(bool paused) => OnPauseDrag();

    public void ShowRotateTip(bool show) => Zone.ShowRotateImage(show);

    public void OnRotateModeChange(bool state)
    {
        rotateMode = state;
        ShowRotateTip();
        UpdateRotatePulse();
    }
}
