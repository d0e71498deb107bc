using Game.Progression.Today;
using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Modes.Results;

/// <summary>How far the points of the day have come towards the next gift, or that all trophies are won.</summary>
public sealed class NextGiftPanel : Surface
{
    const float Seconds = 1;
    const float BarWidth = 536;

    readonly Image picture = new(null) { Size = new(152), BlocksPointer = false };
    readonly Label nextGiftScore = new("", Theme.ButtonFont) { Wrap = false };
    readonly ProgressBar nextGiftScoreSlider = new(onPorcelain: true) { Size = new(BarWidth, 44) };
    readonly Caption todayScore = new("") { Align = TextAlign.Start };
    readonly Row notFullTrophyObj = FullWidthRow();
    readonly Row fullTrophyObj = FullWidthRow();

    public NextGiftPanel()
        : base(Panel.Style(64))
    {
        Size = new(840, 260);
        var missing = new Row(gap: 20)
        {
            new Label(TextString.new_scr_ending_1)
            {
                Grows = true,
                Align = TextAlign.Start,
                MinFontSize = Theme.MinFont,
            },
            nextGiftScore,
        };
        this.With(
            notFullTrophyObj.With(
                picture,
                new Column(gap: 12) { Size = new(BarWidth, 0), Grows = true }.With(
                    missing,
                    nextGiftScoreSlider,
                    todayScore
                )
            ),
            fullTrophyObj.With(
                new Image(Sprites.Trophy6) { Size = new(152), BlocksPointer = false },
                new Label(TextString.reward_done) { Grows = true, Align = TextAlign.Start }
            )
        );
    }

    static Row FullWidthRow() => new(gap: 40) { Anchor = Anchor.FillWidth, Size = new(-112, 0) };

    public void Show()
    {
        var day = TodayScoreManager.Instance;
        var next = day.GetNextGift();
        var step = day.GetCurrentTrophyStep();
        fullTrophyObj.Active = step == TrophyLevelMax;
        notFullTrophyObj.Active = step != TrophyLevelMax && next != null;
        Active = fullTrophyObj.Active || notFullTrophyObj.Active;
        todayScore.Value = $"{TextString.new_scr_ending_2} {day.GetScore():N0}";
        if (next == null)
            return;
        picture.Sprite = next.type switch
        {
            GiftType.Trophy => day.GetTrophyImage(step),
            GiftType.ROTATE or GiftType.ROTATE_ONCE => Sprites.MarkRotate,
            _ => Sprites.GiftClosed,
        };
        nextGiftScore.Value = $"{next.score - day.GetScore():N0}";
        Run(
            PlayTodayScoreEffect(
                (float)(day.GetScore() - day.GetLastGiftScore()) / (next.score - day.GetLastGiftScore())
            )
        );
    }

    /// <summary>What is still missing is told when the bar has arrived.</summary>
    IEnumerator<Wait> PlayTodayScoreEffect(float share)
    {
        nextGiftScore.Alpha = 0;
        yield return this.TweenFloat(0, share, Seconds, value => nextGiftScoreSlider.Value = value, Ease.Linear);
        nextGiftScore.FadeTo(1, .2f);
        nextGiftScore.ScaleTo(1, .24f, Ease.OutBack, from: .6f);
    }
}
