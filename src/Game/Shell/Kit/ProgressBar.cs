/*
 * Paints a progress bar as nested rounded boxes: rim, dish, honey fill and a pale shine, each
 * drawn over the last.
 */
namespace Game.Shell.Kit;

/// <summary>Honey that runs into a dish from the left.</summary>
public class ProgressBar : Graphic
{
    static readonly Gradient honey = Gradient.Vertical(new(0xffffe08a), new(0xfff7ae45));
    static readonly (SKColor Rim, SKColor Dish) page = (new(0x90081820), new(0x50081820));
    static readonly (SKColor Rim, SKColor Dish) porcelain = (new(0xffd9cbb2), new(0xffe9dcc5));

    readonly (SKColor Rim, SKColor Dish) ground;

    public ProgressBar(bool onPorcelain = false)
    {
        ground = onPorcelain ? porcelain : page;
        Size = new(400, 44);
        BlocksPointer = false;
    }

    /// <summary>From 0 to 1.</summary>
    public float Value { get; set; }

    protected override void Draw(Painter on, SKRect r)
    {
        on.Box(r, r.Height / 2, ground.Rim);
        r.Top += 4;
        on.Box(r, r.Height / 2, ground.Dish);
        // The least fill width below would show a dot even at zero.
        if (Value <= 0)
            return;
        r = new(r.Left + 6, r.Top + 2, r.Right - 6, r.Bottom - 6);
        // The fill is never narrower than it is high, so its ends stay round. At 400 by 44 it is
        // 32 high and up to 388 wide: .05 gives 19.4, raised to 32.
        r.Right = r.Left + Math.Max(r.Height, r.Width * Math.Min(1, Value));
        on.Box(r, r.Height / 2, honey);
        on.Box(
            new(r.Left + r.Height / 2, r.Top + 4, r.Right - r.Height / 2, r.Top + 9),
            2.5f,
            SKColors.White.WithAlpha(0xb0)
        );
    }
}
