/*
 * Paints a rounded bar in layers: border, track, fill and a thin highlight. Value is read at each
 * draw and may lie outside its range, since drawing limits it.
 */
namespace Game.Shell.Kit.Controls;

/// <summary>A horizontal bar that fills from the left.</summary>
public class ProgressBar : Graphic
{
    static readonly Gradient fill = Gradient.Vertical(new(0xffffe08a), new(0xfff7ae45));
    static readonly (SKColor Border, SKColor Track) pageColors = (new(0x90081820), new(0x50081820));
    static readonly (SKColor Border, SKColor Track) panelColors = (new(0xffd9cbb2), new(0xffe9dcc5));

    readonly (SKColor Border, SKColor Track) colors;

    public ProgressBar(bool onPanel = false)
    {
        colors = onPanel ? panelColors : pageColors;
        Size = new(400, 44);
        BlocksPointer = false;
    }

    /// <summary>From 0 to 1.</summary>
    public float Value { get; set; }

    protected override void Draw(Painter on, SKRect r)
    {
        on.Box(r, r.Height / 2, colors.Border);
        // Leaves a strip of the border visible along the top edge only.
        r.Top += 4;
        on.Box(r, r.Height / 2, colors.Track);
        if (Value <= 0)
            return;
        r = new(r.Left + 6, r.Top + 2, r.Right - 6, r.Bottom - 6);
        // The fill is never narrower than it is high, which keeps its ends round. At the default
        // size it is 32 high and at most 388 wide, so .5 gives 194 and .01 gives 32.
        r.Right = r.Left + Math.Max(r.Height, r.Width * Math.Min(1, Value));
        on.Box(r, r.Height / 2, fill);
        on.Box(
            new(r.Left + r.Height / 2, r.Top + 4, r.Right - r.Height / 2, r.Top + 9),
            2.5f,
            SKColors.White.WithAlpha(0xb0)
        );
    }
}
