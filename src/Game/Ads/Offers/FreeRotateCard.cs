/*
 * Draws the card and leaves the rules to its owner, which binds the buttons and passes the current
 * state to ShowState. That method picks one of two buttons in the same place and sets the
 * countdown, the badge and the glow. FlyPrize animates a second copy of the prize, so the one on
 * the card stays where it is. Positions go through At, which mirrors them for right-to-left
 * languages.
 */
namespace Game.Ads.Offers;

/// <summary>The view of <see cref="RotateItemFetchByAD"/>: the prize, its button and the player's rotate items.</summary>
public sealed class FreeRotateCard : Box
{
    static readonly Vector2 buttonSize = new(440, 112);

    public readonly UIButton freeButton = new(TextString.ui_buyrotate_button_free, ButtonStyle.Primary)
    {
        Size = buttonSize,
        Position = ButtonPosition,
    };
    public readonly UIButton videoButton = new(
        TextString.continue_button_watch,
        ButtonStyle.Secondary,
        fontSize: Theme.BodyFont
    )
    {
        Size = buttonSize,
        Position = ButtonPosition,
    };
    public readonly Label freeNum = new("", Theme.ButtonFont) { Position = At(-268, -88), LeftToRight = true };
    public readonly Label totalNum = new("", Theme.RowFont) { Position = TotalPosition + At(64, 0) };
    public readonly Badge cdTime = new("", Theme.Lake, Theme.CaptionFont) { Position = new(0, 76) };

    /// <summary>
    /// Sits on the button's outer top corner: (120 + 210, -48 + 48) = (330, 0), or (-330, 0) when
    /// mirrored.
    /// </summary>
    readonly Badge grantsLeft = new("", Theme.Coral)
    {
        Position = ButtonPosition + At(buttonSize.X / 2 - 10, buttonSize.Y / 2 - 8),
    };
    readonly Image glow = Picture(Sprites.Glow, 256, PrizePosition);
    readonly Image flyingPrize = Picture(Sprites.Prize1, 128, PrizePosition);
    readonly RewardAdButton videoMark;
    bool isGlowing;

    public FreeRotateCard()
        : base(Theme.Bisque, 36)
    {
        Size = new(744, 272);
        glow.Alpha = 0;
        flyingPrize.Active = false;
        videoMark = RewardAdButton.BeforeCaption(videoButton);
        // Has to be set before loading first starts. With the default of seven turns, the mark
        // would give up and show a failure toast.
        videoMark.SetLoopTimes(RewardAdButton.Endless);
        this.With(
            glow,
            Picture(Sprites.Prize1, 128, PrizePosition),
            freeNum,
            Picture(Sprites.Prize0, 64, TotalPosition),
            totalNum,
            cdTime,
            freeButton,
            videoButton,
            grantsLeft,
            flyingPrize
        );
    }

    static Vector2 PrizePosition => At(-268, 12);
    static Vector2 TotalPosition => At(252, 76);
    static Vector2 ButtonPosition => At(120, -48);

    /// <summary>A place on the card, mirrored in a right-to-left language.</summary>
    static Vector2 At(float x, float y) => new(App.Current.Terms.RightToLeft ? -x : x, y);

    static Image Picture(Sprite sprite, float size, Vector2 position) =>
        new(sprite)
        {
            Size = new(size),
            Position = position,
            BlocksPointer = false,
        };

    /// <param name="left">The grants left today, or -1 without a limit.</param>
    public void ShowState(bool isInCd, int left, bool hasVideo)
    {
        // During a pause with 3 grants left, the video button, the countdown and a badge with 3
        // appear. With 0 left, the free button takes its place but cannot be pressed. With -1, the
        // badge is hidden and the buttons work without a limit.
        cdTime.Active = isInCd || left == 0;
        videoButton.Active = isInCd && left != 0;
        freeButton.Active = !videoButton.Active;
        freeButton.Interactable = left != 0;
        videoMark.SetState(hasVideo ? RewardAdButton.State.Video : RewardAdButton.State.Loading);
        grantsLeft.Active = left >= 0;
        grantsLeft.Value = $"{left}";
        // Glows only when a grant can be had now, either free or by a video that is ready.
        SetGlow(left != 0 && (!isInCd || hasVideo));
    }

    void SetGlow(bool on)
    {
        // ShowState may repeat the same state; without this check the glow would start over each
        // time.
        if (on == isGlowing)
            return;
        isGlowing = on;
        if (on)
            glow.FadeTo(.8f, 1.2f, Ease.InOutSine, from: .4f).Loop(-1, yoyo: true);
        else
            glow.FadeTo(0, .2f);
    }

    /// <summary>The prize crouches and jumps to the player's count.</summary>
    public Tween FlyPrize()
    {
        // The middle of (-268, 12) and (252, 76), raised by 120, is (-8, 164).
        var apex = (PrizePosition + TotalPosition) / 2 + new Vector2(0, 120);
        // A finished flight leaves the copy at half size, transparent and switched off, so
        // everything is reset before the next.
        flyingPrize.Position = PrizePosition;
        flyingPrize.Scale = Vector2.One;
        flyingPrize.Alpha = 1;
        flyingPrize.Active = true;
        // The crouch lasts until .25 and the jump until 1.15. The two inserted tweens stretch the
        // prize and bring it back to full size during the jump, by .65. It then shrinks until 1.3
        // and fades until 1.6 seconds.
        return new Sequence(flyingPrize)
            .Append(flyingPrize.ScaleTo(new Vector2(1.2f, .7f), .25f))
            .Append(flyingPrize.MoveAlong([apex, TotalPosition], .9f))
            .Insert(.25f, flyingPrize.ScaleTo(new Vector2(.7f, 1.2f), .1f))
            .Insert(.35f, flyingPrize.ScaleTo(1, .3f))
            .Append(flyingPrize.ScaleTo(.5f, .15f))
            .Append(flyingPrize.FadeTo(0, .3f))
            .Append(() => flyingPrize.Active = false);
    }
}
