/*
 * Checks the start of the game from the loading screen to the first page, and the lock on its data
 * folder. Begin takes the place of the fixture's own and stops as soon as a LoadingUI exists, so
 * the tests run the rest of the start themselves.
 */
using Game.Home;
using Vorlet;

namespace Tests;

public sealed class StartupTests : StartedGame
{
    protected override HeadlessGame Begin()
    {
        var launched = Launched();
        launched.Launch();
        launched.RunUntil(() => launched.All<LoadingUI>().Count > 0);
        return launched;
    }

    [Fact]
    public void The_loading_screen_stays_three_seconds_and_is_gone_when_the_first_page_opens()
    {
        var shownAt = game.App.Clock.RealTime;
        for (var frame = 0; frame < 600 && game.All<LoadingUI>().Count > 0; frame++)
        {
            Assert.Equal(0, UIManager.Instance.ShowingUINum());
            // Back is pressed in every frame of loading, and none of these presses may open the
            // exit question later.
            game.Back();
        }
        Assert.InRange(game.App.Clock.RealTime - shownAt, 3, 3.25);
        Assert.True(UIManager.Instance.GameModuleInit);
        Assert.False(UIManager.Instance.IsUIOpened(UIType.ExitConfirm));
    }

    [Theory]
    [InlineData("GameStart_CreateManager")]
    [InlineData("GameManagerAwake_Begin")]
    public void An_exception_during_the_start_ends_the_game_with_its_reason(string step)
    {
        game.App.Log.Written += line =>
        {
            // Throwing from the log handler breaks the start at the very step that writes this
            // line.
            if (line.Text.EndsWith(step))
                throw new InvalidOperationException("Out of order.");
        };
        game.RunUntil(() => game.App.WantsToQuit);
        Assert.Equal((1, "InvalidOperationException: Out of order."), (game.App.ExitCode, game.App.Failure));
        // The errors are taken out here because Dispose fails the test if any are left.
        game.TakeErrors();
    }

    [Fact]
    public void A_data_folder_takes_one_program_at_a_time()
    {
        using (FolderLock.TryTake(folder))
            Assert.Null(FolderLock.TryTake(folder));
        using var next = FolderLock.TryTake(folder);
        Assert.NotNull(next);
    }
}
