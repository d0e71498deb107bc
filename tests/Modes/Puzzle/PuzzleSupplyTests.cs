/*
 * Checks when puzzles are added to the player's list and when they leave it. Points scored in the
 * classic game and the passing of periods both feed the supply; the tests drive them with Score
 * and SkipHours and read the result through Levels and HoursLeft. Periods change at 05:00 on the
 * third and fifth day, so the hours chosen here land just before or after that time. ClearGuide or
 * closing the home page comes first where a test needs it.
 */
using Game.Modes;
using Game.Modes.Classic;
using Game.Modes.Hud;
using Game.Modes.Puzzle;

namespace Tests.Modes.Puzzle;

public sealed class PuzzleSupplyTests : PuzzleGame
{
    static int[] Levels => [.. Puzzles.GetAllPuzzles().Select(static puzzle => puzzle.cfg_id)];
    /// <summary>
    /// Rounded to the nearest hour, so 43 hours and 59 minutes count as 44.
    /// </summary>
    static int HoursLeft => (int)Math.Round(Puzzles.GetPuzzleLeftSeconds() / 3600.0);

    static void Score(int points) => TraditionalManager.Instance.gameController!.CheatAddScore(points);

    void SkipHours(double hours) => game.SkipTime(TimeSpan.FromHours(hours));

    [Fact]
    public void Over_six_days_puzzles_come_by_the_clock_and_by_points_and_expire_with_their_period()
    {
        // The first day, 09:00.
        Puzzles.ClearGuide();
        // One point short of the 600 that unlock the first puzzle. The next 200 make 799, which is
        // past 600 and one short of the second puzzle at 800.
        Score(599);
        Assert.False(Puzzles.PuzzleIsActived());
        Score(200);
        Assert.Single(Levels);
        // From 09:00 on the first day, 44 hours lead to 05:00 on the third.
        Assert.Equal((44, 1), (HoursLeft, Puzzles.GetNextScore(1)));
        Score(601);
        Assert.Equal(3, Levels.Length);
        // However many points follow, the period gives four puzzles in all, as the events below
        // show.
        Score(9000);
        Assert.Equal(["first", "score", "score", "score"], SentEvents.Of("puzzle_unlock", "unlock_type"));
        var firstPeriod = Levels;

        // The third day, at 04:30 and at 05:30.
        SkipHours(43.5);
        Assert.Equal(firstPeriod, Levels);
        SkipHours(1);
        // The old period's puzzles are gone and a new one has come without any points.
        var played = Assert.Single(Puzzles.GetAllPuzzles());
        Assert.DoesNotContain(played.cfg_id, firstPeriod);
        Assert.Equal((47, 800), (HoursLeft, Puzzles.GetNextScore(1)));

        // The fifth day comes while that puzzle is played.
        UIManager.Instance.Close(UIType.HomePage);
        Puzzles.StartPuzzle(played.id, EPuzzleSource.PuzzlePage);
        SkipHours(48);
        // The puzzle being played outlives its period beside the new one, and goes when the player
        // leaves it.
        Assert.Equal(2, Levels.Length);
        Assert.Same(played, Puzzles.GetActivePuzzle());
        GameMode.Instance.BackToLastMode();
        var daily = Assert.Single(Puzzles.GetAllPuzzles());
        Assert.NotSame(played, daily);

        // The sixth day belongs to the same period.
        SkipHours(24);
        Assert.Same(daily, Assert.Single(Puzzles.GetAllPuzzles()));
        // At 05:30 on the sixth day a little under 23.5 hours remain until 05:00 on the seventh.
        Assert.Equal(23, HoursLeft);
    }

    [Fact]
    public void An_open_board_counts_the_puzzle_of_the_new_day()
    {
        Puzzles.ClearGuide();
        UIManager.Instance.Close(UIType.HomePage);
        Score(2000);
        // Leads past 05:00 on the third day while the board stays open, so the button's badge must
        // drop to the one new puzzle by itself.
        SkipHours(45);
        Assert.Single(Levels);
        Assert.Equal("1", game.One<PuzzleBtn>().Find<Badge>()!.Value);
    }

    [Fact]
    public void Puzzles_added_by_a_move_outlast_a_kill()
    {
        Puzzles.ClearGuide();
        UIManager.Instance.Close(UIType.HomePage);
        // Leaves the second puzzle one point away, so that the single move below unlocks it.
        Score(799);
        game.Run(seconds: 1);
        UIManager.Instance.Close(UIType.GiftReward);
        game.Player.Play(moves: 1);
        var levels = Levels;
        Assert.Equal(2, levels.Length);
        KillAndStart();
        Assert.Equal(levels, Levels);
    }

    [Theory]
    [InlineData(365)]
    [InlineData(-365)]
    public void A_clock_that_was_wrong_once_does_not_hold_back_the_next_puzzles(int days)
    {
        Score(600);
        SkipHours(24 * days);
        // Makes the supply take the wrong date as today and saves it, so that the relaunch has to
        // cope with a stored date a year off.
        Puzzles.Supply.UpdateToday(force: true);
        Puzzles.SaveNow();
        KillAndStart();
        // The single puzzle and the 44 hours are those of a first day at 09:00, so the wrong date
        // has left no trace.
        Assert.Equal((1, 44), (Levels.Length, HoursLeft));
        var before = Levels;
        SkipHours(48);
        Assert.NotEqual(before, Levels);

        // Starts the button's cooldown; a wall clock that then jumps a year in either direction
        // must end it.
        Puzzles.FreshPuzzleButtonAniCd();
        Assert.True(Puzzles.IsInButtonAniCd);
        ((FrameTimeProvider)game.App.Clock.WallClock).Advance(TimeSpan.FromDays(days));
        Assert.False(Puzzles.IsInButtonAniCd);
    }

    [Fact]
    public void The_puzzle_that_waits_at_a_start_is_one_that_the_player_never_had()
    {
        Score(600);
        // Every id that is not a multiple of five counts as already had, which leaves ids such as
        // 5 and 10 for the supply to choose from.
        var had = PuzzleConfig.GetDataSet().Keys.Where(static id => id % 5 > 0).ToList();
        had.ForEach(static id => Puzzles.Supply.AddPuzzle(id));
        // Empties the current list but not the memory of what was handed out, which is what the
        // final check relies on.
        Puzzles.GetAllPuzzles().Clear();
        SkipHours(24 * 30);
        Puzzles.SaveNow();
        KillAndStart();
        Assert.DoesNotContain(Assert.Single(Levels), had);
    }

    [Fact]
    public void A_best_score_of_the_other_mode_unlocks_without_a_debt_of_points()
    {
        TraditionalManager.Instance.gameController!.GetGameDataHandler().BestScore = 700;
        // The best score passed in is 5, but the classic best of 700 is past 600 and unlocks the
        // puzzle; the next one then needs the usual 200 points.
        Puzzles.OnScoreAdded(addedScore: 5, bestScore: 5);
        Assert.Single(Levels);
        Assert.Equal(200, Puzzles.GetNextScore(1));
    }

    [Fact]
    public void The_announcement_takes_the_home_pages_turn_only_when_it_opens()
    {
        Score(600);
        Puzzles.TestDailyGuide();
        // The first call opens the announcement and says so; the second has nothing to open and
        // must leave the turn to others.
        Assert.True(Puzzles.ShowGuideForDailyAdd());
        Assert.False(Puzzles.ShowGuideForDailyAdd());
    }
}
