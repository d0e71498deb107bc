/*
 * Shows a panel with a title, a score and a falling crown over a burst of petals, then hides
 * itself. Play activates the node and fills in the texts before it starts the animations side by
 * side. It returns the closing fade, so a caller can chain what should follow the banner.
 */
namespace Game.Props.Effects;

/// <summary>The banner that names a broken record and its score. It covers the score above the board.</summary>
sealed class RecordBanner : Node
{
    const float Seconds = 1.8f;

    readonly Node panel;
    readonly Label title = new("", Theme.RowFont) { Position = new(0, 18) };
    readonly RecordText score = new("", Theme.ScoreFont) { Position = new(0, -76) };
    readonly Image crown = new(Sprites.Crown) { Size = Sprites.Crown.Size * 1.25f, BlocksPointer = false };
    readonly Particles petals = new(ParticlePresets.Petals, ParticlePresets.MaxPetals);

    public RecordBanner()
    {
        Position = new(0, 769);
        Active = false;
        panel = new Surface(Panel.Style(64)) { Size = new(760, 310) }.With(title, score, crown);
        this.With(petals, panel);
    }

    public Tween Play(CoolEffectType record, int points)
    {
        Active = true;
        title.Value = TitleOf(record);
        score.Value = $"{points:N0}";
        petals.Burst(24, new Rect(new(-440, 0), new(880, 140)));
        crown.MoveTo(new(0, 100), .3f, Ease.OutBounce, from: new(0, 420));
        // The previous run faded the panel to 0, so a replay would be invisible without this.
        panel.Alpha = 1;
        panel.ScaleTo(1, .24f, Ease.OutBack, from: .92f);
        // The fade starts after 1.8 seconds and takes .16, so the banner is gone at 1.96, before
        // BlockBoardEffect plays its next effect at 2.
        return panel.FadeTo(0, .16f, Ease.InQuad).After(Seconds).Then(() => Active = false);
    }

    static string TitleOf(CoolEffectType record) =>
        record switch
        {
            CoolEffectType.BreakWeekRecord => TextString.ui_dashboard_week_new_score,
            CoolEffectType.BreakMonthRecord => TextString.ui_dashboard_month_new_score,
            CoolEffectType.BreakYearRecord => TextString.ui_dashboard_year_new_score,
            _ => TextString.ui_result_title_3,
        };
}
