using Game.Ads;
using Game.Board.Pieces;

namespace Game.Modes.Tray;

/// <summary>The visible piece: small in its slot, full size while it is dragged: above a finger, under a mouse.</summary>
public sealed class Draggable : Node
{
    public const float CellSize = 96;

    /// <summary>In seconds, like the other durations.</summary>
    public const float RotateDuration = .18f;
    const float RestScale = .4f;
    const float AppearDuration = .3f;
    const float PickUpDuration = .12f;
    const float ReturnDuration = .2f;

    /// <summary>
    /// The distance from a finger to the piece's lower edge, small enough that a tap in a slot does not reach the
    /// board.
    /// </summary>
    public const float PointerGap = 20;

    sealed class Listeners
    {
        public Action<Draggable>? ClickDown;
        public Action<Draggable>? ClickUp;
    }

    static readonly PerRun<Listeners> listeners = new(static () => new());

    /// <summary>Raised when any piece is picked up.</summary>
    public static event Action<Draggable>? OnDraggableClickDown
    {
        add => listeners.Value.ClickDown += value;
        remove => listeners.Value.ClickDown -= value;
    }

    /// <summary>Raised when any dragged piece is let go.</summary>
    public static event Action<Draggable>? OnDraggableClickUp
    {
        add => listeners.Value.ClickUp += value;
        remove => listeners.Value.ClickUp -= value;
    }

    // Appearing, lifting and rotating each animate a node of their own, so that they can overlap.
    readonly Node appearNode = new();
    readonly Node liftNode = new() { Scale = new(RestScale) };
    readonly Node rotateNode = new();
    readonly GroupShadow shadow;
    Vector2 dragStart;

    public Draggable(BlockShapeConfig row)
    {
        Name = row.id.ToString(System.Globalization.CultureInfo.InvariantCulture);
        BlockShape = new(row, this);
        BlockViews = Array.ConvertAll(
            BlockShape.offsetList,
            offset => new BlockView { Position = BlockShape.LocalPositionOf(offset) }
        );
        shadow = new(Array.ConvertAll(BlockViews, ShadowRectOf), 25, 32) { Color = Theme.Shadow, Alpha = 0 };
        Add(appearNode).Add(liftNode).Add(rotateNode).Add(shadow);
        foreach (var cell in BlockViews)
            rotateNode.Add(cell);
        ClearHint(canPut: true);
    }

    public BlockShape BlockShape { get; }
    public BlockView[] BlockViews { get; }

    /// <summary>Runs once, the next time that this piece is picked up.</summary>
    public Action? onDragClickDown { get; set; }

    /// <summary>Runs once, the next time that this piece is let go.</summary>
    public Action? OnDragClickUp { get; set; }
    bool ByTouch => App.Pointer.Kind == PointerKind.Touch;
    float HalfHeight => BlockShape.Height * CellSize / 2;
    Vector2 Lift => ByTouch ? new(0, HalfHeight + PointerGap) : default;

    /// <summary>The centre of the anchor cell in world coordinates.</summary>
    public Vector2 AnchorPosition => DraggedPositionOf(Vector2.Zero);

    /// <summary>The world position that a cell has once the pick-up animation is over.</summary>
    public Vector2 DraggedPositionOf(Vector2 offset) => ToWorld(Lift + BlockShape.LocalPositionOf(offset));

    static SKRect ShadowRectOf(BlockView cell) =>
        SKRect.Create(cell.Position.X - CellSize / 2, -cell.Position.Y - CellSize / 2, CellSize, CellSize);

    public void ClearHint(bool canPut) => ProcessBlockState(canPut);

    public void ProcessBlockState(bool canPut)
    {
        foreach (var cell in BlockViews)
            cell.SetPutState(canPut ? BlockView.EBlockState.CanPut : BlockView.EBlockState.CanNotPut);
    }

    /// <summary>Marks the cells that would lie on a full row or column.</summary>
    public void SetClearHint(IntVector2 pos, bool[] xs, bool[] ys)
    {
        for (var i = 0; i < BlockViews.Length; i++)
        {
            var (row, column) = pos + ColumnFirst.ToCell(new IntVector2(BlockShape.offsetList[i]));
            if (row >= xs.Length || column >= ys.Length)
                continue;
            var clears = xs[row] || ys[column];
            BlockViews[i].SetPutState(clears ? BlockView.EBlockState.Hint : BlockView.EBlockState.Normal);
        }
    }

    public void PlayBornAnim(float delay)
    {
        appearNode.Scale = default;
        appearNode.ScaleTo(1, AppearDuration, Ease.OutBack).After(delay);
    }

    public void SkipBornAnim()
    {
        App.Tweens.Kill(appearNode);
        appearNode.Scale = Vector2.One;
    }

    public void EnterRotate() => rotateNode.RotateTo(-90, RotateDuration, Ease.OutQuad, from: 0);

    public void ExitRotate()
    {
        App.Tweens.Kill(rotateNode);
        rotateNode.Rotation = 0;
    }

    public void EnterDrag(Vector2 point)
    {
        SkipBornAnim();
        // The offset keeps the piece where it lay, so that it glides to the pointer.
        liftNode.Position += Position - point;
        UpdatePosition(point);
        PlayDragTween();
    }

    /// <summary>Moves the piece to the point from which its lead over the pointer is measured.</summary>
    public void UpdatePosition(Vector2 point)
    {
        Position = point;
        dragStart = point;
    }

    public void ResetPosition()
    {
        App.Tweens.Kill(this);
        Position = default;
    }

    public void PlayDragTween()
    {
        App.Tweens.Kill(this);
        liftNode.ScaleTo(1, PickUpDuration);
        liftNode.MoveTo(Lift, PickUpDuration);
        shadow.Position = new(0, -36);
        shadow.FadeTo(.53f, PickUpDuration);
        App.RunGuarded(
            () =>
            {
                listeners.Value.ClickDown?.Invoke(this);
                onDragClickDown?.Invoke();
                onDragClickDown = null;
            },
            "Picking up a piece"
        );
    }

    /// <summary>Moves the piece a little further than a finger, so that the far rows are easy to reach.</summary>
    public void TickDrag(Vector2 point, Vector4 offsetLimit, float offsetMutiper)
    {
        var previousY = Position.Y;
        Position = point + Lead(point - dragStart, offsetLimit, offsetMutiper);
        // Keep the piece above the banner ad.
        var ads = GameAdManager.Instance;
        if (ads.AdAllowed() && GetBottomY() < ScreenHelper.ConvertScreenToGame(ads.GetBannerInteractiveHeight()))
            Position = new(Position.X, previousY);
    }

    /// <summary>Where a drag from the slot's centre must end to bring the anchor cell to a point of the slot.</summary>
    public Vector2 DragEndFor(Vector2 anchor, Vector4 offsetLimit, float offsetMutiper)
    {
        var position = anchor - Lift - BlockShape.LocalPositionOf(Vector2.Zero);
        return position - Lead(position / (1 + offsetMutiper), offsetLimit, offsetMutiper);
    }

    Vector2 Lead(Vector2 moved, Vector4 limit, float share) =>
        ByTouch ? Vector2.Clamp(moved, new(limit.X, limit.Z), new(limit.Y, limit.W)) * share : default;

    /// <summary>The height of the piece's lower edge above the bottom of the screen.</summary>
    public float GetBottomY() => ToWorld(Lift - new Vector2(0, HalfHeight)).Y + App.Root.Size.Y / 2;

    internal void ExitDrag()
    {
        listeners.Value.ClickUp?.Invoke(this);
        OnDragClickUp?.Invoke();
        OnDragClickUp = null;
    }

    public void BackToZone()
    {
        this.MoveTo(Vector2.Zero, ReturnDuration);
        PlayBackwardTween();
    }

    /// <summary>Shrinks the piece to its size in the tray.</summary>
    public void PlayBackwardTween()
    {
        liftNode.ScaleTo(RestScale, ReturnDuration);
        liftNode.MoveTo(Vector2.Zero, ReturnDuration);
        shadow.FadeTo(0, ReturnDuration);
    }

    public void MoveToHolder(Node holder)
    {
        Reparent(holder);
        BackToZone();
        RemoveBlockGap();
        AudioPlayer.PlayAudio(GameAudioType.AudioHolder);
    }

    /// <summary>Ends the drag. With <paramref name="force"/> the piece jumps back instead of flying.</summary>
    public void ClearDragEnd(bool force)
    {
        if (force)
        {
            ResetPosition();
            RewindLift();
        }
        RemoveBlockGap();
    }

    /// <summary>Undoes lifting and rotating at once; in the middle of a drag only with <paramref name="force"/>.</summary>
    public void RewindTween(DragState dragState, bool force)
    {
        if (dragState >= DragState.BeginDrag && !force)
            return;
        RewindLift();
        ExitRotate();
    }

    void RewindLift()
    {
        App.Tweens.Kill(liftNode);
        App.Tweens.Kill(shadow);
        liftNode.Position = default;
        liftNode.Scale = new(RestScale);
        shadow.Alpha = 0;
    }

    public void AddBlockGap() => ShowCellGaps(true);

    public void RemoveBlockGap() => ShowCellGaps(false);

    void ShowCellGaps(bool dragged)
    {
        foreach (var cell in BlockViews)
            cell.SetDragState(dragged);
    }

    public void ResetBlockView()
    {
        foreach (var cell in BlockViews)
            cell.Reset();
    }

    /// <summary>Shows a marker on the cell that lies x to the right of the anchor and y below it.</summary>
    public void AppendBlockItem(int x, int y, BlockView.EBlockType blockType)
    {
        var i = Array.FindIndex(
            BlockShape.offsetList,
            offset => MathF.Abs(offset.X - x) < 1 && MathF.Abs(offset.Y - y) < 1
        );
        if (i >= 0)
            BlockViews[i].SetBlockType(blockType);
    }
}
