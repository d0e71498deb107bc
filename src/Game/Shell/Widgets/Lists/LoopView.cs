namespace Game.Shell.Widgets.Lists;

/// <summary>An item of a <see cref="LoopView"/>: its node, and any data that the list's owner keeps with it.</summary>
public sealed record LoopViewItem(Node Obj, object? Param = null);

/// <summary>
/// A scrolling list of equally sized items that creates only the visible ones and recycles them. It has inertia and
/// stretches past its ends.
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

    private protected LoopView(bool horizontal)
    {
        this.horizontal = horizontal;
        Content = new()
        {
            Anchor = horizontal ? Anchor.Left : Anchor.Top,
            Pivot = horizontal ? new(0, .5f) : new(.5f, 1),
        };
        Add(new Mask());
        Add(Content);
    }

    public Node Content { get; }
    public Vector2 ItemSize { get; init; }
    public float ItemSpace { get; init; }

    /// <summary>The padding before the first item.</summary>
    public float ItemOffset { get; init; }

    /// <summary>Seconds that the list takes to spring back from past its end.</summary>
    public float Elasticity
    {
        get => inertia.Elasticity;
        init => inertia.Elasticity = value;
    }

    public int TotalCount { get; private set; }
    public int ViewItemCount => itemList.Count;

    float Step => Along(ItemSize) + ItemSpace;
    float ViewLength => Along(Rect.Size);

    /// <summary>The distance scrolled from the start, in canvas units.</summary>
    float ScrollOffset
    {
        get => horizontal ? -Content.Position.X : Content.Position.Y;
        set => Content.Position = horizontal ? new(-value, Content.Position.Y) : new(Content.Position.X, value);
    }

    /// <param name="createItem">Called once for each item node, with its index among them.</param>
    /// <param name="deleteItem">Called when an item is dropped; without it the nodes stay for reuse.</param>
    /// <param name="updateItem">Called when an item gets a new data index, and for all items after a jump.</param>
    /// <param name="viewCount">How many items to create; -1 means the visible ones plus the offset.</param>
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

    /// <summary>Counts a spare item, so that the next one exists before it scrolls into view.</summary>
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

    /// <summary>Jumps to put this item first. If it is too near the end, the list then springs back.</summary>
    public void SetCurrentIndex(int index)
    {
        StopMotion();
        Jump(index);
    }

    /// <summary>Like <see cref="SetCurrentIndex"/>, but never goes past an end.</summary>
    public void RestAt(int index)
    {
        SetCurrentIndex(index);
        MoveTo(ClampOffset(ScrollOffset));
    }

    public void StopMotion() => inertia.Stop();

    public void SetVelocity(Vector2 velocity, float speed)
    {
        inertia.Velocity = Forward(velocity);
        inertia.FollowSeconds = speed;
    }

    /// <summary>Sets the seconds over which a drag's velocity is smoothed.</summary>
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
        dragStartPointer = ToLocal(pointer.Position);
        dragStartOffset = ScrollOffset;
        dragging = true;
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
public sealed class HorizontalLoopView() : LoopView(horizontal: true);

/// <summary>Runs from top to bottom.</summary>
public sealed class VerticalLoopView() : LoopView(horizontal: false);
