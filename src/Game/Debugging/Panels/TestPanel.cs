using Game.Debugging.Widgets;

namespace Game.Debugging.Panels;

/// <summary>A developer's panel for trying one service by hand: a column of rows over the whole window.</summary>
public abstract class TestPanel : Box
{
    readonly Column rows = new(ConsoleTheme.Margin, new(ConsoleTheme.Margin));

    protected TestPanel(string title)
        : base(ConsoleTheme.Bar)
    {
        Anchor = Anchor.Fill;
        rows.Add(ConsoleText.Heading(title));
        Add(new ConsoleScrollView(rows));
    }

    protected void AddRows(params ReadOnlySpan<Component> more) => rows.With(more);

    /// <summary>A row whose buttons share its width.</summary>
    internal static Row Buttons(params ReadOnlySpan<(string Caption, Action Click)> buttons)
    {
        var row = NewRow();
        foreach (var (caption, click) in buttons)
            row.Add(new ConsoleButton(caption, click) { Grows = true });
        return row;
    }

    internal static Row NewRow() => new(ConsoleTheme.Gap) { Justify = Justify.Start, Mirrors = false };
}
