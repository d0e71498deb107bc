namespace Game.Progression.Wheel;

/// <summary>Dims the wheel and shows the prize just won. It is hidden until an animation shows it.</summary>
public sealed class PrizeTip : Box
{
    public readonly Node Prize = new();

    readonly Image tipRotateImg = new(null) { Scale = new(2.6f), Position = new(0, 40) };
    readonly PageText tipRotateCountText = new("", Theme.ScoreFont) { Position = new(0, -220), LeftToRight = true };

    public PrizeTip()
        : base(Theme.DarkScrim)
    {
        Anchor = Anchor.Fill;
        Active = false;
        Add(
            Prize.With(
                new PulsingGlow(size: 760) { Position = tipRotateImg.Position },
                tipRotateImg,
                tipRotateCountText
            )
        );
    }

    public void SetPrize(int count)
    {
        var icon = PrizeInfo.IconFor(count);
        tipRotateImg.Sprite = icon;
        tipRotateImg.Size = icon.Size;
        tipRotateCountText.Value = $"+{count}";
    }
}
