/*
 * Displays one log entry and can be given another at any time. SetContent binds the entry and
 * chooses between the short and the full text; ShowCount and HideCount then control the badge with
 * the number of repeats. SetContent has to come first, since the count, the height and ToString
 * all read Entry. A click is handed to the list together with this row.
 */
using Game.Debugging.Widgets;

namespace Game.Debugging.Logs;

/// <summary>A row of the log: one line, or the whole message with its stack trace while it is selected.</summary>
public sealed class DebugConsoleLogItem : Box, IClick
{
    const float LineHeight = DebugConsoleLogRecycledListView.ItemHeight;
    const float TextLeft = 56;
    const float Padding = 8;
    const float CountWidth = 96;

    readonly DebugConsoleLogRecycledListView list;
    /// <summary>
    /// Placed from the top edge, like the badge, so that both stay beside the first line when the
    /// row grows.
    /// </summary>
    readonly Image icon = new(null)
    {
        Anchor = Anchor.TopLeft,
        Position = new(TextLeft / 2, -LineHeight / 2),
        Size = new(30),
    };
    readonly ConsoleText shortText = MessageText(wrap: false);
    readonly ConsoleText fullText = MessageText(wrap: true);
    readonly Box countBadge = new(ConsoleTheme.Normal, ConsoleTheme.Radius)
    {
        Anchor = Anchor.TopRight,
        Position = new(-ScrollBar.Width - CountWidth / 2, -LineHeight / 2),
        Size = new(CountWidth, LineHeight - Padding),
    };
    readonly ConsoleText count = new() { Align = TextAlign.Center };

    public DebugConsoleLogItem(DebugConsoleLogRecycledListView list)
        : base(ConsoleTheme.Page)
    {
        this.list = list;
        // Spans the parent's width and hangs from its top, so a taller row extends downwards.
        Anchor = new(new(0, 1), new(1, 1));
        Pivot = new(.5f, 1);
        this.With(icon, shortText, fullText, countBadge.With(count));
    }

    /// <summary>
    /// Null until the first SetContent, although its type does not say so.
    /// </summary>
    public DebugConsoleLogEntry Entry { get; private set; } = null!;

    /// <summary>The row's position in the list.</summary>
    public int EntryIndex { get; private set; }

    public void SetContent(DebugConsoleLogEntry entry, int entryIndex, bool isExpanded)
    {
        Entry = entry;
        EntryIndex = entryIndex;
        icon.Sprite = ConsoleTheme.IconOf(entry.Level);
        shortText.Active = !isExpanded;
        fullText.Active = isExpanded;
        // Only the text that is shown gets updated. In the short one each line break becomes a
        // space, as it has room for a single line.
        if (isExpanded)
            fullText.Value = ToString().TrimEnd();
        else
            shortText.Value = entry.GetLogString().ReplaceLineEndings(" ");
    }

    /// <summary>
    /// Reads the count at the moment of the call; later repeats appear only after another call.
    /// </summary>
    public void ShowCount() => SetCount(Entry.count.ToString());

    public void HideCount() => SetCount("");

    /// <summary>The height that the row needs while it is selected.</summary>
    public float CalculateExpandedHeight()
    {
        // Set even while fullText is hidden, because the height is measured from its current text.
        fullText.Value = ToString().TrimEnd();
        // A text 200.4 high needs 201 + 2 * 8 = 217; a short one still gets a full LineHeight.
        return Math.Max(LineHeight, MathF.Ceiling(fullText.PreferredHeight) + 2 * Padding);
    }

    public void OnClick(Pointer pointer) => list.OnLogItemClicked(this);

    public override string ToString() => Entry.ToString();

    void SetCount(string text)
    {
        count.Value = text;
        countBadge.Active = text != "";
        // The full text ends before the badge and takes over its space when there is none, which
        // changes where the lines wrap.
        fullText.OffsetMax = new(-ScrollBar.Width - (countBadge.Active ? CountWidth : 0), -Padding);
    }

    static ConsoleText MessageText(bool wrap) =>
        new()
        {
            Anchor = Anchor.Fill,
            OffsetMin = new(TextLeft, Padding),
            OffsetMax = new(-ScrollBar.Width, -Padding),
            VerticalAlign = VerticalAlign.Top,
            Wrap = wrap,
            Rich = false,
        };
}
