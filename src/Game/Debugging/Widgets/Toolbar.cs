/*
 * Builds a bar of fixed height across its parent's width. The constructor places the bar and its
 * row, and AddTools then fills the row, through Top or from a subclass.
 */
namespace Game.Debugging.Widgets;

/// <summary>A row of buttons along the top or the bottom edge of its parent.</summary>
public class Toolbar : Box
{
    public const float Height = ConsoleTheme.ButtonHeight + 2 * ConsoleTheme.Gap;

    readonly Row row = new(ConsoleTheme.Gap, new(ConsoleTheme.Gap))
    {
        Anchor = Anchor.FillWidth,
        Justify = Justify.Start,
        Mirrors = false,
    };

    protected Toolbar(bool atTop)
        : base(ConsoleTheme.Bar)
    {
        // Anchors and pivot share y, so at 1 the bar hangs from the top edge and at 0 it stands on
        // the bottom one.
        var y = atTop ? 1 : 0;
        Anchor = new(new(0, y), new(1, y));
        Pivot = new(.5f, y);
        // The anchors already span the parent's width, so the bar adds 0 to it.
        Size = new(0, Height);
        Add(row);
    }

    public static Toolbar Top(params ReadOnlySpan<Component> tools)
    {
        var toolbar = new Toolbar(atTop: true);
        toolbar.AddTools(tools);
        return toolbar;
    }

    protected void AddTools(params ReadOnlySpan<Component> tools) => row.With(tools);
}
