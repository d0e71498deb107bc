/*
 * Draws two shares as one track: a full-width blue box lies beneath, and an orange box covers it
 * from the left as far as the knob. SetBattleValue computes the target share and starts a tween,
 * whose steps go through Show.
 */
namespace Game.Legacy.Battle.Views;

/// <summary>The balance of the lamp battle: the first player's lit lanterns against the second's dark ones.</summary>
public sealed class BattleBar : Surface
{
    const float TrackWidth = 424;
    const float TrackHeight = 36;
    const float TrackY = -60;

    /// <summary>
    /// The pivot on the left edge keeps that end fixed while the width changes.
    /// </summary>
    readonly Box lit = new(new(0xfff08a3c), TrackHeight / 2)
    {
        Pivot = new(0, .5f),
        Position = new(-TrackWidth / 2, TrackY),
    };
    readonly Box knob = new(Theme.Porcelain, radius: 9) { Size = new(18, 64) };
    /// <summary>
    /// The share drawn now, which trails Value while the tween runs.
    /// </summary>
    float shown = .5f;
    Tween? slide;

    public BattleBar()
        : base(BattleLook.WaitingSeat)
    {
        Size = PlayerView.SeatSize;
        this.With(
            Picture(Sprites.BrickFixed, -170, 96),
            Picture(Sprites.LanternLit, -170, 96),
            Picture(Sprites.Player[1], -84, 60),
            Picture(Sprites.Player[2], 84, 60),
            Picture(Sprites.BrickFixed, 170, 96),
            Picture(Sprites.LanternUnlit, 170, 96),
            new Box(BattleLook.Gaps, radius: 24)
            {
                Size = new(TrackWidth + 12, TrackHeight + 12),
                Position = new(0, TrackY),
            },
            new Box(new(0xff4f7fdc), TrackHeight / 2)
            {
                Size = new(TrackWidth, TrackHeight),
                Position = new(0, TrackY),
            },
            lit,
            knob
        );
        Show(shown);
    }

    /// <summary>The first player's share, from 0 to 1.</summary>
    public float Value { get; private set; } = .5f;

    /// <summary>
    /// With 3 down and 1 up the share is .75; with none on either side it is .5, which avoids
    /// dividing zero by zero. The new slide starts from the drawn share, so interrupting an old one
    /// causes no jump.
    /// </summary>
    public void SetBattleValue(int down, int up)
    {
        Value = down + up == 0 ? .5f : (float)down / (down + up);
        slide?.Kill();
        slide = this.TweenFloat(shown, Value, .4f, Show);
    }

    /// <summary>
    /// At .75 the orange box is 318 wide and the knob sits at 106, exactly its right end (-212 +
    /// 318).
    /// </summary>
    void Show(float share)
    {
        shown = share;
        lit.Size = new(TrackWidth * share, TrackHeight);
        knob.Position = new(TrackWidth * (share - .5f), TrackY);
    }

    static Image Picture(Sprite sprite, float x, float size) => new(sprite) { Size = new(size), Position = new(x, 52) };
}
