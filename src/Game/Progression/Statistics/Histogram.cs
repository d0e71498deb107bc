/*
 * Lays out bars in a row, scaled to the largest number, with a baseline and optional connecting
 * lines in a second carrier. Init or InitForResult builds everything anew and leaves the lines and
 * the scroll position to AfterLayout, at the end of the frame. Increase then animates the existing
 * bars to new numbers, paired by index. The columns and colData must keep the same length and
 * order, and GetLastColumnPos needs at least one bar.
 */
namespace Game.Progression.Statistics;

/// <summary>
/// A bar chart with the oldest bar on the left in every language. It scrolls with more than four bars.
/// </summary>
public sealed partial class Histogram : Node
{
    const float LineWidth = 4;
    const float TopPadding = 168;
    const float BottomPadding = 64;
    const int MaxColumnsWithoutScrolling = 4;

    readonly List<Column> columns = [];
    readonly Row colCarrier = new(gap: 0) { Mirrors = false };
    readonly Node lineCarrier = new();
    readonly ScrollView scrollRect;

    IReadOnlyList<ColumnData> colData = [];
    int maxHeight;
    int maxColumn;
    bool detailed;
    bool colNameLocalize;

    public Histogram()
    {
        scrollRect = Add(
            new ScrollView(new Node { lineCarrier, colCarrier }, horizontal: true) { Anchor = Anchor.Fill }
        );
        // Both carriers get the same placement, so the columns' positions can be used for the
        // lines unchanged.
        foreach (var carrier in (ReadOnlySpan<Node>)[lineCarrier, colCarrier])
        {
            carrier.Anchor = Anchor.Top;
            carrier.Pivot = new(.5f, 1);
            carrier.Position = new(0, -TopPadding);
        }
    }

    /// <summary>
    /// With 10 bars and a maxColumn of 4 the first 6 are hidden; with 3 bars the result is 0.
    /// </summary>
    int FirstVisible => Math.Max(0, columns.Count - maxColumn);

    /// <param name="detailed">Shows the numbers and the lines that connect the bars.</param>
    /// <param name="maxColumn">How many of the latest bars are shown.</param>
    public void Init(bool detailed, IReadOnlyList<ColumnData> data, int maxColumn, bool colNameLocalize, int maxHeight)
    {
        // Set before building, as GenerateColumns reads it. InitForResult by itself keeps the last
        // choice.
        this.colNameLocalize = colNameLocalize;
        InitForResult(detailed, data, data, maxColumn, maxHeight);
    }

    /// <summary>Shows the old data in the scale of the new, ready to <see cref="Increase"/>.</summary>
    public void InitForResult(
        bool detailed,
        IReadOnlyList<ColumnData> data,
        IReadOnlyList<ColumnData> newData,
        int maxColumn,
        int maxHeight
    )
    {
        Clear();
        this.detailed = detailed;
        colData = data;
        this.maxColumn = maxColumn;
        this.maxHeight = maxHeight;
        // Old bars are drawn against the new maximum, so a following Increase with the same
        // newData does not have to rescale them.
        GenerateColumns(CalculateMaxValue(newData));
        Run(AfterLayout());
    }

    /// <summary>
    /// The floor of 1 prevents a division by zero when there is no data or all numbers are 0.
    /// </summary>
    static int CalculateMaxValue(IReadOnlyList<ColumnData> data) =>
        Math.Max(1, data.Select(static d => d.Number).DefaultIfEmpty().Max());

    void GenerateColumns(int maxValue)
    {
        foreach (var (number, name) in colData)
        {
            var column = colCarrier.Add(new Column(maxHeight));
            column.Init((float)number / maxValue, number, colNameLocalize ? App.Terms[name] : name);
            column.SetDetail(detailed, showColName: true);
            columns.Add(column);
        }
        if (columns.Count > 0)
            columns[^1].SetCurrent(true);
        // Hidden bars stay in the list, since Increase compares its length with the data's; they
        // are left out of the width.
        for (var i = 0; i < FirstVisible; i++)
            columns[i].Active = false;
        colCarrier.Size = lineCarrier.Size = new((columns.Count - FirstVisible) * Column.Width, maxHeight);
        scrollRect.Content.Size = new(colCarrier.Size.X, Height);
    }

    IEnumerator<Wait> AfterLayout()
    {
        // The lines read the columns' positions, which the row sets during layout.
        yield return Wait.EndOfFrame;
        GenerateLines();
        scrollRect.Enabled = maxColumn > MaxColumnsWithoutScrolling;
        // Scrolls to the latest bars, or centres the content: 896 wide in a view of 1,000 gives an
        // offset of -52.
        if (scrollRect.Enabled)
            scrollRect.JumpTo(scrollRect.MaxOffset);
        else
            scrollRect.Offset = (scrollRect.Content.Size.X - scrollRect.Rect.Size.X) / 2;
    }

    void GenerateLines()
    {
        ClearLines();
        GenerateSingleLine(new(0, -maxHeight), new(lineCarrier.Size.X, -maxHeight)); // the baseline
        if (!detailed)
            return;
        // From corner to corner, because a line from the middle of a bar would run through its number.
        var toCorner = new Vector2(Column.BarWidth / 2 - 16, 0);
        for (var i = FirstVisible; i < columns.Count - 1; i++)
            GenerateSingleLine(columns[i].GetColumnHeight() + toCorner, columns[i + 1].GetColumnHeight() - toCorner);
    }

    void GenerateSingleLine(Vector2 start, Vector2 end)
    {
        // GetColumnHeight subtracts 4, which would put the line of an empty bar below the
        // baseline.
        start.Y = Math.Max(start.Y, -maxHeight);
        end.Y = Math.Max(end.Y, -maxHeight);
        // The line is a flat box turned about its left end: a way of (112, 112) gives a length of
        // about 158 and 45 degrees.
        var way = end - start;
        lineCarrier.Add(
            new Box(Theme.PorcelainEdge)
            {
                Anchor = Anchor.TopLeft,
                Pivot = new(0, .5f),
                Position = start,
                Size = new(way.Length(), LineWidth),
                Rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)),
                BlocksPointer = false,
            }
        );
    }

    public void Increase(IReadOnlyList<ColumnData> newData)
    {
        if (newData.Count != columns.Count)
        {
            App.Log.Error("[Histogram]:传入增量与当前图表不匹配");
            return;
        }
        var maxValue = CalculateMaxValue(newData);
        for (var i = 0; i < columns.Count; i++)
        {
            var old = colData[i].Number;
            var now = newData[i].Number;
            columns[i].ToValue((float)old / maxValue, (float)(now - old) / maxValue, now);
        }
        // The next Increase starts from these numbers.
        colData = newData;
    }

    /// <summary>Returns the world position at which the latest bar grows.</summary>
    public Vector2 GetLastColumnPos() => columns[^1].GetWorldPos();

    public void Clear()
    {
        ClearColumns();
        ClearLines();
    }

    public void ClearColumns()
    {
        columns.Clear();
        colCarrier.DestroyChildren();
    }

    public void ClearLines() => lineCarrier.DestroyChildren();

    /// <summary>
    /// A maxHeight of 300 gives 168 + 300 + 64 = 532.
    /// </summary>
    float Height => TopPadding + maxHeight + BottomPadding;

    protected override Vector2 Measure(float width) => new(width > 0 ? width : Size.X, Height);
}
