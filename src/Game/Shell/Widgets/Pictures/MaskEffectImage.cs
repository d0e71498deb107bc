namespace Game.Shell.Widgets.Pictures;

/// <summary>A picture that opens from its middle, further and further.</summary>
public sealed class MaskEffectImage(Sprite? sprite) : Image(sprite)
{
    readonly SKRoundRect opening = new();
    float curTime;

    /// <summary>Units a second.</summary>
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
