/*
 * Draws an open arc of 250 degrees and turns it once a second, starting whenever the node is
 * enabled.
 */
namespace Game.Shell.Kit.Decor;

/// <summary>A turning arc that shows while the game waits for a service.</summary>
public sealed class Spinner : Graphic
{
    public Spinner(float size = 64)
    {
        Size = new(size);
        BlocksPointer = false;
    }

    public SKColor Color { get; init; } = Theme.Lake;

    public void Spin() => this.RotateTo(-360, 1, Ease.Linear, from: 0).Loop(-1);

    public void Stop() => App.Tweens.Kill(this);

    protected override void OnEnable() => Spin();

    protected override void Draw(Painter on, SKRect r)
    {
        var paint = on.Paint(Color);
        paint.IsStroke = true;
        // The stroke is centred on the rect's edge, so at size 64 it is 8 wide and reaches 4
        // beyond the rect.
        paint.StrokeWidth = r.Width / 8;
        paint.StrokeCap = SKStrokeCap.Round;
        on.Canvas.DrawArc(r, 0, 250, false, paint);
        // Restores the paint, so that these stroke settings do not carry over if it is used again.
        paint.IsStroke = false;
        paint.StrokeCap = SKStrokeCap.Butt;
    }
}
