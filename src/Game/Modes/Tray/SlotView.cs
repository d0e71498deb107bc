using Game.Board.Pieces;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes.Tray;

/// <summary>One zone of the tray and the piece view that it shows.</summary>
public class SlotView : Node
{
    /// <summary>How far a piece runs ahead of the finger: least and most to the side, least and most upwards, and how much of that.</summary>
    static readonly Vector4 offsetLimit = new(-160, 160, -40, 480);
    const float OffsetMutiper = .25f;

    protected IGameController Controller { get; private set; } = null!;
    BlockSlot? slot;
    bool rotateMode;

    public SlotView()
        : this(new(Sprites.Slot)) { }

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

    public virtual void Init(IGameController controller) => Controller = controller;

    public void FillZone(BlockSlot blockSlot, bool canRotate, float delay, bool isNeedBornAnim)
    {
        slot = blockSlot;
        if (blockSlot.IsEmpty)
            RemoveSlot();
        else
            GenerateSlot(blockSlot.BlockId, canRotate, isNeedBornAnim, delay);
    }

    void GenerateSlot(int blockId, bool canRotate, bool isNeedBornAnim, float delay)
    {
        RemoveSlot();
        if (BlockPool.Instance.GetBlock(blockId, this) is not { } view)
            return;
        view.Init(canRotate, isNeedBornAnim && !TutorialSkipsBornAnim, offsetLimit, OffsetMutiper, delay);
        view.SetActive(true);
        Attach(view);
    }

    /// <summary>The running step of a guide wants the pieces to stay where they are.</summary>
    static bool TutorialSkipsBornAnim =>
        !GuideManager.Instance.NeedRefreshDraggable
        || GameTutorial.IsPlayingTutorial
            && Config<NewGuideConfig>.Instance.GetData(GameTutorial.GetCurrentNodeId()) is { if_refresh: 0 };

    void Attach(DraggableView view)
    {
        DraggableView = view;
        view.EnterDrag += OnEnterDrag;
        view.TryFill += OnTryFill;
        view.Fill += OnFill;
        view.StartRotate += Zone.PlaySlotImgAni;
        view.EndRotate += OnEndRotate;
        ShowRotateTip();
    }

    DraggableView? Detach()
    {
        var view = DraggableView;
        if (view == null)
            return null;
        DraggableView = null;
        view.EnterDrag -= OnEnterDrag;
        view.TryFill -= OnTryFill;
        view.Fill -= OnFill;
        view.StartRotate -= Zone.PlaySlotImgAni;
        view.EndRotate -= OnEndRotate;
        ShowRotateTip(false);
        return view;
    }

    void ShowRotateTip() => ShowRotateTip(rotateMode && DraggableView is { CanRotate: true });

    void UpdateRotatePulse() =>
        Zone.SetRotatePulse(
            DraggableView != null
                && !Controller.GetBlockStateHandler().IsPossibleFill(slot!.BlockId)
                && Controller.GetBlockSlotHandler().SlotCanFillBoard(slot)
        );

    void OnEnterDrag()
    {
        ShowRotateTip(false);
        MoveToFront();
        EventBus.Call(EventDef.OnBeginDrag, new BeginDragEvent(slot!.SlotIndex));
    }

    void OnTryFill(Vector2 place) => Controller.TryFill(this, slot!, place);

    void OnFill(Vector2 place)
    {
        EventBus.Call(EventDef.OnEndDrag, new EndDragEvent(slot!.SlotIndex));
        Controller.Fill(this, slot, place);
    }

    void OnEndRotate() => Controller.RotateBlock(this, slot!);

    public void RemoveSlot()
    {
        if (Detach() is not { } view)
            return;
        view.OnRemove();
        BlockPool.Instance.ReturnBlock(view.BlockType, view);
    }

    /// <summary>Shows another piece in place of the one that lies here.</summary>
    public void RefreshSlot(int newBlockId, bool canRotate)
    {
        if (DraggableView != null && DraggableView.BlockType != newBlockId)
            GenerateSlot(newBlockId, canRotate, false, 0);
    }

    public void RotateSlot(int newBlockId) => RefreshSlot(newBlockId, true);

    /// <param name="blockSlot">The holder's own slot.</param>
    public void MoveToHolder(SlotView holderView, BlockSlot blockSlot)
    {
        if (Detach() is not { } view)
            return;
        view.Reparent(holderView);
        view.Anchor = Anchor.Fill;
        view.Size = default;
        view.Position = default;
        view.Draggable.MoveToHolder(view);
        view.ClearDragEnd(false);
        holderView.slot = blockSlot;
        holderView.Attach(view);
    }

    public void BackToZone()
    {
        if (DraggableView is not { } view)
            return;
        view.Draggable.BackToZone();
        ShowRotateTip();
        AudioPlayer.PlayAudio(GameAudioType.AudioBlockWithdraw);
        DropInfo.Instance.Result = DropInfo.NotPlaced;
        DropInfo.Instance.EndDrag();
    }

    public void ClearHint(bool canPut) => DraggableView?.Draggable.ProcessBlockState(canPut);

    public void SetClearHint(IntVector2 pos, bool[] xs, bool[] ys, bool canPut) =>
        DraggableView?.SetClearHint(pos, xs, ys, canPut);

    public void ClearDragEnd(bool force) => DraggableView?.ClearDragEnd(force);

    public void ProcessBlockState(bool canPut)
    {
        ClearHint(canPut);
        UpdateRotatePulse();
    }

    /// <summary>The player is called away: a piece in the hand comes home.</summary>
    public void OnPauseDrag()
    {
        if (DraggableView?.OnPause() != true)
            return;
        ShowRotateTip();
        EventBus.Call(EventDef.OnEndDrag, new EndDragEvent(slot!.SlotIndex));
    }

    public void ShowRotateTip(bool show) => Zone.ShowRotateImage(show);

    public void OnRotateModeChange(bool state)
    {
        rotateMode = state;
        ShowRotateTip();
        UpdateRotatePulse();
    }
}
