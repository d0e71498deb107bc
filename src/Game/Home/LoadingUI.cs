using Game.Analytics.Experiments;
using Game.Shell.Widgets.Texts;

namespace Game.Home;

/// <summary>The page that shows the logo and a slogan during start-up.</summary>
public sealed class LoadingUI : Page
{
    readonly PageText tips = new("", Theme.RowFont) { Position = At(540, 1180) };
    readonly Node rings = new WaterRings { Position = At(540, 820) };
    readonly Node logo = Decoration(Sprites.Logo, At(540, 820), 1.12f);
    readonly PageText version = new("", Theme.BadgeFont)
    {
        Anchor = Anchor.Bottom,
        Position = new(0, 60),
        Alpha = .6f,
        Light = true,
    };
    double sloganShowTime;

    public LoadingUI()
        : base(Sprites.PageClassic)
    {
        this.With(rings, logo, tips, version.With(new UIVersionInfo()));
    }

    protected override void OnWake()
    {
        sloganShowTime = App.Clock.RealTime;
        if (GameABTest.IsJpSlogan())
            tips.Value =
                GameABTest.IsJapanSloganB() ? TextString.slogan_jp1
                : GameABTest.IsJapanSloganC() ? TextString.slogan_jp2
                : GameABTest.IsJapanSloganD() ? TextString.slogan_jp3
                : "";
        else if (GameABTest.IsSloganC())
            tips.Value = TextString.slogan_relaxing_challenging;
        else if (GameABTest.IsSloganB())
            tips.Value = TextString.slogan_challenge_your_mind;
        tips.Active = GameABTest.IsSlogan() || GameABTest.IsJpSlogan();
        tips.FadeTo(1, .3f, from: 0);
    }

    public void StartCountDown() => sloganShowTime = App.Clock.RealTime;

    /// <summary>Seconds that the slogan has been visible.</summary>
    public double GetSloganShowTime() => App.Clock.RealTime - sloganShowTime;

    /// <summary>Leaves only the backdrop, which the first page shares, so that the change of page is no hard cut.</summary>
    public void FadeContentOut()
    {
        foreach (var part in (ReadOnlySpan<Node>)[rings, logo, tips, version])
            part.FadeTo(0, .48f, Ease.InQuad);
    }
}
