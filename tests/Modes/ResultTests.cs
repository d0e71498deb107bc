/*
 * Plays classic games to their end in a headless game and checks the result screen: leaving it,
 * pressing Escape on it, and looking at the board behind it. Every test gets its own data folder
 * and a game already started from the home page. PlayToTheEnd brings up the result, and the tests
 * then let its animation run as long as they need before they act.
 */
using Game.Analytics;
using Game.Modes;
using Game.Modes.Results;
using Game.Shell.Screens;
using Game.Shell.Ui;
using Vorlet;

namespace Tests.Modes;

public sealed class ResultTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("result").FullName;
    readonly HeadlessGame game;

    public ResultTests()
    {
        game = new(new() { DataFolder = folder });
        game.Start();
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(seconds: 1.5f);
    }

    public void Dispose()
    {
        // The texts are copied while the game still exists, and asserted after the cleanup, so an
        // error in the log fails the test without leaving the folder behind.
        var errors = game.App.Log.Errors.Select(static line => line.Text).ToArray();
        game.Dispose();
        Directory.Delete(folder, recursive: true);
        Assert.Empty(errors);
    }

    static TraditionalGameController Classic => TraditionalManager.Instance.gameController!;
    static int Games => GameStatistics.Instance.Query(GameStatistics.Group.ALL_TIME, DataKind.GAME_TIMES);
    static bool Shown => UIManager.Instance.IsUIOpened(UIType.NewResult);

    /// <summary>Until the result has opened.</summary>
    void PlayToTheEnd()
    {
        while (game.Hand.Move()) game.Run(seconds: .1f);
        // The hand has no move left here, but the result opens some time later.
        game.RunUntil(static () => Shown);
    }

    [Fact]
    public void The_next_game_starts_on_a_clean_board()
    {
        for (var games = Games; games < 4; games++)
        {
            PlayToTheEnd();
            game.Run(seconds: 7);
            game.Tap(game.One<NewResultUI>().ContinueBtn);
            // One more game is counted, the grid is empty, the score is zero and all three slots
            // are filled, even before the result has closed.
            Assert.Equal((games + 1, 0, 0, 3), (Games, Classic.GetGameGridHandler().FillCount(), Classic.GetGameDataHandler().CurScore, Classic.GetBlockSlotHandler().GetSlotsNotEmptyCount()));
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
        Assert.Equal((true, games), (Shown, Games));                         // the banner wants to be read
        game.Run(seconds: 3);
        game.Back();
        // This second press and the tap after it must do nothing; otherwise another game would be
        // counted or the home page would open.
        game.Back();
        game.Tap(game.One<NewResultUI>().ContinueBtn);
        game.Run(seconds: 5);                                                // what the result had still to show does not come any more
        Assert.Equal((false, games + 1, false), (Shown, Games, UIManager.Instance.IsUIOpened(UIType.HomePage)));
        // A move that fills cells proves that the new game takes input.
        game.Hand.Move();
        Assert.NotEqual(0, Classic.GetGameGridHandler().FillCount());
    }

    [Fact]
    public void The_board_can_be_looked_at_until_the_game_goes_away()
    {
        PlayToTheEnd();
        game.Run(seconds: 7);
        var result = game.One<NewResultUI>();
        // Start and end are the same point, so the button stays pressed without a drag.
        game.Hold(result.ReviewButton.WorldCenter, result.ReviewButton.WorldCenter);
        Assert.Equal(0, result.ReviewFadeGroup.Alpha);
        // Pausing must end the look at the board, although the button was not released.
        game.App.Pause(true);
        game.App.Pause(false);
        Assert.Equal(1, result.ReviewFadeGroup.Alpha);
    }
}
