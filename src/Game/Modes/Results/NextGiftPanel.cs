/*
 * Shows how close today's points are to the next reward. The constructor builds two rows, one with
 * a progress bar and one for the finished trophy set; Show reads TodayScoreManager, activates at
 * most one of them and hides the whole panel when neither applies. While a gift is left, a routine
 * then fills the bar and afterwards reveals the missing points.
 */
using Game.Progression.Today;
using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Modes.Results;

/// <summary>Shows the progress of today's points towards the next gift, or that all trophies are won.</summary>
public sealed class NextGiftPanel : Surface
{
    const float Seconds = 1;
    const float BarWidth = 536;

    readonly Image picture = new(null) { Size = new(152), BlocksPointer = false };
    readonly Label nextGiftScore = new("", Theme.ButtonFont) { Wrap = false };
    readonly ProgressBar nextGiftScoreSlider = new(onPanel: true) { Size = new(BarWidth, 44) };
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
        var progress = new Column(gap: 12) { Size = new(BarWidth, 0), Grows = true };
        this.With(
            notFullTrophyObj.With(picture, progress.With(missing, nextGiftScoreSlider, todayScore)),
            fullTrophyObj.With(
                new Image(Sprites.Trophy5) { Size = new(152), BlocksPointer = false },
                new Label(TextString.reward_done) { Grows = true, Align = TextAlign.Start }
            )
        );
    }

    /// <summary>
    /// The inset of 112 leaves 728 of the panel's 840, exactly the picture (152), the gap (40) and
    /// the bar (536).
    /// </summary>
    static Row FullWidthRow() => new(gap: 40) { Anchor = Anchor.FillWidth, Size = new(-112, 0) };

    public void Show()
    {
        var today = TodayScoreManager.Instance;
        var next = today.GetNextGift();
        var step = today.GetCurrentTrophyStep();
        // At the top trophy step the finished row wins, even if a gift is still returned. Below
        // it, a missing gift turns off both rows and with them the panel.
        fullTrophyObj.Active = step == TrophyLevelMax;
        notFullTrophyObj.Active = step != TrophyLevelMax && next != null;
        Active = fullTrophyObj.Active || notFullTrophyObj.Active;
        todayScore.Value = $"{TextString.new_scr_ending_2} {today.GetScore():N0}";
        if (next == null)
            return;
        picture.Sprite = next.type switch
        {
            GiftType.Trophy => today.GetTrophyImage(step),
            GiftType.ROTATE or GiftType.ROTATE_ONCE => Sprites.MarkRotate,
            _ => Sprites.GiftClosed,
        };
        nextGiftScore.Value = $"{next.score - today.GetScore():N0}";
        // Both values count from the last gift, so the bar starts empty after each one. With the
        // last gift at 1000, the next at 3000 and 1500 points today, it fills to 500 / 2000 = .25.
        // The cast to float keeps the division from giving 0.
        var gained = today.GetScore() - today.GetLastGiftScore();
        var needed = next.score - today.GetLastGiftScore();
        Run(PlayTodayScoreEffect((float)gained / needed));
    }

    /// <summary>Fills the bar, then shows how many points are still missing.</summary>
    IEnumerator<Wait> PlayTodayScoreEffect(float progress)
    {
        nextGiftScore.Alpha = 0;
        yield return this.TweenFloat(0, progress, Seconds, value => nextGiftScoreSlider.Value = value, Ease.Linear);
        nextGiftScore.FadeTo(1, .2f);
        nextGiftScore.ScaleTo(1, .24f, Ease.OutBack, from: .6f);
    }
}
