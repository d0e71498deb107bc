using Game.Progression;
using Game.Shell.Kit;

namespace Game.Modes.Results;

/// <summary>How well it went: the longer the period whose best was broken, the more blossoms open. The best game ever wins the crown.</summary>
public sealed class NewResultPerformanceUI : Node
{
    const float ScoreTextAniTime = 1;
const float Open = .3f;

    readonly DashType record;
    readonly Text newScore;
    readonly Ware slab = new(Panel.Slab(72));
    readonly Particles petals = new(Sprays.Petals, Sprays.MostPetals) { Position = new(0, 680), Size = new(1080, 0) };

    /// <summary>Its place is its foot: a best game has a taller slab and rises higher.</summary>
    public NewResultPerformanceUI(DashType record)
    {
        this.record = record;
        var best = record == DashType.AllTime;
        newScore = record == DashType.None ? new Label("0", Look.Score) : new SkyText("0", best ? Look.Record : Look.Score);
        newScore.Position = new(0, best ? 16 : 36);
newScore.Size = new(760, 0);
        slab.Pivot = new(.5f, 0);
slab.Size = new(840, best ? 400 : 312);
        var title = new PageText(Title, Look.Headline) { Position = new(0, slab.Size.Y + 168), Size = new(900, 0) };
        if (best) title.Color = Look.Honey;
        this.With(petals, title, slab.With(newScore));
    }

    string Title => record switch
    {
        DashType.Week => TextString.ui_ending_title1,
        DashType.Month => TextString.ui_ending_title2,
        DashType.Year => TextString.ui_ending_title3,
        DashType.AllTime => TextString.ui_result_title_3,
        _ => TextString.ui_result_title_2,
    };

    string Note(int best, int previous) => record switch
    {
        _ when previous == 0 => TextString.endingguide_des1,
        DashType.Week => TextString.ui_dashboard_week_new_score,
        DashType.Month => TextString.ui_dashboard_month_new_score,
        DashType.Year => TextString.ui_dashboard_year_new_score,
        DashType.AllTime => $"+{best - previous:N0}",
        _ => $"{TextString.ui_result_best_num} {best:N0}",
    };

    public void Play(int score, int best, int previous)
    {
        slab.Add(new Pill(Note(best, previous), won: record != DashType.None) { Anchor = Anchor.Bottom, Position = new(0, 72) });
        this.Count(0, score, ScoreTextAniTime, n => newScore.Value = $"{n:N0}");
        switch (record)
        {
            case DashType.Week: Bloom(1); break;
            case DashType.Month: Bloom(3); break;
            case DashType.Year: Bloom(5); break;
            case DashType.AllTime: Crown(); break;
        }
    }

    /// <summary>The blossoms open on the edge of the slab, from the middle to both sides, and let their first petals go.</summary>
    void Bloom(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var aside = Math.Abs(i - count / 2);
            var blossom = slab.Add(new Image(Sprites.MarkFlower) { Anchor = Anchor.Top, Position = new((i - count / 2) * 124, 12 - 8 * aside), Size = new(152 - 20 * aside), Scale = default, Solid = false });
            var wait = ScoreTextAniTime * .6f + .14f * aside;
            blossom.TurnTo(0, 2 * Open, from: -120).After(wait);
            blossom.ScaleTo(1, Open, Ease.OutBack).After(wait).Then(() => petals.Burst(5, new Rect(petals.ToLocal(blossom.WorldPosition) - new Vector2(50), new(100))));
        }
    }

    /// <summary>It drops when the score has counted up. As long as the player looks on, petals fall.</summary>
    void Crown()
    {
        var crown = slab.Add(new Image(Sprites.Crown) { Anchor = Anchor.Top, Size = Sprites.Crown.Size * 2, Solid = false, Alpha = 0 });
        crown.FadeTo(1, .1f).After(ScoreTextAniTime);
        crown.MoveTo(new(0, 24), .3f, Ease.OutBounce, from: new(0, 500)).After(ScoreTextAniTime).Then(() =>
        {
            petals.Burst(24, new Rect(new(-440, -360), new(880, 200)));
            petals.Rate = 8;
        });
    }

    /// <summary>A few words on a leaf.</summary>
    sealed class Pill : Box
    {
        public Pill(string words, bool won) : base(won ? Look.LeafPale : Look.Bisque, 32)
        {
            var text = Add(new Label(words) { Color = won ? Look.Leaf : Look.InkSoft, Fit = Look.Smallest });
            Size = new(Math.Min(720, text.PreferredWidth + 80), 72);
            text.Size = new(Size.X - 60, 0);
        }
    }
}
