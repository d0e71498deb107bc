namespace Game.Shell.Widgets.Lists;

/// <summary>A node that the owner of a list made for it, with whatever the owner wants to keep beside it.</summary>
public sealed record LoopViewItem(Node Obj, object? Param = null);

/// <summary>
/// A long run of equal items, of which only as many exist as can be seen: what leaves at one end comes in at the other with new data.
/// It follows the finger, gives like rubber past its ends and glides on when it is let go.
/// </summary>
public abstract class LoopView : Graphic, IDrag, IWheel
{
    readonly bool horizontal;
    readonly List<LoopViewItem> itemList = [];
    readonly ScrollInertia inertia = new();
    Action<LoopViewItem>? onDeleteItem;
    Action<int, LoopViewItem> onUpdateItem = null!;
    int firstIndex;
    float dragStartOffset;
    Vector2 dragStartPointer;
    bool isInit;
    bool dragging;

    private protected LoopView(bool across)
    {
        this.horizontal = across;
        Content = new() { Anchor = across ? Anchor.Left : Anchor.Top, Pivot = across ? new(0, .5f) : new(.5f, 1) };
        Add(new Mask());
        Add(Content);
    }

    public Node Content { get; }
    public Vector2 ItemSize { get; init; }
    public float ItemSpace { get; init; }

    /// <summary>What is left free before the first item.</summary>
    public float ItemOffset { get; init; }

    /// <summary>Seconds that it takes to come back from past its end.</summary>
    public float Elasticity
    {
        get => inertia.Elasticity;
        init => inertia.Elasticity = value;
    }

    public int TotalCount { get; private set; }
    public int ViewItemCount => itemList.Count;

    float Step => Along(ItemSize) + ItemSpace;
    float ViewLength => Along(Rect.Size);

    /// <summary>Units from the beginning.</summary>
    float ScrollOffset
    {
        get => horizontal ? -Content.Position.X : Content.Position.Y;
        set => Content.Position = horizontal ? new(-value, Content.Position.Y) : new(Content.Position.X, value);
    }

    /// <param name="createItem">Called once for each item that is held, with its place among them.</param>
    /// <param name="deleteItem">Called when the list lets go of an item; without it the nodes stay where they are, to be handed out again.</param>
    /// <param name="updateItem">Called when an item begins to show other data, and for all of them after a jump.</param>
    /// <param name="viewCount">How many items to hold; -1 takes as many as can be seen and so many more.</param>
    public void Initialize(
        int totalCount,
        int index,
        Func<int, LoopViewItem> createItem,
        Action<LoopViewItem>? deleteItem,
        Action<int, LoopViewItem> updateItem,
        int viewCount = -1,
        int viewCountOffset = 0
    )
    {
        (Parent as LayoutGroup)?.Arrange();
        ClearItemList();
        onDeleteItem = deleteItem;
        onUpdateItem = updateItem;
        TotalCount = totalCount;
        var length = ItemOffset + Step * totalCount;
        Content.Size = horizontal ? new(length, 0) : new(0, length);
        dragging = false;
        inertia.Stop();
        isInit = true;
        var count = Math.Min(totalCount, viewCount == -1 ? VisibleCount() + viewCountOffset : viewCount);
        for (var i = 0; i < count; i++)
        {
            var item = createItem(i);
            item.Obj.Anchor = Content.Anchor;
            Content.Add(item.Obj);
            itemList.Add(item);
        }
        Jump(Math.Clamp(index, 0, totalCount - count));
    }

    /// <summary>One more than fit, so that the next is there before it is seen.</summary>
    int VisibleCount()
    {
        var fit = ViewLength / Step;
        var whole = (int)MathF.Ceiling(fit);
        return fit + .7f > whole ? whole + 1 : whole;
    }

    public void DeInitialize()
    {
        if (!isInit)
            return;
        isInit = false;
        ClearItemList();
    }

    /// <summary>Shows this item first. One too near to the end is shown so for a moment, then the list comes back to its end.</summary>
    public void SetCurrentIndex(int index)
    {
        StopMotion();
        Jump(index);
    }

    public void StopMotion() => inertia.Stop();

    public void SetVelocity(Vector2 velocity, float speed)
    {
        inertia.Velocity = Forward(velocity);
        inertia.FollowSeconds = speed;
    }

    /// <summary>Seconds in which the speed of a drag follows the finger.</summary>
    public void SetSpeed(float speed) => inertia.FollowSeconds = speed;

    public void ResetSpeed() => inertia.FollowSeconds = 10;

    void Jump(int index)
    {
        ScrollOffset = index * Step;
        firstIndex = FirstVisibleIndex();
        for (var i = 0; i < itemList.Count; i++)
            Show(itemList[i], firstIndex + i);
    }

    void ClearItemList()
    {
        foreach (var item in itemList)
            onDeleteItem?.Invoke(item);
        itemList.Clear();
    }

    void Show(LoopViewItem item, int index)
    {
        var middle = ItemOffset + Step * index + Along(ItemSize) / 2;
        item.Obj.Position = horizontal ? new(middle, 0) : new(0, -middle);
        onUpdateItem(index, item);
    }

    void MoveTo(float scrolled)
    {
        if (MathF.Abs(scrolled - ScrollOffset) < 1e-5f)
            return;
        ScrollOffset = scrolled;
        var target = FirstVisibleIndex();
        for (; firstIndex < target; firstIndex++)
            Recycle(0, itemList.Count - 1, firstIndex + itemList.Count);
        for (; firstIndex > target; firstIndex--)
            Recycle(itemList.Count - 1, 0, firstIndex - 1);
    }

    void Recycle(int from, int to, int index)
    {
        var item = itemList[from];
        itemList.RemoveAt(from);
        itemList.Insert(to, item);
        Show(item, index);
    }

    int FirstVisibleIndex() =>
        Math.Clamp((int)MathF.Floor((ScrollOffset - ItemOffset + ItemSpace) / Step), 0, TotalCount - itemList.Count);

    float ClampOffset(float scrolled) => Math.Clamp(scrolled, 0, Math.Max(0, Along(Content.Size) - ViewLength));

    public void OnBeginDrag(Pointer pointer)
    {
        if (!isInit)
            return;
        (dragStartPointer, dragStartOffset, dragging) = (ToLocal(pointer.Position), ScrollOffset, true);
    }

    public void OnDrag(Pointer pointer)
    {
        if (!dragging)
            return;
        var wanted = dragStartOffset + Forward(ToLocal(pointer.Position) - dragStartPointer);
        var inside = ClampOffset(wanted);
        MoveTo(inside + ScrollInertia.RubberBand(wanted - inside, ViewLength));
    }

    public void OnEndDrag(Pointer pointer) => dragging = false;

    public void OnWheel(Vector2 by)
    {
        if (!isInit)
            return;
        StopMotion();
        MoveTo(ClampOffset(ScrollOffset - (horizontal && by.Y == 0 ? -by.X : by.Y)));
    }

    protected override void OnLateUpdate()
    {
        var seconds = App.Clock.RealDelta;
        if (!isInit || seconds <= 0)
            return;
        if (dragging)
            inertia.Drag(ScrollOffset, seconds);
        else
            MoveTo(inertia.Next(ScrollOffset, ClampOffset(ScrollOffset), seconds));
        inertia.LastPosition = ScrollOffset;
    }

    protected override void OnDisable() => dragging = false;

    protected override void OnDestroy() => ClearItemList();

    protected override void Draw(Painter on, SKRect r) { }

    float Along(Vector2 v) => horizontal ? v.X : v.Y;

    float Forward(Vector2 v) => horizontal ? -v.X : v.Y;
}

/// <summary>Runs from left to right.</summary>
public sealed class HorizontalLoopView() : LoopView(across: true);

/// <summary>Runs from top to bottom.</summary>
public sealed class VerticalLoopView() : LoopView(across: false);
