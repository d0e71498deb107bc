namespace Game.Debugging.Widgets;

/// <summary>The dark area of a page, with a scroll bar. It fills its parent, and its content is as wide as it is.</summary>
public class ConsoleScrollView : ScrollView
{
    public ConsoleScrollView(Node content)
        : base(content)
    {
        Anchor = Anchor.Fill;
        content.Anchor = new(new(0, 1), new(1, 1));
        Bar = Add(new ScrollBar(this) { ThumbColor = ConsoleTheme.Faint });
    }

    public ScrollBar Bar { get; }

    /// <summary>Leaves room for a toolbar above and one below.</summary>
    public void FitBetweenToolbars() => Size = new(0, -2 * Toolbar.Height);

    protected override void Draw(Painter on, SKRect r) => on.Box(r, 0, ConsoleTheme.Page);
}
