namespace Game.Tutorials.Overlay;

/// <summary>A guide's speech bubble. What follows a line break in its text is set smaller, as an explanation.</summary>
public sealed class GuideTip : Node
{
    const float Width = 840;
    const float Height = 200;
    const float DetailHeight = 56;
    const float TailLength = 44;
    const float SlimHeight = 104;
    const float MaxSlimWidth = 1000;

    /// <summary>A line up to this long shrinks into a slim bubble; a longer one would wrap.</summary>
    const float LongestSlimLine = 1320;

    readonly Text headline = new("", Theme.ButtonFont)
    {
        Color = Theme.Ink,
        MinFontSize = Theme.MinFont,
        WrapsFirst = true,
    };
    readonly Text detail = new("", Theme.BodyFont)
    {
        Color = Theme.InkSoft,
        Light = true,
        MinFontSize = Theme.CaptionFont,
        Size = new(Width - 2 * Theme.Margin, 0),
        Position = new(0, -44),
    };
    readonly Box tail = new(Theme.PorcelainEdge, radius: 6)
    {
        Size = new(64),
        Rotation = 45,
        Active = false,
    };

    public GuideTip()
    {
        Size = new(Width, Height);
        Active = false;
        Touchable = false;
        this.With(tail, new Surface(Panel.Style(52)) { Anchor = Anchor.Fill }, headline, detail);
    }

    /// <summary>Whether a text that fits one line gets a bubble of its own size, which leaves the score in sight.</summary>
    public bool Slim { get; init; }
    public string Text { get; private set; } = "";

    /// <summary>Pops the bubble up; an empty text hides it.</summary>
    public void Show(string text)
    {
        if (Active && text == Text)
            return;
        Text = text;
        Active = text != "";
        var lines = text.Split('\n', 2);
        var hasDetail = lines.Length > 1;
        headline.Value = lines[0];
        // The explanation must not be larger than a headline that has to shrink.
        detail.FontSize = headline.PreferredWidth > Width ? Theme.CaptionFont : Theme.BodyFont;
        detail.Value = hasDetail ? lines[1] : "";
        var extraHeight = detail.LineCount > 1 ? detail.Extent.Y - DetailHeight : 0;
        var lineWidth = headline.PreferredWidth + 3 * Theme.Margin;
        Size =
            Slim && !hasDetail && lineWidth < LongestSlimLine
                ? new(Math.Min(lineWidth, MaxSlimWidth), SlimHeight)
                : new(Width, Height + extraHeight);
        headline.Size = new(Size.X - 2 * Theme.Margin, hasDetail ? 80 : Size.Y - Theme.Margin);
        headline.Position = new(0, hasDetail ? 32 + extraHeight / 2 : 0);
        this.FadeTo(1, .18f, from: 0);
        this.ScaleTo(1, .24f, Ease.OutBack, from: .92f);
    }

    /// <summary>Moves above an area of the canvas, or below it where there is no room, with the tail towards it.</summary>
    public void PointAt(Rect area)
    {
        const float TailRange = Width / 2 - 100;
        var height = Math.Max(Height, Size.Y);
        var distance = height / 2 + TailLength + Theme.GapLarge;
        var above = area.Max.Y + distance + height / 2 < Page.At(0, 160).Y;
        WorldPosition = new(0, above ? area.Max.Y + distance : area.Min.Y - distance);
        tail.Position = new(Math.Clamp(area.Center.X, -TailRange, TailRange), (above ? -1 : 1) * height / 2);
        tail.Active = true;
    }

    public void PointAt(Node target) => PointAt(new Rect(target.ToWorld(target.Rect.Min), target.Rect.Size));

    public void StopPointing()
    {
        Position = default;
        tail.Active = false;
    }
}
