namespace Game.Shell.Widgets.Pictures;

/// <summary>Lets a <see cref="BatchRawImage"/> draw its image instead, except while it is pressed or raised.</summary>
public sealed class BatchAttach : Component, IPress
{
    bool hide;
    bool clicked;

    /// <summary>Higher depths are drawn over lower ones.</summary>
    public int depth { get; init; }
    public bool enableClickColor { get; init; }

    public void Hide() => SetHideState(true);

    public void Show() => SetHideState(false);

    public void OnRaiserAdd() => SetClickState(true);

    public void OnRaiserRemove() => SetClickState(false);

    public void SetHideState(bool hide)
    {
        this.hide = hide;
        Refresh();
    }

    public void SetClickState(bool clicked)
    {
        this.clicked = clicked;
        Refresh();
    }

    void Refresh() => (Node as Image)?.FillAmount = hide && !clicked ? 0 : 1;

    public void OnDown(Pointer pointer)
    {
        if (enableClickColor)
            SetClickState(true);
    }

    public void OnUp(Pointer pointer)
    {
        if (enableClickColor)
            SetClickState(false);
    }

    /// <summary>Draws the image at its place in the window. Returns false when it is not visible.</summary>
    public bool DrawTexture(SKCanvas on)
    {
        if (Node is not Image { Enabled: true, ActiveInTree: true, Sprite: { } sprite } image)
            return false;
        var view = App.Stage.Viewport;
        var lower = view.ToPixel(image.ToWorld(image.Rect.Min));
        var upper = view.ToPixel(image.ToWorld(image.Rect.Max));
        var density = sprite.Sheet.DensityFor(view.Scale);
        on.DrawImage(
            sprite.Sheet.ImageAt(density),
            sprite.SourceInPixels(density),
            new SKRect(lower.X, upper.Y, upper.X, lower.Y),
            Painter.Sampling
        );
        return true;
    }
}
