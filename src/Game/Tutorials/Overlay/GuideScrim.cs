namespace Game.Tutorials.Overlay;

/// <summary>Catches the pointer, dimmed or clear, and keeps the areas that matter bright inside a honey line.</summary>
public sealed class GuideScrim : Graphic
{
    public const float FadeSeconds = .25f;
    const float Radius = 36;

    SKRoundRect[] spotlights = [];
    float darkness;

    /// <summary>The dimming follows this in <see cref="FadeSeconds"/>.</summary>
    public bool Dims { get; set; }

    SKColor Shade => Theme.Scrim.WithAlpha((byte)(Theme.Scrim.Alpha * darkness));

    /// <summary>Leaves its dimming behind on a page, where that fades away.</summary>
    public void FadeOutOn(Node page)
    {
        if (darkness == 0)
            return;
        var shade = page.Add(new Box(Shade) { Anchor = Anchor.Fill, BlocksPointer = false });
        shade.FadeTo(0, FadeSeconds, Ease.Linear).Then(shade.Destroy);
        darkness = 0;
    }

    protected override void OnUpdate() =>
        darkness = Math.Clamp(darkness + (Dims ? 1 : -1) * App.Clock.RealDelta / FadeSeconds, 0, 1);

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
        if (darkness > 0)
            on.Box(r, 0, Shade);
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
