/*
 * Shows the chart with the values from before the game, then raises it to those after it in a
 * timed routine. Show gives both lists to the chart and starts the routine, which waits, sends a
 * petal from each entry of petalStarts to the last column, bursts more there, and only then calls
 * Increase. The steps are kept in order by waits alone.
 */
using Game.Progression.Statistics;

namespace Game.Modes.Results;

/// <summary>A bar chart of the last days' points. The finished game's points fly into today's bar as petals.</summary>
public sealed class TotalScorePanel : Surface
{
    const int MaxHeight = 400;
    const float FlightSeconds = .3f;

    /// <summary>The x at which each petal starts.</summary>
    static readonly float[] petalStarts = [0, -400, 700];

    readonly Histogram chart = new()
    {
        Size = new(1080, 632),
        Scale = new(.7f),
        Position = new(0, -38),
    };
    readonly Particles petals = new(ParticlePresets.Petals, ParticlePresets.MaxPetals);

    public TotalScorePanel()
        : base(Panel.Style(64))
    {
        Size = new(840, 560);
        this.With(
            new Label(TextString.ui_result_days)
            {
                Anchor = Anchor.Top,
                Position = new(0, -56),
                Size = new(740, 0),
            },
            chart,
            petals
        );
    }

    public void Show(IReadOnlyList<ColumnData> before, IReadOnlyList<ColumnData> after)
    {
        chart.InitForResult(detailed: false, before, after, maxColumn: before.Count, MaxHeight);
        Run(PlayTotalScoreEffect(after));
    }

    IEnumerator<Wait> PlayTotalScoreEffect(IReadOnlyList<ColumnData> after)
    {
        yield return Wait.Seconds(1);
        var target = chart.GetLastColumnPos();
        foreach (var start in petalStarts)
            FlyPetal(start, target);
        // Lasts exactly as long as a petal's flight, so the burst begins as the petals land.
        yield return Wait.Seconds(FlightSeconds);
        // The target is in world space, as MoveTo needs it, so it is made local here; starting 200
        // left of it centres the 400 wide area on it.
        petals.Burst(16, new Rect(petals.ToLocal(target) - new Vector2(200, 0), new(400, 240)));
        yield return Wait.Seconds(.2f);
        chart.Increase(after);
    }

    void FlyPetal(float start, Vector2 target)
    {
        var petal = Add(
            new Image(Sprites.Petal)
            {
                Anchor = Anchor.Top,
                Position = new(start, 200),
                Size = new(72),
                BlocksPointer = false,
            }
        );
        petal.RotateTo(360, FlightSeconds);
        petal.MoveTo(target, FlightSeconds, Ease.Linear, world: true).Then(petal.Destroy);
    }
}
