namespace Engine.Scene;

/// <summary>
/// Shows where a vertical scroll view stands, and scrolls it to where the bar is pressed or dragged. It lies along the
/// right or left edge of its parent, and is neither seen nor touched while everything fits.
/// </summary>
public class ScrollBar : Graphic, IPress, IDrag, IWheel
{
    public const float Width = 24;
    const float Thickness = 12;
    const float MinThumb = 64;

    readonly ScrollView view;
    float grip; // how far below the top of the thumb the pointer holds it

    public ScrollBar(ScrollView view, bool atLeft = false)
    {
        this.view = view;
        var edge = atLeft ? 0 : 1;
        Anchor = new(new(edge, 0), new(edge, 1));
        Pivot = new(edge, 1);
        Size = new(Width, 0);
    }

    public SKColor ThumbColor { get; init; } = SKColors.Gray;
    public SKColor TrackColor { get; init; }

    float Length => Rect.Size.Y;
    float ThumbLength => Math.Max(MinThumb, Length * Length / (Length + view.MaxOffset));
    float ThumbTop => Math.Clamp(view.Offset / view.MaxOffset, 0, 1) * (Length - ThumbLength);

    public void OnDown(Pointer pointer)
    {
        grip = Depth(pointer) - ThumbTop;
        if (grip >= 0 && grip <= ThumbLength)
            return;
        grip = ThumbLength / 2;
        OnDrag(pointer);
    }

    public void OnDrag(Pointer pointer)
    {
        if (Length > ThumbLength)
            view.JumpTo((Depth(pointer) - grip) / (Length - ThumbLength) * view.MaxOffset);
    }

    public void OnWheel(Vector2 by) => view.OnWheel(by);

    float Depth(Pointer pointer) => Rect.Max.Y - ToLocal(pointer.Position).Y;

    protected internal override bool HitTest(Vector2 place) => view.MaxOffset > 0 && base.HitTest(place);

    protected internal override void Draw(Painter on, SKRect r)
    {
        if (view.MaxOffset <= 0)
            return;
        var left = r.MidX - Thickness / 2;
        if (TrackColor.Alpha > 0)
            on.Box(SKRect.Create(left, r.Top, Thickness, r.Height), Thickness / 2, TrackColor);
        on.Box(SKRect.Create(left, r.Top + ThumbTop, Thickness, ThumbLength), Thickness / 2, ThumbColor);
    }
}
