using Game.Shell.Rtl;

namespace Game.Shell.Kit;

/// <summary>A shade over the page and a porcelain panel with a title and a cross. Fill it from top to bottom.</summary>
public abstract class Dialog : Box
{
    const float Width = 840;

    public readonly UIButton Close = new(Sprites.IconClose, Theme.TouchSize)
    {
        Anchor = Anchor.TopRight,
        Position = new(-80, -80),
        IgnoresLayout = true,
    };

    /// <summary>Beside the cross.</summary>
    public Text Title { get; }

    protected Dialog(string title, float letters = Theme.TitleFont)
        : base(Theme.Scrim)
    {
        Anchor = Anchor.Fill;
        Add(new Motion("in", static n => n.FadeTo(1, .18f, from: 0)));
        Add(new Motion("out", static n => n.FadeTo(0, .16f, Ease.InQuad, from: 1)));
        Panel.Add(new Motion("in", static n => n.ScaleTo(1, .24f, Ease.OutBack, from: .92f)));
        Panel.Add(new Motion("out", static n => n.ScaleTo(.92f, .16f, Ease.InQuad, from: 1)));
        Title = Panel.Add(new TitleBar(title, letters, Close)).Text;
        Panel.Add(Close.With(new RtlTag(RtlSide.Right)));
        Add(Panel);
        Add(new RtlAdapter());
    }

    protected Panel Panel { get; } = new(gap: Theme.GapLarge) { Size = new(Width, 0), Position = new(0, 24) };

    /// <summary>Lets a click beside the panel do what the cross does.</summary>
    protected void CloseOnOutsideClick()
    {
        Add(new UIButton { Anchor = Anchor.Fill, actionClick = () => Close.actionClick?.Invoke() });
        Panel.MoveToFront();
    }

    protected void AddRows(params ReadOnlySpan<Node> rows)
    {
        foreach (var row in rows)
            Panel.Add(row);
        Close.MoveToFront();
    }

    /// <summary>Keeps clear of the cross on both sides, so that the title stays in the middle, and level with it in every script.</summary>
    sealed class TitleBar : Node
    {
        const float Height = 80;
        public readonly Text Text;

        readonly Node cross;

        public TitleBar(string title, float letters, Node cross) =>
            (this.cross, Text) = (
                cross,
                Add(new Text(title, letters) { Color = Theme.Ink, MinFontSize = Theme.MinFont })
            );

        protected override Vector2 Measure(float width)
        {
            Text.Size = new(cross.Active ? width - 2 * (Theme.TouchSize + Theme.Gap) : width, 0);
            return new(width, Text.LineCount > 1 ? Text.Extent.Y : Height);
        }
    }
}

/// <summary>A row of a panel: a picture, what it is about, and a widget at the end.</summary>
public sealed class ListRow : Surface
{
    public ListRow(Sprite? icon, string caption, Node widget)
        : base(new(36, new SurfaceLayer(0, 0, Theme.Bisque)))
    {
        var row = Add(new Row(gap: 28) { Anchor = Anchor.FillWidth, Size = new(-56, 0) });
        if (icon != null)
            row.Add(new Image(icon) { Size = new(64), BlocksPointer = false });
        row.Add(
            new Label(caption, Theme.RowFont)
            {
                Grows = true,
                Align = TextAlign.Start,
                MinFontSize = Theme.MinFont,
            }
        );
        row.Add(widget);
    }

    protected override Vector2 Measure(float width) => new(width, 120);
}
