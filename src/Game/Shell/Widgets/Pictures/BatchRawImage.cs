namespace Game.Shell.Widgets.Pictures;

/// <summary>Renders several images into one and shows that instead. It must cover the window.</summary>
public sealed class BatchRawImage : Graphic
{
    readonly BatchAttach[] batchTargets;
    SKImage? texture;

    public BatchRawImage(params BatchAttach[] batchTargets)
    {
        this.batchTargets = [.. batchTargets.OrderBy(static target => target.depth)];
        Anchor = Anchor.Fill;
        BlocksPointer = false;
    }

    /// <summary>Gives it an empty picture of the window's size, unless it has one. No target is drawn or hidden.</summary>
    public void PrepareTexture()
    {
        if (texture != null)
            return;
        using var surface = CreateSurface();
        texture = surface.Snapshot();
    }

    public void Apply()
    {
        DisApply();
        using var surface = CreateSurface();
        foreach (var target in batchTargets)
            if (target.DrawTexture(surface.Canvas))
                target.Hide();
        texture = surface.Snapshot();
    }

    public void DisApply()
    {
        texture?.Dispose();
        texture = null;
        foreach (var target in batchTargets)
            target.Show();
    }

    SKSurface CreateSurface()
    {
        var window = App.Stage.Viewport.PixelCenter * 2;
        return SKSurface.Create(new SKImageInfo((int)window.X, (int)window.Y));
    }

    protected override void OnDestroy() => texture?.Dispose();

    protected override void Draw(Painter on, SKRect r)
    {
        if (texture != null)
            on.Canvas.DrawImage(texture, r, Painter.Sampling, on.Paint(SKColors.White));
    }
}
