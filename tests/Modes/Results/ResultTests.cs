/*
 * Covers the classic result screen together with what surrounds it: the score display, the rank
 * strip, the rating prompt and the question about reminders. Begin launches a game on a chosen day
 * in May 2026 and enters the classic board; the constructor uses the first. Tests that need a
 * later date dispose that game and begin another on the same folder, so saved data carries over.
 * After PlayToTheEnd, the rank strip has to be passed before the result can be left.
 */
using Device.Kit;
using Game.Analytics.Counters;
using Game.Home;
using Game.Modes.Classic;
using Game.Modes.Hud;
using Game.Modes.Results;
using Game.Platform.Reminders;
using Tests.Surveys.Rating;
using Vorlet;

namespace Tests.Modes.Results;

public sealed class ResultTests : IDisposable
{
    readonly TempFolder folder = new();
    HeadlessGame game;

    public ResultTests() => game = Begin(day: 1);

    /// <summary>
    /// Extra settings are appended to the store host, and the clock starts at 09:00 on the given
    /// day.
    /// </summary>
    HeadlessGame Begin(int day, params string[] settings)
    {
        var begun = new HeadlessGame(
            new()
            {
                DataFolder = folder.Path,
                Now = new(2026, 5, day, 9, 0, 0),
                Set = ["server.storeHost=https://example.org", .. settings],
            }
        );
        begun.Start();
        begun.Tap(begun.One<HomePageUI>().Start);
        begun.Run(seconds: 1.5f);
        return begun;
    }

    public void Dispose()
    {
        // Errors are taken before the game goes and asserted last, so a failure still lets the
        // folder be removed.
        var errors = game.TakeErrors();
        game.Dispose();
        folder.Dispose();
        Assert.Empty(errors);
    }

    static TraditionalGameController Classic => TraditionalManager.Instance.gameController!;
    static int Games => GameStatistics.Instance.Query(GameStatistics.Group.ALL_TIME, DataKind.GAME_TIMES);
    static bool Shown => UIManager.Instance.IsUIOpened(UIType.NewResult);

    /// <summary>Plays until the result has opened.</summary>
    void PlayToTheEnd()
    {
        // The limit of 1000 moves keeps a game that does not end from looping forever; the wait
        // below would then report it.
        for (var moves = 0; moves < 1000 && game.Player.PlayBestMove(); moves++)
            game.Run(seconds: .1f);
        game.RunUntil(static () => Shown);
    }

    [Fact]
    public void The_scores_hide_under_the_result_and_come_back_for_a_look_at_the_board_and_for_the_next_game()
    {
        var hud = game.One<BlockBoardNormal>();
        PlayToTheEnd();
        game.PassRankStrip();
        game.Run(seconds: 5);
        Assert.Equal(0, hud.Alpha);

        var result = game.One<NewResultUI>();
        // The result shows today's date as month and day, which for the constructor's start is the
        // first of May.
        Assert.Contains(game.All<Text>(), static today => today.Value == "5/1");
        // The press is held until Release, so the next two checks see the board while it is being
        // looked at.
        game.Hold(result.ReviewButton.WorldCenter, result.ReviewButton.WorldCenter);
        Assert.Equal(1, hud.Alpha);
        // The result itself is hit at the place of the continue button, so that button is out of
        // the way while the board is shown.
        Assert.Same(result, game.App.Stage.HitTest(result.ContinueButton.WorldCenter)); // nothing covers the pieces
        game.Release();

        game.Tap(result.ContinueButton);
        game.Run(seconds: .5f);
        Assert.Equal(1, hud.Alpha);
    }

    [Fact]
    public void The_next_game_starts_on_a_clean_board()
    {
        // Games counts games in the saved statistics, and each round adds one until four are
        // reached.
        for (var games = Games; games < 4; games++)
        {
            PlayToTheEnd();
            game.PassRankStrip();
            game.Run(seconds: 5);
            // With several games played a rating prompt can lie over the result and would take the
            // tap meant for the button.
            game.DeclineRating();
            game.Tap(game.One<NewResultUI>().ContinueButton);
            // Checked right after the tap: one more game, an empty grid, no score and three pieces
            // ready, while the result may still be closing.
            Assert.Equal(
                (games + 1, 0, 0, 3),
                (
                    Games,
                    Classic.GetGameGridHandler().FillCount(),
                    Classic.GetGameDataHandler().CurScore,
                    Classic.GetBlockSlotHandler().GetSlotsNotEmptyCount()
                )
            );
            game.Run(seconds: .5f);
            Assert.False(Shown);
        }
    }

    [Fact]
    public void Escape_leads_on_as_soon_as_the_result_is_there_and_only_once()
    {
        PlayToTheEnd();
        var games = Games;
        game.Run(seconds: 1);
        game.Back();
        Assert.Equal((true, games), (Shown, Games)); // Escape is ignored during the banner.
        game.PassRankStrip();
        game.Run(seconds: .5f);
        game.Back();
        // The first press already leads on, so this one and the tap below must neither start a
        // further game nor open the home page.
        game.Back();
        game.Tap(game.One<NewResultUI>().ContinueButton);
        game.Run(seconds: 5); // The result's remaining steps must not run.
        Assert.Equal((false, games + 1, false), (Shown, Games, UIManager.Instance.IsUIOpened(UIType.HomePage)));
        game.Player.PlayBestMove();
        Assert.NotEqual(0, Classic.GetGameGridHandler().FillCount());
    }

    /// <summary>
    /// With 4.5 seconds the result has had time to show its steps; with half a second it is left
    /// early, and the prompt must still come.
    /// </summary>
    [Theory]
    [InlineData(4.5f)]
    [InlineData(.5f)]
    public void The_player_is_asked_once_to_rate_the_game_however_soon_the_result_is_left(float seconds)
    {
        // The old game has to let go of the shared folder before a new one starts on it.
        game.Dispose();
        game = Begin(day: 20);
        var asked = 0;
        // Counts openings instead of looking at the screen at the end, so a prompt that came twice
        // or closed again is noticed.
        EventBus.Register(this, EventDef.UI_OPEN, type => asked += type is UIType.Rate ? 1 : 0);
        PlayToTheEnd();
        game.PassRankStrip();
        game.Run(seconds);
        game.Back();
        game.Run(seconds: 5);
        Assert.Equal(1, asked);
    }

    [Fact]
    public void The_weekly_question_about_reminders_waits_until_the_rating_prompt_has_gone()
    {
        AndroidNotificationPrompt.OnSystemRequireDlgShow();
        game.Run(0);
        game.Dispose();
        // The later date makes the rating prompt due, and the setting takes away the permission
        // for notifications, without which there is something to ask.
        game = Begin(day: 20, "device.notificationsAllowed=false");
        Env.ModifyLivingDay(20);
        AndroidNotificationPrompt.UpdateNextRequestDay(7);
        PlayToTheEnd();
        game.PassRankStrip();
        game.Run(seconds: 8);
        Assert.True(UIManager.Instance.IsUIOpened(UIType.Rate));
        // Both prompts are due, but the rating one goes first; the question may appear once that
        // has been declined.
        Assert.Empty(game.All<PlainQuestion>());
        game.DeclineRating();
        game.RunUntil(() => game.All<PlainQuestion>().Count == 1);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Reviewing_the_board_ends_when_the_app_is_paused_or_loses_focus(bool minimised)
    {
        PlayToTheEnd();
        game.PassRankStrip();
        game.Run(seconds: 5);
        var result = game.One<NewResultUI>();
        game.Hold(result.ReviewButton.WorldCenter, result.ReviewButton.WorldCenter);
        Assert.Equal(0, result.ReviewFadeGroup.Alpha);
        // Either event must end the look at the board while the button is still held, since a
        // release may not arrive then.
        if (minimised)
            game.App.Pause(true);
        else
            game.App.Focus(false);
        Assert.Equal(1, result.ReviewFadeGroup.Alpha);
    }
}
