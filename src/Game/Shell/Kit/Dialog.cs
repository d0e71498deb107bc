using Game.Shell.Rtl;

namespace Game.Shell.Kit;

/// <summary>
/// The base of dialog views: a scrim and a panel with a title and a close button. A subclass adds its content with
/// <see cref="AddRows"/>, from top to bottom.
/// </summary>
public abstract class Dialog : Box
{
    const float Width = 840;

    public readonly UIButton Close = new(Sprites.IconClose, Theme.TouchSize)
    {
        Anchor = Anchor.TopRight,
        Position = new(-80, -80),
        IgnoresLayout = true,
    };

    readonly TitleBar titleBar;

    public Text Title => titleBar.Text;

    protected Dialog(string title, float fontSize = Theme.TitleFont)
        : base(Theme.Scrim)
    {
        Anchor = Anchor.Fill;
        Add(new Motion("in", static n => n.FadeTo(1, .18f, from: 0)));
        Add(new Motion("out", static n => n.FadeTo(0, .16f, Ease.InQuad, from: 1)));
        Panel.Add(new Motion("in", static n => n.ScaleTo(1, .24f, Ease.OutBack, from: .92f)));
        Panel.Add(new Motion("out", static n => n.ScaleTo(.92f, .16f, Ease.InQuad, from: 1)));
        titleBar = Panel.Add(new TitleBar(title, fontSize, Close));
        Panel.Add(Close.With(new RtlTag(RtlSide.Right)));
        Add(Panel);
        Add(new RtlAdapter());
        Add(new HideWhenCovered(Panel));
    }

    /// <summary>A dialog with one of the <c>Sprites.Picture…</c> tiles under its title.</summary>
    protected Dialog(string title, Sprite picture)
        : this(title) => AddRows(new DialogPicture(picture));

    protected Panel Panel { get; } = new Rows { Size = new(Width, 0), Position = new(0, 24) };

    internal bool ShowsPanel => Panel.Active;

    /// <summary>Makes a click outside the panel act like the close button.</summary>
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

    /// <summary>Adds a line close under the title, before all rows.</summary>
    protected void AddUnderTitle(Text line) => titleBar.Subtitle = titleBar.Add(line);

    sealed class Rows() : Panel(gap: Theme.GapLarge)
    {
        protected override float GapBetween(Node upper, Node lower) =>
            (upper, lower) switch
            {
                (ListRow, ListRow) or (LinkButton, LinkButton) => Theme.GapSmall,
                (DialogPicture, _) or (_, DialogPicture) => Theme.Gap,
                _ => Gap,
            };
    }

    /// <summary>Centres the title, level with the close button and clear of it.</summary>
    sealed class TitleBar : Node
    {
        const float Height = 80;
        public readonly Text Text;

        readonly Node closeButton;

        public TitleBar(string title, float fontSize, Node closeButton)
        {
            this.closeButton = closeButton;
            Text = Add(new Text(title, fontSize) { Color = Theme.Ink, MinFontSize = Theme.MinFont });
        }

        public Text? Subtitle { get; set; }

        protected override Vector2 Measure(float width)
        {
            Text.Size = new(closeButton.Active ? width - 2 * (Theme.TouchSize + Theme.Gap) : width, 0);
            var headroom = App.Terms.Language == "th" ? Theme.Gap : 0; // Thai stacks two marks above a letter
            var height = Text.LineCount > 1 ? Text.Extent.Y : Height;
            Subtitle?.Size = new(width, 0);
            Subtitle?.Position = new(0, -(headroom + height) / 2);
            var below = Subtitle?.Extent.Y ?? 0;
            Text.Position = new(0, (below - headroom) / 2);
            return new(width, headroom + height + below);
        }
    }
}
