namespace Game.Debugging.Widgets;

/// <summary>Shows where a vertical scroll view stands, and scrolls it to where the bar is pressed or dragged.</summary>
public sealed class ScrollBar : Graphic, IPress, IDrag
{
    public const float Width = 24;
    const float MinThumb = 64;

    readonly ScrollView view;
    float grip; // how far below the top of the thumb the pointer holds it

    public ScrollBar(ScrollView view)
    {
        this.view = view;
        Anchor = new(new(1, 0), new(1, 1));
        Pivot = new(1, 1);
        Size = new(Width, 0);
    }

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
        if (view.MaxOffset > 0)
            view.JumpTo((Depth(pointer) - grip) / (Length - ThumbLength) * view.MaxOffset);
    }

    float Depth(Pointer pointer) => -ToLocal(pointer.Position).Y;

    protected override bool HitTest(Vector2 place) => view.MaxOffset > 0 && base.HitTest(place);

    protected override void Draw(Painter on, SKRect r)
    {
        if (view.MaxOffset > 0)
            on.Box(SKRect.Create(r.MidX - 6, r.Top + ThumbTop, 12, ThumbLength), 6, ConsoleTheme.Faint);
    }
}
