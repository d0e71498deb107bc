/*
 * Shows the logo, an optional slogan and the version text while the game loads. Waking picks the
 * slogan from the running tests and starts a stopwatch. Other code reads GetSloganShowTime to see
 * how long the slogan has stood, and may restart the measurement with StartCountDown.
 */
using Game.Analytics;
using Game.Shell.Kit;
using Game.Shell.Widgets.Texts;

namespace Game.Shell.Screens;

/// <summary>Stands there until the game is up. Its slogan wants to be read.</summary>
public sealed class LoadingUI : Page
{
    readonly PageText tips = new("", Look.RowText) { Position = At(540, 1180) };
    double sloganShowTime;

    public LoadingUI() : base(Sprites.PageClassic)
    {
        this.With(new Rings { Position = At(540, 820) }, Picture(Sprites.Logo, At(540, 820), 1.12f), tips,
            new PageText("", Look.Badge) { Anchor = Anchor.Bottom, Position = new(0, 60), Alpha = .6f, Light = true }.With(new UIVersionInfo()));
    }

    protected override void OnWake()
    {
        sloganShowTime = App.Clock.Real;
        // The Japanese test wins over the general one. Within it B goes before C and C before D,
        // and a player in none of them gets an empty text.
        if (GameABTest.IsJpSlogan())
            tips.Value = GameABTest.IsJapanSloganB() ? TextString.slogan_jp1 : GameABTest.IsJapanSloganC() ? TextString.slogan_jp2 : GameABTest.IsJapanSloganD() ? TextString.slogan_jp3 : "";
        else if (GameABTest.IsSloganC()) tips.Value = TextString.slogan_relaxing_challenging;
        else if (GameABTest.IsSloganB()) tips.Value = TextString.slogan_challenge_your_mind;
        tips.Active = GameABTest.IsSlogan() || GameABTest.IsJpSlogan();
        tips.FadeTo(1, .3f, from: 0);
    }

    /// <summary>
    /// Nothing expires here: it only moves the starting point, and the time is counted upwards from
    /// it.
    /// </summary>
    public void StartCountDown() => sloganShowTime = App.Clock.Real;
    /// <summary>In seconds.</summary>
    public double GetSloganShowTime() => App.Clock.Real - sloganShowTime;
}
