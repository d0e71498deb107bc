using Game.Progression.Charts;
using Game.Shell.Kit;

namespace Game.Modes.Results;

/// <summary>The points of the last days. Those of the game fly from above into today's bar.</summary>
public sealed class TotalScorePanel : Ware
{
    const int MaxHeight = 400;
    const float Flight = .3f;

    /// <summary>Where the petals set out, seen from the first of them.</summary>
    static readonly float[] starts = [0, -400, 700];

    readonly Histogram chart = new() { Size = new(1080, 632), Scale = new(.7f), Position = new(0, -38) };
    readonly Particles petals = new(Sprays.Petals, Sprays.MostPetals);

    public TotalScorePanel() : base(Panel.Slab(64))
    {
        Size = new(840, 560);
        this.With(new Label(TextString.ui_result_days) { Anchor = Anchor.Top, Position = new(0, -56), Size = new(740, 0) }, chart, petals);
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
        foreach (var start in starts) Fly(start, target);
        yield return Wait.Seconds(Flight);
        petals.Burst(16, new Rect(petals.ToLocal(target) - new Vector2(200, 0), new(400, 240)));
        yield return Wait.Seconds(.2f);
        chart.Increase(after);
    }

    void Fly(float start, Vector2 target)
    {
        var petal = Add(new Image(Sprites.Petal) { Anchor = Anchor.Top, Position = new(start, 200), Size = new(72), Solid = false });
        petal.TurnTo(360, Flight);
        petal.MoveTo(target, Flight, Ease.Linear, world: true).Then(petal.Destroy);
    }
}
