/*
 * Shows the result screens with invented scores, both as gallery pages and as samples opened in
 * the running game. Pages build their views directly and leave the filling to a RunOnStart
 * component where the view must be in the scene first. The screen samples go through NewBest,
 * which supplies one record-breaking result; WithStrip and WithoutStrip differ in its effect flag
 * and in the state they set before the screen opens.
 */
using Game.Board;
using Game.Modes.Classic;
using Game.Modes.Results;
using Game.Online.Ranks.Simulated;
using Game.Progression.Statistics;

namespace Dev.Gallery.Play;

/// <summary>The result screen for each kind of record, and its parts.</summary>
sealed class ResultSection : IGallerySection
{
    /// <summary>
    /// Shared by Chart and Result, which copy it with spreads and leave the array unchanged. Result
    /// relies on the last entry being the day that receives the new score.
    /// </summary>
    static readonly ColumnData[] before = [new(6120, "5/11"), new(0, "5/12"), new(21480, "5/13"), new(9310, "5/14")];

    public IEnumerable<GalleryPage> Pages =>
        [
            .. Enum.GetValues<DashType>().Where(static record => record != DashType.Day).Select(ResultPage),
            new("combo-counts", Combos, "en"),
            new("chart", Chart, "en", "ar"),
        ];

    public IEnumerable<ScreenSample> Screens =>
        [
            new(UIType.Result, WithoutStrip) { Mode = EGameMode.Tradition, Seconds = 7 },
            new(UIType.ResultHell, WithoutStrip) { Mode = EGameMode.Hell, Seconds = 7 },
            new(UIType.NewResult, WithStrip) { Mode = EGameMode.Tradition, Seconds = 7 },
        ];

    static ResultInfo WithoutStrip()
    {
        Env.Mark(DummyLeaderBoardManager.markerPlayedFirstLeaderBoard);
        return NewBest(wasCelebrated: false);
    }

    /// <summary>
    /// Runs when the sample is opened, after its moves have been played, so the best score set here
    /// replaces whatever those moves left and agrees with the result on show.
    /// </summary>
    static ResultInfo WithStrip()
    {
        var result = NewBest(wasCelebrated: true);
        TraditionalManager.Instance.SetBestScore(result.BestScore);
        return result;
    }

    static ResultInfo NewBest(bool wasCelebrated) =>
        new()
        {
            CurScore = 15720,
            BestScore = 15720,
            PrevBestScore = 15060,
            CreateBestRecord = true,
            AlreadyPlayBestEffect = wasCelebrated,
            GameMode = EGameMode.Tradition,
            DashType = DashType.AllTime,
            WorldPosition = Page.At(540, 876),
        };

    static GalleryPage ResultPage(DashType record) =>
        new($"result-{record}", () => Result(record), "en", "de", "ar") { Seconds = 5 };

    static Node Combos()
    {
        var row = new Row();
        // Gives combos 3, 4 and 5 with second arguments 11, 8 and 5, and flowlight positions .375,
        // .5 and .625, so each element is caught at another point of its light.
        for (var combo = 3; combo < 6; combo++)
        {
            var element = row.Add(new ResultUIComboElement());
            element.Init(combo, 20 - 3 * combo);
            element.Show();
            element.PlayFlowlight(combo / 8f);
        }
        return GalleryPage.Layout(row);
    }

    /// <summary>The detailed chart, with more days than it has room for.</summary>
    static Node Chart()
    {
        var panel = new Surface(Panel.Style(64)) { Size = new(1000, 1000) };
        var chart = new Histogram { Size = new(920, 912) };
        panel.Add(
            new RunOnStart(() =>
                chart.Init(
                    detailed: true,
                    [.. before, new(1204000, "5/15"), new(640000, "5/16"), new(999999, "5/17")],
                    maxColumn: 7,
                    colNameLocalize: false,
                    maxHeight: 680
                )
            )
        );
        return GalleryPage.Layout().With(panel.With(chart));
    }

    static Node Result(DashType record)
    {
        var view = new NewResultUI();
        view.Add(
            new RunOnStart(() =>
            {
                // Only the all-time page shows a broken record, 15720 over 15060; the others show
                // a score below the best.
                var (score, best) = record == DashType.AllTime ? (15720, 15720) : (7480, 15060);
                view.Reset();
                view.Darken(.78f);
                view.MainBoard.Active = true;
                view.ShowPerformance(record).Play(score, best, previous: 15060);
                // The chart gets the days before and after the game, and only the last differs:
                // 9310 becomes 25030 on the all-time page, above the former top of 21480, and
                // 16790 on the others, below it.
                view.Chart.Show(before, [.. before[..3], new(before[3].Number + score, before[3].ColName)]);
                view.ShowButtons(withHint: false);
            })
        );
        return GalleryPage.Layout().With(view);
    }
}
