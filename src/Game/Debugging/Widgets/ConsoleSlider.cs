namespace Game.Debugging.Widgets;

/// <summary>A bar as wide as its column that picks a value from 0 to <paramref name="max"/>, in equal steps.</summary>
public sealed class ConsoleSlider(float max, int steps) : Box(ConsoleTheme.Normal, ConsoleTheme.Radius), IPress, IDrag
{
    public float Value { get; private set; }
    public Action<float>? Changed { get; set; }

    public void OnDown(Pointer pointer) => OnDrag(pointer);

    public void OnDrag(Pointer pointer)
    {
        var share = Math.Clamp((ToLocal(pointer.Position).X - Rect.Min.X) / Rect.Size.X, 0, 1);
        Value = MathF.Round(share * steps) * max / steps;
        Changed?.Invoke(Value);
    }

    protected override Vector2 Measure(float width) => new(width, ConsoleTheme.ButtonHeight);

    protected override void Draw(Painter on, SKRect r)
    {
        base.Draw(on, r);
        on.Box(r with { Right = r.Left + r.Width * Value / max }, ConsoleTheme.Radius, ConsoleTheme.Selected);
    }
}
