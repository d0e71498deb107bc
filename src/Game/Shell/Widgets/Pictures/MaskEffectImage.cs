namespace Game.Shell.Widgets.Pictures;

/// <summary>An image that is revealed by a circle growing from its centre.</summary>
public sealed class MaskEffectImage(Sprite? sprite) : Image(sprite)
{
    readonly SKRoundRect opening = new();
    float curTime;

    /// <summary>The growth of the radius, in units per second.</summary>
    public float speed { get; init; } = 500;

    protected override void OnUpdate() => curTime += App.Clock.Delta;

    protected override void Draw(Painter on, SKRect r)
    {
        var radius = speed * curTime;
        opening.SetOval(new(r.MidX - radius, r.MidY - radius, r.MidX + radius, r.MidY + radius));
        on.Canvas.Save();
        on.Canvas.ClipRoundRect(opening, SKClipOperation.Intersect, antialias: true);
        base.Draw(on, r);
        on.Canvas.Restore();
    }
}
