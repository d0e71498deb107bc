/*
 * Builds a result's headline and score panel for one record type, then animates them. The
 * constructor fixes fonts, sizes and title from that type; Play adds the note, counts the score up
 * and starts the matching decoration. Play is meant to run once per node, because each call adds
 * another note and more blossoms or another crown; ResultUI.ShowPerformance makes a fresh node for
 * each result. Blossoms and crown are timed against the same one-second count-up.
 */
using Game.Board;

namespace Game.Modes.Results;

/// <summary>
/// The title and final score of a result. A longer period's record opens more blossoms; the all-time record drops a
/// crown.
/// </summary>
public sealed class NewResultPerformanceUI : Node
{
    const float ScoreTextAniTime = 1;
    const float OpenSeconds = .3f;

    readonly DashType record;
    readonly Text newScore;
    readonly Surface panel = new(Panel.Style(72));
    readonly Particles petals = new(ParticlePresets.Petals, ParticlePresets.MaxPetals)
    {
        Position = new(0, 680),
        Size = new(1080, 0),
    };

    /// <summary>
    /// The node's position is the panel's bottom edge, so the taller panel of an all-time record grows upwards.
    /// </summary>
    public NewResultPerformanceUI(DashType record)
    {
        this.record = record;
        var isAllTime = record == DashType.AllTime;
        newScore =
            record == DashType.None
                ? new Label("0", Theme.ScoreFont)
                : new RecordText("0", isAllTime ? Theme.RecordFont : Theme.ScoreFont);
        newScore.Position = new(0, isAllTime ? 16 : 36);
        newScore.Size = new(760, 0);
        panel.Pivot = new(.5f, 0);
        panel.Size = new(840, isAllTime ? 400 : 312);
        var title = new PageText(Title, Theme.HeadlineFont)
        {
            Position = new(0, isAllTime ? 568 : 548), // clear of the board's frame behind it
            Size = new(900, 0),
        };
        if (isAllTime)
            title.Color = Theme.Honey;
        this.With(petals, title, panel.With(newScore));
    }

    string Title =>
        record switch
        {
            DashType.Week => TextString.ui_ending_title1,
            DashType.Month => TextString.ui_ending_title2,
            DashType.Year => TextString.ui_ending_title3,
            DashType.AllTime => TextString.ui_result_title_3,
            _ => TextString.ui_result_title_2,
        };

    /// <summary>
    /// The first arm matches whatever the record type, so without a previous best no period text or
    /// difference is shown. With a best of 1200 and a previous best of 1000, an all-time record
    /// gives "+200".
    /// </summary>
    string Note(int best, int previous) =>
        record switch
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
        var note = panel.Add(new Pill { Anchor = Anchor.Bottom, Position = new(0, 72) });
        note.Show(Note(best, previous), isGood: record != DashType.None);
        this.TweenInt(0, score, ScoreTextAniTime, n => newScore.Value = $"{n:N0}");
        // None and Day match no case, so those results get no decoration.
        switch (record)
        {
            case DashType.Week:
                OpenBlossoms(1);
                break;
            case DashType.Month:
                OpenBlossoms(3);
                break;
            case DashType.Year:
                OpenBlossoms(5);
                break;
            case DashType.AllTime:
                DropCrown();
                break;
        }
    }

    /// <summary>Opens blossoms along the panel's top edge, from the centre outwards.</summary>
    void OpenBlossoms(int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Integer division finds the middle index of the odd counts used here: for 5 it is 2,
            // so the distances are 2, 1, 0, 1, 2 and the x offsets run from -248 to 248.
            var fromCenter = Math.Abs(i - count / 2);
            // Starts at zero scale, so it stays unseen until its delayed tween. Size and height
            // both drop outwards: 152 and 12 at the centre, 112 and -4 at distance 2.
            var blossom = panel.Add(
                new Image(Sprites.MarkFlower)
                {
                    Anchor = Anchor.Top,
                    Position = new((i - count / 2) * 124, 12 - 8 * fromCenter),
                    Size = new(152 - 20 * fromCenter),
                    Scale = default,
                    BlocksPointer = false,
                }
            );
            // Opens the centre at .6 s, its neighbours at .74 s and the outermost pair at .88 s,
            // while the score is still counting.
            var delay = ScoreTextAniTime * .6f + .14f * fromCenter;
            blossom.RotateTo(0, 2 * OpenSeconds, from: -120).After(delay);
            blossom.ScaleTo(1, OpenSeconds, Ease.OutBack).After(delay).Then(() => ShedPetals(blossom));
        }
    }

    /// <summary>
    /// The blossom and the particles have different parents, so the position is converted first.
    /// Subtracting 50 centres the 100 by 100 area on the blossom.
    /// </summary>
    void ShedPetals(Node blossom) =>
        petals.Burst(5, new Rect(petals.ToLocal(blossom.WorldPosition) - new Vector2(50), new(100)));

    /// <summary>
    /// Drops the crown once the score has counted up. Petals then fall for as long as the result shows.
    /// </summary>
    void DropCrown()
    {
        var crown = panel.Add(
            new Image(Sprites.Crown)
            {
                Anchor = Anchor.Top,
                Size = Sprites.Crown.Size * 2,
                BlocksPointer = false,
                Alpha = 0,
            }
        );
        // Both tweens wait for the count-up, so the crown starts transparent; otherwise it would
        // be visible over the panel during that second.
        crown.FadeTo(1, .1f).After(ScoreTextAniTime);
        crown
            .MoveTo(new(0, 24), .3f, Ease.OutBounce, from: new(0, 500))
            .After(ScoreTextAniTime)
            .Then(() =>
            {
                // Runs once the crown has landed, about 1.3 s after Play.
                petals.Burst(24, new Rect(new(-440, -360), new(880, 200)));
                petals.Rate = 8;
            });
    }
}
