/*
 * Covers the record a player is chasing during a game: how it is chosen, when it is beaten, and
 * when day, week, month and year bests expire. Most tests set the bests, call OnStartGame to pick
 * a target and then feed scores through OnScoreAdded. DashHandler and the tests share one
 * GameDataHandler, which holds the current score, the all-time best and the tie carried between
 * games. The last test checks the dashboard screen on its own UIManager.
 */
using Device.Analytics;
using Game;
using Game.Board;
using Game.Progression.Bests;
using Game.Records;

namespace Tests.Progression.Bests;

public sealed class DashTests : RunningGame
{
    /// <summary>
    /// Lower-case game is the score data under test; the inherited Game is the headless game that
    /// runs frames and takes taps.
    /// </summary>
    readonly GameDataHandler game = new();
    readonly DashHandler dash;

    public DashTests() => dash = new(game);

    void SetBests(int week, int month, int year, int ever)
    {
        dash.SetBestScoreInfoOfWeek(week);
        dash.SetBestScoreInfoOfMonth(month);
        dash.SetBestScoreInfoOfYear(year);
        game.BestScore = ever;
    }

    (DashType, int) Score(int score)
    {
        // CurScore is set before the handler is told of the score, so both agree when it judges
        // the record.
        game.CurScore = score;
        dash.OnScoreAdded(score, out var type, out var target);
        return (type, target);
    }

    /// <summary>
    /// A period is skipped when the score has already reached its best or when the next longer
    /// period has the same best. With week and month both at 200 the target is Month 200; with a
    /// score of 100 against a week best of 100 it is also Month 200.
    /// </summary>
    [Theory]
    [InlineData(0, 100, 200, 300, 400, DashType.Week, 100)]
    [InlineData(100, 100, 200, 300, 400, DashType.Month, 200)]
    [InlineData(0, 200, 200, 300, 400, DashType.Month, 200)]
    [InlineData(0, 300, 300, 300, 400, DashType.Year, 300)]
    [InlineData(0, 0, 0, 0, 400, DashType.AllTime, 400)]
    [InlineData(350, 100, 200, 300, 400, DashType.AllTime, 400)]
    public void The_player_chases_the_nearest_record_that_has_a_greater_one_behind_it(
        int score,
        int week,
        int month,
        int year,
        int ever,
        DashType type,
        int target
    )
    {
        SetBests(week, month, year, ever);
        game.CurScore = score;
        dash.OnStartGame();
        Assert.Equal((type, target), dash.TargetInfo);
    }

    [Fact]
    public void A_record_falls_only_when_it_is_passed()
    {
        SetBests(100, 200, 300, 400);
        dash.OnStartGame();
        Assert.Equal((DashType.Week, 100), Score(100));
        Assert.Equal(DashType.Week, game.DashTypeOfTieTheRecord);
        // The out values name the record that was just beaten, Week 100, while TargetInfo has
        // already moved on to Month 200.
        Assert.Equal((DashType.Week, 100), Score(110));
        Assert.Equal((DashType.Month, 200), dash.TargetInfo);
        Assert.Equal(
            (110, 110, 200, DashType.None),
            (
                dash.GetBestScoreOfDay(),
                dash.GetBestScoreOfWeek(),
                dash.GetBestScoreOfMonth(),
                game.DashTypeOfTieTheRecord
            )
        );
        // Jumping from 110 to 500 passes the month's 200 and the year's 300 at once. Only the
        // longest period is reported, so the events read week 110 and year 500 with no month
        // between them.
        Score(500);
        Score(600); // The target is now the all-time best, whose record is reported elsewhere.
        Assert.Equal(DashType.Year, game.BestDashTypeInThisGame);
        Assert.Equal(
            ["week 110", "year 500"],
            AnalyticsService
                .Instance.Sent.Where(e => e.Name == "record_break")
                .Select(e =>
                    $"{e.Pairs.Single(p => p.key == "category").value} {e.Pairs.Single(p => p.key == "best_score").value}"
                )
        );
    }

    [Fact]
    public void Who_only_equalled_a_record_chases_it_in_the_next_game_too()
    {
        SetBests(200, 200, 300, 400);
        dash.OnStartGame();
        // Week and month are both 200, so the target tied here is Month. That tie survives
        // ResetSnapShot and overrides the Week 150 that the new bests would give, but for one
        // start only.
        Score(200);
        game.ResetSnapShot();
        SetBests(150, 200, 300, 400);
        dash.OnStartGame();
        Assert.Equal((DashType.Month, 200), dash.TargetInfo);
        dash.OnStartGame();
        Assert.Equal((DashType.Week, 150), dash.TargetInfo);
    }

    [Fact]
    public void Bests_end_with_their_period_and_weeks_end_on_Sunday()
    {
        SetTime("2024-07-13 23:00"); // a Saturday
        var handler = new DashHandler(game);
        game.BestScore = 900;
        handler.TryUpdateDashScore(80);
        game.BestScoreInfoOfMonth = (90, App.Clock.Now.Date);
        handler.OnStartGame();
        Assert.Equal((DashType.Week, 80), handler.TargetInfo);

        SetTime("2024-07-14 01:00");
        // Passing midnight into Sunday clears only the day's best and returns false. Monday ends
        // the week that was being chased, so the tick returns true once and then false.
        Assert.False(handler.TickDashInfo());
        Assert.Equal((0, 80), (handler.GetBestScoreOfDay(), handler.GetBestScoreOfWeek()));
        SetTime("2024-07-15 00:00");
        Assert.True(handler.TickDashInfo());
        Assert.False(handler.TickDashInfo());
        Assert.Equal(
            (0, 90, 80),
            (handler.GetBestScoreOfWeek(), handler.GetBestScoreOfMonth(), handler.GetBestScoreOfYear())
        );
    }

    [Fact]
    public void The_dashboard_closes_when_the_player_clicks_beside_it()
    {
        var ui = UIManager.Create();
        ui.InitUiInfoAttributes(Screens.All);
        ui.OnInit();
        // The screens must be registered and OnInit called before Show can open the dashboard.
        ui.Show(UIType.DashBoard, new DashBoardArgs(0, 5, 12480, 12480, 12480));
        Game.Run(seconds: .5f);
        var board = Game.One<DashBoardUI>();
        Assert.Equal("12,480", board.Month.Value);
        Game.Tap(board.Week);
        Game.Run(seconds: .5f);
        Assert.True(ui.IsUIOpened(UIType.DashBoard));
        // The earlier tap on Week fell inside the board and left it open; this point lies outside
        // it.
        Game.Tap(new Vector2(0, 900));
        Game.Run(seconds: .5f);
        Assert.False(ui.IsUIOpened(UIType.DashBoard));
    }
}
