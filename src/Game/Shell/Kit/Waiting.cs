/*
 * Draws an arc of 250 degrees and keeps turning it while enabled; the gap is what makes the
 * turning visible.
 */
namespace Game.Shell.Kit;

/// <summary>Runs round while somebody outside is waited for.</summary>
public sealed class Waiting : Graphic
{
    public Waiting(float size = 64) => (Size, Solid) = (new(size), false);

    protected override void OnEnable() => this.TurnTo(-360, 1, Ease.Linear, from: 0).Loop(-1);

    protected override void Draw(Painter on, SKRect r)
    {
        // The stroke flag and cap are put back after the arc, for whoever gets this paint next.
        var paint = on.Paint(Look.Lake);
        (paint.IsStroke, paint.StrokeWidth, paint.StrokeCap) = (true, r.Width / 8, SKStrokeCap.Round);
        on.Canvas.DrawArc(r, 0, 250, false, paint);
        (paint.IsStroke, paint.StrokeCap) = (false, SKStrokeCap.Butt);
    }
}
