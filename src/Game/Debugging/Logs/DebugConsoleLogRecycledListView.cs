/*
 * Shows the listed messages with few row objects: rows maps an index in history.Listed to the row
 * that shows it, and rows out of view wait in the pool. OnLogEntriesUpdated sets the content
 * height from the number of entries, then UpdateItemsInTheList matches the rows to the view; each
 * late update repeats the matching to follow scrolling. One row may be selected and higher, so
 * TopOf and RowAt, which convert between index and depth, have to agree on its excess.
 */
using Game.Debugging.Widgets;

namespace Game.Debugging.Logs;

/// <summary>
/// The list of messages. Only the rows in view exist, and one that scrolls out is used again. All rows are equally high,
/// except the selected one.
/// </summary>
public sealed class DebugConsoleLogRecycledListView : ConsoleScrollView
{
    public const float ItemHeight = 48;
    /// <summary>
    /// Larger than any index, so with nothing selected each row counts as lying above the selection
    /// and gets no excess.
    /// </summary>
    const int None = int.MaxValue;

    readonly DebugConsoleLogPage page;
    readonly LogHistory history;
    readonly Dictionary<int, DebugConsoleLogItem> rows = [];
    readonly Stack<DebugConsoleLogItem> pool = [];
    int selected = None;
    float width;

    public DebugConsoleLogRecycledListView(DebugConsoleLogPage page, LogHistory history)
        : base(new Node())
    {
        this.page = page;
        this.history = history;
        FitBetweenToolbars();
        Add(new DebugConsoleOnScrollListener(page));
        Bar.Add(new DebugConsoleOnScrollListener(page));
    }

    public float SelectedItemHeight { get; private set; } = ItemHeight;
    public DebugConsoleLogEntry? SelectedEntry => selected == None ? null : history.Listed[selected];

    /// <summary>How far the selected row pushes those below it down.</summary>
    float Excess => SelectedItemHeight - ItemHeight;

    public void OnLogItemClicked(DebugConsoleLogItem row)
    {
        var wasSelected = row.EntryIndex == selected;
        DeselectSelectedLogItem();
        if (!wasSelected)
        {
            selected = row.EntryIndex;
            SelectedItemHeight = row.CalculateExpandedHeight();
            // While following is on, the page jumps to the end in each late update, which could
            // carry the clicked row out of view.
            page.SetSnapToBottom(false);
        }
        OnLogEntriesUpdated(updateAllVisibleItemContents: true);
        JumpTo(wasSelected ? Offset : OffsetToReveal(selected));
    }

    public void DeselectSelectedLogItem()
    {
        selected = None;
        SelectedItemHeight = ItemHeight;
    }

    public void OnLogEntriesUpdated(bool updateAllVisibleItemContents)
    {
        Content.Size = new(0, Math.Max(1, ItemHeight * history.Listed.Count + Excess));
        UpdateItemsInTheList(updateAllVisibleItemContents);
    }

    /// <summary>Pools the rows that left the view and fills those that entered it.</summary>
    public void UpdateItemsInTheList(bool updateAllVisibleItemContents)
    {
        // The range reaches one unit beyond the view on both sides. An empty list gives bottom =
        // -1, so the rows are all pooled and none is filled.
        var top = Math.Max(0, RowAt(Offset - 1));
        var bottom = Math.Min(history.Listed.Count - 1, RowAt(Offset + Rect.Size.Y + 1));
        foreach (var (index, row) in rows)
            if (index < top || index > bottom)
            {
                // A .NET dictionary allows removal while it is enumerated, but not adding, so
                // filling waits for the next loop.
                rows.Remove(index);
                row.Active = false;
                pool.Push(row);
            }
        for (var index = top; index <= bottom; index++)
            if (!rows.TryGetValue(index, out var row))
                Fill(rows[index] = TakeRow(), index);
            else if (updateAllVisibleItemContents)
                Fill(row, index);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        // The width is recorded only while the selected row exists, so one that was out of view is
        // measured again when it returns.
        if (width != Rect.Size.X && rows.TryGetValue(selected, out var expanded))
        {
            width = Rect.Size.X;
            SelectedItemHeight = expanded.CalculateExpandedHeight();
            OnLogEntriesUpdated(updateAllVisibleItemContents: true);
        }
        UpdateItemsInTheList(updateAllVisibleItemContents: false);
    }

    float TopOf(int index) => index * ItemHeight + (index > selected ? Excess : 0);

    int RowAt(float depth)
    {
        var index = (int)(depth / ItemHeight);
        // With row 2 selected at height 148, the excess is 100 and the row spans 96 to 244. Depth
        // 150 first gives 3, then 50 / 48 = 1, which Max lifts to 2; depth 250 gives 150 / 48 = 3.
        return index <= selected ? index : Math.Max(selected, (int)((depth - Excess) / ItemHeight));
    }

    /// <summary>
    /// Scrolls no further than needed. For a row at 480 of height 148 in a view of 400, offset 200
    /// becomes 228, 300 stays and 500 becomes 480. A row higher than the view is aligned by its
    /// top.
    /// </summary>
    float OffsetToReveal(int index) =>
        Math.Min(TopOf(index), Math.Max(Offset, TopOf(index) + SelectedItemHeight - Rect.Size.Y));

    DebugConsoleLogItem TakeRow()
    {
        if (!pool.TryPop(out var row))
            return Content.Add(new DebugConsoleLogItem(this));
        row.Active = true;
        return row;
    }

    void Fill(DebugConsoleLogItem row, int index)
    {
        var isSelected = index == selected;
        row.Position = new(0, -TopOf(index));
        row.Size = new(0, isSelected ? SelectedItemHeight : ItemHeight);
        row.Color =
            isSelected ? ConsoleTheme.SelectedRow
            : index % 2 == 1 ? ConsoleTheme.Stripe
            : ConsoleTheme.Page;
        row.SetContent(history.Listed[index], index, isSelected);
        if (history.Collapsed)
            row.ShowCount();
        else
            row.HideCount();
    }
}
