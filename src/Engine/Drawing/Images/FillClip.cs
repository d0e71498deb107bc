/*
 * Narrows the canvas clip to a bar for the straight fills and to a wedge around the centre for the
 * two radial ones. Apply only intersects the clip, so the caller saves the canvas before and
 * restores it after. The wedge's path is kept until the rectangle, direction or amount changes.
 */
namespace Engine.Drawing.Images;

/// <summary>Clips the canvas to the visible part of a partly filled image.</summary>
sealed class FillClip
{
    SKPath? path;
    (SKRect, FillFrom, float) pathKey;

    public void Apply(Canvas canvas, SKRect r, FillFrom from, float amount)
    {
        if (from is FillFrom.Clockwise or FillFrom.AntiClockwise)
            canvas.ClipPath(Sector(r, from, amount), SKClipOperation.Intersect, antialias: true);
        else
            canvas.ClipRect(Bar(r, from, amount), SKClipOperation.Intersect, antialias: true);
    }

    static SKRect Bar(SKRect r, FillFrom from, float amount) =>
        from switch
        {
            FillFrom.Left => r with { Right = r.Left + r.Width * amount },
            FillFrom.Right => r with { Left = r.Right - r.Width * amount },
            FillFrom.Bottom => r with { Top = r.Bottom - r.Height * amount },
            _ => r with { Bottom = r.Top + r.Height * amount },
        };

    // The sector starts at twelve o'clock.
    SKPath Sector(SKRect r, FillFrom from, float amount)
    {
        if (path != null && pathKey == (r, from, amount))
            return path;
        pathKey = (r, from, amount);
        path?.Dispose();
        var x = r.MidX;
        var y = r.MidY;
        // Longer than the half diagonal, so the arc stays outside the corners: a 100 x 50 box
        // gives 150, with corners 56 from the centre.
        var reach = r.Width + r.Height;
        using var builder = new SKPathBuilder();
        builder.MoveTo(x, y);
        // Without a forced move, a line joins the centre to the arc's start, which makes this a
        // wedge; .25 clockwise sweeps 90 degrees, to three o'clock.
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
