namespace Game.Shell.Kit;

/// <summary>A row of a panel: an optional icon, a caption and a widget at the end.</summary>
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
