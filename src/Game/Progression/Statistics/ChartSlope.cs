namespace Game.Progression.Statistics;

/// <summary>The line from one bar's top to the next, with the area under it filled, so that the bars form one range.</summary>
sealed class ChartSlope : Graphic
{
    const float LineWidth = 4;
    static readonly SKColor color = new(0xffe6d8bf);

    readonly SKPath area;
    readonly SKPoint from;
    readonly SKPoint to;

    public ChartSlope(Vector2 start, Vector2 end, float floor)
    {
        BlocksPointer = false;
        from = new(start.X, -start.Y);
        to = new(end.X, -end.Y);
        using var outline = new SKPathBuilder();
        outline.AddPoly([from, to, new(end.X, -floor), new(start.X, -floor)]);
        area = outline.Detach();
    }

    protected override void Draw(Painter on, SKRect r)
    {
        on.Canvas.DrawPath(area, on.Paint(color.Faded(.35f)));
        var paint = on.Paint(color);
        paint.StrokeWidth = LineWidth;
        on.Canvas.DrawLine(from, to, paint);
    }

    protected override void OnDestroy() => area.Dispose();
}
