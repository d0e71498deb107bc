namespace Engine.Drawing.Images;

/// <summary>The part of a box that a filled picture shows.</summary>
sealed class FillClip
{
    SKPath? path;
    (SKRect, FillFrom, float) pathKey;

    public void Apply(SKCanvas canvas, SKRect r, FillFrom from, float amount)
    {
        if (from is FillFrom.Clockwise or FillFrom.AntiClockwise)
            canvas.ClipPath(Sector(r, from, amount), SKClipOperation.Intersect, antialias: true);
        else
            canvas.ClipRect(
                from switch
                {
                    FillFrom.Left => r with { Right = r.Left + r.Width * amount },
                    FillFrom.Right => r with { Left = r.Right - r.Width * amount },
                    FillFrom.Bottom => r with { Top = r.Bottom - r.Height * amount },
                    _ => r with { Bottom = r.Top + r.Height * amount },
                },
                SKClipOperation.Intersect,
                antialias: true
            );
    }

    // From the top round the middle.
    SKPath Sector(SKRect r, FillFrom from, float amount)
    {
        if (path != null && pathKey == (r, from, amount))
            return path;
        pathKey = (r, from, amount);
        path?.Dispose();
        var x = r.MidX;
        var y = r.MidY;
        var reach = r.Width + r.Height;
        using var builder = new SKPathBuilder();
        builder.MoveTo(x, y);
        builder.ArcTo(
            new(x - reach, y - reach, x + reach, y + reach),
            -90,
            (from == FillFrom.Clockwise ? 360 : -360) * amount,
            forceMoveTo: false
        );
        builder.Close();
        return path = builder.Detach();
    }
}
