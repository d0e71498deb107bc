namespace Game.Ads.Offers;

/// <summary>The button of the floating offer: a purse on a ticket, with its prize and the time that is left.</summary>
public sealed class PurseTicket : UIButton
{
    public const float PurseScale = .6f;

    public readonly Image Purse = new(Sprites.Purse)
    {
        Size = new(160),
        Position = new(-34, 8),
        Scale = new(PurseScale),
        BlocksPointer = false,
    };
    public readonly RewardAdButton VideoMark;

    readonly Badge timeLeft = new("", Theme.Lake) { Anchor = Anchor.Bottom, Position = new(0, -6) };

    public PurseTicket(int prize)
    {
        Size = new(164, 110);
        this.With(
            new Image(Sprites.Ticket) { Anchor = Anchor.Fill, BlocksPointer = false },
            Purse,
            new Label($"+{prize}", Theme.BodyFont) { Position = new(36, 2), LeftToRight = true },
            timeLeft
        );
        VideoMark = RewardAdButton.InCorner(this);
        VideoMark.SetLoopTimes(RewardAdButton.Endless);
    }

    public void ShowTimeLeft(long milliseconds) => timeLeft.Value = $"{milliseconds / 1000f:F1}S";

    /// <summary>The ticket pops up under the purse, which lands with a squash and then rocks now and again.</summary>
    public void PlayLanding()
    {
        this.ScaleTo(1, .24f, Ease.OutBack, from: .8f);
        Purse.ScaleTo(new Vector2(PurseScale), .3f, Ease.OutBack, from: PurseScale * new Vector2(1.2f, .8f));
        Purse.RotateTo(4, 2, Rocking, from: 0).Loop(-1);
    }

    /// <summary>Two swings in the last quarter of the time.</summary>
    static readonly Ease Rocking = new(static t => t < .75f ? 0 : MathF.Sin(16 * MathF.PI * t));

    protected override void ShowPressed(bool pressed) => this.ScaleTo(pressed ? .95f : 1, pressed ? .06f : .18f);
}
