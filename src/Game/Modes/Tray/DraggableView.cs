using Game.Analytics.Counters;
using Game.Props.Rotate;
using Game.Records;

namespace Game.Modes.Tray;

/// <summary>
/// Handles the pointer for one piece, over the whole area of its slot. A press starts a drag at once, except in rotate
/// mode, where a short tap rotates and only holding or moving drags.
/// </summary>
public sealed class DraggableView : Graphic, IPress
{
    const float HoldSeconds = .2f;

    DragState state;
    double holdEndTime;
    double rotateEndTime;
    bool active;
    bool onlyRotate;
    bool onlyDrag;
    Vector4 offsetLimit;
    float offsetMutiper;
    Vector2 lastPointerPosition;

    event Action? EnterDrag;
    event Action<Vector2>? TryFill;
    event Action<Vector2>? Fill;
    event Action? StartRotate;
    event Action? EndRotate;

    public DraggableView(BlockShapeConfig row)
    {
        Anchor = Anchor.Fill;
        Draggable = Add(new Draggable(row));
    }

    public Draggable Draggable { get; private set; }
    public BlockShape BlockShape => Draggable.BlockShape;
    public int BlockType => BlockShape.blockType;
    public bool CanRotate { get; private set; }

    protected override void Draw(Painter on, SKRect r) { }

    public void Init(bool canRotate, bool isNeedBornAnim, Vector4 offsetLimit, float offsetMutiper, float delay)
    {
        CanRotate = canRotate;
        this.offsetLimit = offsetLimit;
        this.offsetMutiper = offsetMutiper;
        if (isNeedBornAnim)
            PlayBornAnim(delay);
        else
            Draggable.SkipBornAnim();
    }

    public void AddEnterDragAction(Action action) => EnterDrag += action;

    public void RemoveEnterDragAction(Action action) => EnterDrag -= action;

    /// <summary>Called while the piece is dragged, with the world position of its anchor cell.</summary>
    public void AddTryFillAction(Action<Vector2> action) => TryFill += action;

    public void RemoveTryFillAction(Action<Vector2> action) => TryFill -= action;

    /// <summary>Called when the piece is dropped, with the world position of its anchor cell.</summary>
    public void AddFillAction(Action<Vector2> action) => Fill += action;

    public void RemoveFillAction(Action<Vector2> action) => Fill -= action;

    public void AddRotateAction(Action action) => StartRotate += action;

    public void RemoveRotateAction(Action action) => StartRotate -= action;

    public void AddEndRotateAction(Action action) => EndRotate += action;

    public void RemoveEndRotateAction(Action action) => EndRotate -= action;

    /// <summary>Resets the view before it returns to the pool.</summary>
    public void OnRemove()
    {
        ResetState();
        active = false;
        onlyRotate = false;
        onlyDrag = false;
        Draggable.ClearDragEnd(force: true);
        Draggable.ExitRotate();
        Draggable.ResetBlockView();
    }

    /// <summary>Forgets the press, and forbids rotating until the next <see cref="Init"/>.</summary>
    public void ResetState()
    {
        state = DragState.None;
        CanRotate = false;
    }

    /// <summary>Abandons a press or a drag: the piece is back in its slot at once.</summary>
    public void ClearState()
    {
        if (state is not (DragState.ClickDown or DragState.OnDrag))
            return;
        ClearDragEnd(force: true);
        ResetState();
    }

    /// <summary>Abandons a rotation that is playing.</summary>
    public void ResetRotate()
    {
        if (state != DragState.Rotate)
            return;
        Draggable.RewindTween(state, force: true);
        ResetState();
    }

    /// <summary>Abandons a press that has not become a drag.</summary>
    public void ClearClickUp()
    {
        if (state == DragState.ClickDown)
            ClearDragEnd(force: true);
    }

    public void OnClickUp()
    {
        if (active)
            ClearClickUp();
    }

    /// <summary>Takes over the piece of another view in the middle of its press.</summary>
    public void CopyState(DraggableView src)
    {
        CanRotate = src.CanRotate;
        Draggable = src.Draggable;
        state = src.state;
    }

    public void SetActive(bool value) => active = value;

    public bool CanDrag() => active;

    bool IPressable.Interactable => active;

    /// <summary>
    /// Where the player's finger or mouse must go, from the slot's centre, to bring the anchor cell to a world position.
    /// A guide's hand points there.
    /// </summary>
    public Vector2 PointerPositionFor(Vector2 anchorPosition) =>
        ToWorld(Draggable.DragEndFor(OffsetFromCenter(anchorPosition), offsetLimit, offsetMutiper) + Rect.Center);

    public bool IsDrag() => state != DragState.None;

    public bool CanClickMenu() => IsDrag();

    /// <summary>Lets a tutorial forbid dragging; <see cref="SetDragOnly"/> forbids rotating instead.</summary>
    public void SetRotateOnly(bool value)
    {
        onlyRotate = value;
        onlyDrag = !value && onlyDrag;
    }

    public void SetDragOnly(bool value)
    {
        onlyDrag = value;
        onlyRotate = !value && onlyRotate;
    }

    bool TapRotates => !onlyDrag && CanRotate && RotateManager.Instance.InRotateMode;

    public void OnDown(Pointer pointer)
    {
        if (!active || state != DragState.None)
            return;
        state = DragState.ClickDown;
        if (TapRotates)
            holdEndTime = App.Clock.Time + HoldSeconds;
        else
            BeginDrag();
    }

    protected override void OnUpdate()
    {
        if (!active)
            return;
        if (state == DragState.Rotate && App.Clock.Time >= rotateEndTime)
            FinishRotation();
        if (state == DragState.ClickDown && (App.Pointer.LeftPressPoint || App.Clock.Time > holdEndTime))
            BeginDrag();
        if (state == DragState.OnDrag && FollowPointer())
            TryFill?.Invoke(Draggable.AnchorPosition);
    }

    /// <summary>Returns false when the pointer has not moved.</summary>
    bool FollowPointer()
    {
        if (App.Pointer.Position == lastPointerPosition)
            return false;
        lastPointerPosition = App.Pointer.Position;
        Draggable.TickDrag(OffsetFromCenter(lastPointerPosition), offsetLimit, offsetMutiper);
        return true;
    }

    public void OnUp(Pointer pointer)
    {
        // The pointer may have moved and been released within one frame.
        if (state == DragState.ClickDown && pointer.LeftPressPoint)
            BeginDrag();
        if (state == DragState.OnDrag)
        {
            FollowPointer();
            state = DragState.None;
            Draggable.ExitDrag();
            if (active)
                Fill?.Invoke(Draggable.AnchorPosition);
        }
        else if (state == DragState.ClickDown)
        {
            state = DragState.None;
            if (TapRotates && RotateManager.Instance.IsItemEnoughToRotate)
                BeginRotation();
        }
    }

    void BeginDrag()
    {
        if (onlyRotate)
            return;
        state = DragState.OnDrag;
        lastPointerPosition = new(float.NaN);
        Draggable.EnterDrag(OffsetFromCenter(App.Pointer.Position));
        DropInfo.Instance.NewDrag();
        Draggable.AddBlockGap();
        NewbieTargetStatistics.OnDraggableUp();
        EnterDrag?.Invoke();
    }

    Vector2 OffsetFromCenter(Vector2 worldPosition) => ToLocal(worldPosition) - Rect.Center;

    void BeginRotation()
    {
        state = DragState.Rotate;
        rotateEndTime = App.Clock.Time + Draggable.RotateDuration;
        Draggable.EnterRotate();
        StartRotate?.Invoke();
    }

    void FinishRotation()
    {
        state = DragState.None;
        Draggable.ExitRotate();
        EndRotate?.Invoke();
    }

    /// <summary>Cancels the press. Returns true when the piece was being dragged and now flies back.</summary>
    public bool OnPause()
    {
        var dragged = state == DragState.OnDrag;
        if (dragged)
        {
            Draggable.RemoveBlockGap();
            Draggable.BackToZone();
        }
        if (state != DragState.Rotate)
            state = DragState.None;
        return dragged;
    }

    public void ClearDragEnd(bool force)
    {
        state = DragState.None;
        Draggable.ClearDragEnd(force);
    }

    public void SetClearHint(IntVector2 pos, bool[] xs, bool[] ys, bool canPut)
    {
        Draggable.ProcessBlockState(canPut);
        Draggable.SetClearHint(pos, xs, ys);
    }

    public void ProcessBlockState(bool canPut) => Draggable.ProcessBlockState(canPut);

    public void ClearHint(bool canPut) => Draggable.ClearHint(canPut);

    public void PlayBornAnim(float delay) => Draggable.PlayBornAnim(delay);

    public void BackToZone() => Draggable.BackToZone();

    /// <summary>Covers the holder from now on, and lets the piece fly there.</summary>
    public void MoveToHolder(Node holderZone)
    {
        Reparent(holderZone);
        Anchor = Anchor.Fill;
        Size = default;
        Position = default;
        Draggable.MoveToHolder(this);
    }
}
