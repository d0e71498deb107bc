using Game.BrickBoard.Control;
using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Rules;
using Game.Modes.Tray;

namespace Game.BrickBoard.Views.Tray;

/// <summary>
/// One slot of the tray with its piece. It reports taps, drags and drops; what they do is up to the controller.
/// </summary>
public sealed class DraggableBlock : HotArea
{
    const float GrayAmount = .7f;

    /// <summary>The seconds that a press must last to lift a piece that a tap would turn.</summary>
    const float HoldSeconds = .25f;
    const float InstantHoldSeconds = .01f;

    readonly ZoneUI zone;
    readonly PiecePoses poses;
    readonly PressableCom press = new() { ClickLimit = InstantHoldSeconds };
    readonly DraggableCom drag = new();
    IGameController? gamePlay;
    Pointer? pointer;
    float popHeight;
    bool canRotate;

    /// <param name="zone">The slot's background.</param>
    public DraggableBlock(int index, ZoneUI zone, float slotSize)
    {
        Index = index;
        this.zone = zone;
        Size = new(slotSize);
        poses = new(Target, Piece, slotSize);
        this.With(zone, Target.With(Piece), press, drag);
        press.AddClickEvent(_ => Rotate());
        press.AddLongPressEvent(OnLongPress);
        press.AddPressCancelEvent(OnPressCancel);
        drag.AddStartDragEvent(OnDragStart);
        drag.AddDraggingEvent(OnDragging);
        drag.AddEndDraggingEvent(OnDragEnd);
        Enter(BlockState.None);
    }

    /// <summary>The index of the slot.</summary>
    public new int Index { get; }

    /// <summary>The node that is moved, scaled and turned.</summary>
    public Node Target { get; } = new();
    public DraggableSprite Piece { get; } = new(PiecePoses.CellSize);
    public BlockState State { get; private set; }

    /// <summary>Called when the piece has finished a turn.</summary>
    public Action? RotateCallBack { get; set; }

    bool ByTouch => App.Pointer.Kind == PointerKind.Touch;

    /// <summary>How far above the pointer the piece floats. A mouse hides nothing, and holds it under its cursor.</summary>
    float Lift => ByTouch ? popHeight : 0;

    /// <summary>The world point that decides the board cell.</summary>
    Vector2 AnchorPoint => Target.ToWorld(Piece.Offset);

    /// <summary>The middle of the piece's lower edge, which is tested against the holder.</summary>
    Vector2 HolderPoint => Target.ToWorld(new(0, -Piece.Height / 2));

    public void SetGamePlay(IGameController controller) => gamePlay = controller;

    public DraggableBlock SetBlock(int id)
    {
        Piece.SetShapes(Pieces.Cells(id));
        popHeight = Piece.Height / 2 + Draggable.PointerGap;
        return SetSkin(BlockSkin.Normal);
    }

    public void SetBlockSpace(float x, float y) => Piece.SetSpaceSize(x, y);

    public static Sprite GetSkin(BlockSkin skin) =>
        skin switch
        {
            BlockSkin.HighLight => Sprites.TileHint,
            BlockSkin.Gray => Sprites.TileGrey,
            _ => Sprites.TilePorcelain,
        };

    public DraggableBlock SetSkin(BlockSkin skin)
    {
        foreach (var (x, y) in Piece.Cells)
            SetSkin(x, y, skin);
        Piece.SetGrayScale(skin == BlockSkin.Gray ? GrayAmount : 0);
        return this;
    }

    public void SetSkin(int x, int y, BlockSkin skin) => SetBlockAt(x, y, GetSkin(skin));

    /// <summary>Does nothing for a cell that the piece does not have.</summary>
    public void SetBlockAt(int x, int y, Sprite sprite) => Piece[x, y]?.SetSprite(sprite);

    public DraggableBlock SetRotateState(bool value)
    {
        canRotate = value;
        press.ClickLimit = value ? HoldSeconds : InstantHoldSeconds;
        TryShowRotate();
        return this;
    }

    /// <inheritdoc cref="ZoneUI.SetRotatePulse"/>
    public DraggableBlock SetRotatePulse(bool on)
    {
        zone.SetRotatePulse(on);
        return this;
    }

    public void SetRotateAction(Action? action) => RotateCallBack = action;

    public void TryShowRotate() => zone.ShowRotateImage(canRotate);

    public void TryHideRotate() => zone.ShowRotateImage(false);

    /// <summary>Whether the slot listens to the pointer at all.</summary>
    public DraggableBlock SetActive(bool active)
    {
        press.Enabled = active;
        drag.SetTarget(active ? Target : null);
        return this;
    }

    public void SetDraggable(bool value) => drag.SetActive(value);

    public void SetPressable(bool value) => press.SetActive(value);

    /// <summary>Whether it is this tray's turn. A piece in the hand goes back when the turn ends.</summary>
    public DraggableBlock SetRunning(bool running)
    {
        press.SetRunning(running);
        drag.SetRunning(running);
        if (!running && State is (BlockState.Press or BlockState.Dragging))
            GiveUp(BlockState.MoveBack);
        return this;
    }

    /// <summary>How far above a finger the centre of the piece floats.</summary>
    public float GetPopHeight() => popHeight;

    public void SetPointerEventData(Pointer by) => pointer = by;

    public void ClearPointEventData() => pointer = null;

    /// <summary>Zero while the piece is not held.</summary>
    public Vector2 GetFingerLocalPos() => pointer == null ? default : ToLocal(pointer.Position);

    /// <summary>The height at which the piece is held, in the slot's own space.</summary>
    public float GetOffset() => Lift + GetFingerLocalPos().Y;

    /// <summary>The present state is not entered again.</summary>
    public DraggableBlock SetState(BlockState state)
    {
        if (state == State)
            return this;
        poses.Stop();
        State = state;
        Enter(state);
        return this;
    }

    void Enter(BlockState state)
    {
        SetPressable(state is BlockState.Idle or BlockState.Press);
        SetDraggable(state is BlockState.Idle or BlockState.Press or BlockState.Dragging);
        switch (state)
        {
            case BlockState.None:
                SetActive(false);
                TryHideRotate();
                SetRotatePulse(false);
                poses.Hide();
                break;
            case BlockState.Born:
                SetActive(true);
                poses.Appear().Then(ComeToRest);
                break;
            case BlockState.Idle:
                TryShowRotate();
                poses.Rest();
                break;
            case BlockState.Press:
                TakeInHand();
                poses.Lift(new(ByTouch ? 0 : GetFingerLocalPos().X, GetOffset()));
                return;
            case BlockState.Dragging:
                TakeInHand();
                poses.Hold();
                return;
            case BlockState.Rotate:
                poses.Turn().Then(EndTurn);
                break;
            case BlockState.MoveBack:
                poses.Return().Then(ComeToRest);
                break;
        }
        ClearPointEventData();
    }

    void ComeToRest() => SetState(BlockState.Idle);

    void TakeInHand()
    {
        TryHideRotate();
        drag.SetOffset(0, Lift);
        MoveToFront();
    }

    void EndTurn()
    {
        try
        {
            RotateCallBack?.Invoke();
        }
        finally
        {
            ComeToRest();
        }
    }

    public void Rotate()
    {
        if (!canRotate || State != BlockState.Idle)
            return;
        zone.PlaySlotImgAni();
        gamePlay?.UpdateSlot(Index, SlotHandler.UpdateMethod.Rotate);
    }

    void OnLongPress(Pointer by)
    {
        if (State != BlockState.Idle)
            return;
        SetPointerEventData(by);
        SetState(BlockState.Press);
        gamePlay?.StartFill(Index);
    }

    void OnPressCancel(Pointer by)
    {
        if (State == BlockState.Press)
            GiveUp(BlockState.MoveBack);
    }

    void OnDragStart(Pointer by)
    {
        SetPointerEventData(by);
        press.Forget();
        SetState(BlockState.Dragging);
        drag.Follow(by);
    }

    void OnDragging(Pointer by)
    {
        // The drag may have begun while the piece was still appearing.
        if (State != BlockState.Dragging)
            OnDragStart(by);
        gamePlay?.TryFill(Index, AnchorPoint, HolderPoint);
    }

    void OnDragEnd(Pointer by)
    {
        if (State != BlockState.Dragging)
            return;
        drag.Follow(by);
        gamePlay?.Fill(Index, AnchorPoint, HolderPoint);
    }

    /// <summary>Puts a busy piece back into its slot at once.</summary>
    public void Interrupt()
    {
        press.Forget();
        if (State is BlockState.None or BlockState.Idle)
            return;
        // A turn ends by showing whether the piece fits now.
        poses.Finish();
        GiveUp(BlockState.Idle);
    }

    void GiveUp(BlockState next)
    {
        SetState(next);
        gamePlay?.ExitFill(Index);
    }
}
