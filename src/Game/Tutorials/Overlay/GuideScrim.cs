namespace Game.Tutorials.Overlay;

/// <summary>Catches the pointer, dimmed or clear, and keeps the areas that matter bright inside a honey line.</summary>
public sealed class GuideScrim : Graphic
{
    const float Radius = 36;

    SKRoundRect[] spotlights = [];

    public bool Dims { get; set; }

    /// <param name="areas">Rectangles on the canvas; none removes all spotlights.</param>
    public void Spotlight(params Rect[] areas) =>
        spotlights = Array.ConvertAll(
            areas,
            area =>
            {
                var topLeft = ToLocal(new(area.Min.X, area.Max.Y));
                return new SKRoundRect(SKRect.Create(topLeft.X, -topLeft.Y, area.Size.X, area.Size.Y), Radius);
            }
        );

    protected override void Draw(Painter on, SKRect r)
    {
        on.Canvas.Save();
        foreach (var spotlight in spotlights)
            on.Canvas.ClipRoundRect(spotlight, SKClipOperation.Difference, antialias: true);
        if (Dims)
            on.Box(r, 0, Theme.Scrim);
        foreach (var spotlight in spotlights)
            SlotPlate.DrawLine(on, spotlight.Rect, Radius);
        on.Canvas.Restore();
    }
}

/// <summary>Shows a honey line around the slot that it lies behind.</summary>
public sealed class SlotPlate : Graphic
{
    const float Line = 6;
    const float Radius = 44;

    public SlotPlate()
    {
        Anchor = Anchor.Fill;
        BlocksPointer = false;
    }

    public SKColor Ground { get; set; } = Theme.PageBottom;

    internal static void DrawLine(Painter on, SKRect around, float radius) =>
        on.Box(SKRect.Inflate(around, Line, Line), radius + Line, Theme.Honey);

    protected override void Draw(Painter on, SKRect r)
    {
        DrawLine(on, r, Radius);
        on.Box(r, Radius, Ground);
    }
}
