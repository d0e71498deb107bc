namespace Game.Shell.Kit.Decor;

/// <summary>Concentric rings, a decoration behind the logo and the home page's board.</summary>
public sealed class WaterRings : Graphic
{
    public WaterRings() => BlocksPointer = false;

    protected override void Draw(Painter on, SKRect r)
    {
        for (var ring = 0; ring < 4; ring++)
        {
            var paint = on.Paint(Theme.Porcelain.Faded(.31f - ring * .07f));
            paint.IsStroke = true;
            paint.StrokeWidth = 4;
            on.Canvas.DrawCircle(r.MidX, r.MidY, 330 + ring * (48 + ring * 14), paint);
            paint.IsStroke = false;
        }
    }
}
