using Game.Ads.Offers;

namespace Game.Progression.Wheel;

public sealed class DailyRewardPopupUI : Page
{
    public readonly PrizeWheel prizeWheel = new();
    public readonly UIButton spinBtn = SpinButton(TextString.ui_wheel_spin, ButtonStyle.Primary, Theme.PageTitleFont);
    public readonly UIButton videoBtn = SpinButton(
        TextString.ui_wheel_spin_video,
        ButtonStyle.Secondary,
        Theme.ButtonFont
    );
    public readonly UIButton closeBtn = PinToCorner(-88, 100, new UIButton(Sprites.IconClose, Theme.TouchSize));
    public readonly Node Buttons = new() { Position = At(540, 1600) };
    public readonly Node FreeTitle = Heading(TextString.ui_wheel_title, TextString.ui_wheel_txt);
    public readonly Node VideoTitle = Heading(TextString.ui_wheel_video_title, TextString.ui_wheel_video_txt);

    /// <summary>The titles and the wheel, which fade out while one wheel replaces the other.</summary>
    public readonly Node Content = new();
    public readonly PrizeTip tipMask = new();
    public readonly Panel VideoNotice = new() { Size = new(840, 0), Alpha = 0 };
    public readonly PageText rotateCountText = new("", Theme.ButtonFont);
    public readonly PageText rotateAddedText = PinToCorner(
        330,
        100,
        new PageText("", Theme.TitleFont) { Color = Theme.Honey, LeftToRight = true }
    );
    public readonly Image CounterIcon = PinToCorner(92, 98, new Image(Sprites.MarkRotate) { Size = new(108) });

    public DailyRewardPopupUI()
        : base(Sprites.PageClassic)
    {
        Add(new Motion("in", static n => n.FadeTo(1, .18f, from: 0)));
        Add(new Motion("out", static n => n.FadeTo(0, .16f, Ease.InQuad, from: 1)));
        prizeWheel.Add(new Motion("in", static n => n.ScaleTo(1, .36f, Ease.OutBack, from: .8f)));
        VideoTitle.Active = false;
        RewardAdButton.BeforeCaption(videoBtn).SetState(RewardAdButton.State.Video);
        rotateCountText.Size = new(120, 72);
        this.With(
            new Box(Theme.DarkScrim) { Anchor = Anchor.Fill },
            Content.With(new Rays(), FreeTitle, VideoTitle, prizeWheel),
            Buttons.With(spinBtn, videoBtn),
            tipMask.With(
                VideoNotice.With(new DialogPicture(Sprites.PictureVideo), new Label(TextString.ui_wheel_video_txt))
            ),
            PinToCorner(152, 100, new Box(Theme.Porcelain.Faded(.22f), 40) { Size = new(224, 104) }),
            CounterIcon,
            PinToCorner(192, 100, rotateCountText),
            rotateAddedText,
            closeBtn
        );
    }

    static UIButton SpinButton(string caption, ButtonStyle style, float fontSize) =>
        new(caption, style, fontSize: fontSize) { Size = new(640, 160) };

    static Node Heading(string title, string line) =>
        [
            new PageText(title, Theme.PageTitleFont) { Position = At(540, 270), Size = new(960, 110) },
            new PageText(line) { Position = At(540, 376), Size = new(900, 110) },
        ];

    sealed class Rays() : Image(Sprites.Rays)
    {
        const float SecondsPerTurn = 60;

        protected override void OnStart()
        {
            Size = new(1400);
            Alpha = .5f;
            this.RotateTo(-360, SecondsPerTurn, Ease.Linear).Loop(-1);
        }
    }
}
