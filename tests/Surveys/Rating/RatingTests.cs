/*
 * Checks when the game asks for a rating, what it remembers afterwards and where the settings
 * button leads. Prompt opens the dialog on behalf of a named place, and RateLogic's flags show
 * what was stored. The store host given to the base class is what makes asking possible at all, so
 * one test removes it.
 */
using Device.Browser;
using Game.Home;
using Game.Platform.DeviceTools;
using Game.Surveys.Rating;

namespace Tests.Surveys.Rating;

public sealed class RatingTests() : StartedGame("server.storeHost=https://example.org")
{
    RateDialog Prompt(string from, Action? closed = null)
    {
        UIManager.Instance.ShowAndroidRateUs(from, closed);
        game.Run(.4f);
        return game.One<RateDialog>();
    }

    [Fact]
    public void The_settings_ask_once_and_from_then_on_lead_straight_to_the_store()
    {
        var opened = "";
        // Keeps the address and reports success in one expression, since any non-empty page yields
        // true.
        game.App.Phone.OpenInBrowser = page => (opened = page) != "";
        game.Tap(game.One<HomePageUI>().Settings);
        game.Run(.4f);
        game.Tap(game.One<SettingUI>().Rate.Button);
        game.Run(.4f);
        game.Tap(game.One<RateDialog>().okBtn);
        game.Run(.1f);
        Assert.True(RateLogic.RateIsCompleted() && RateLogic.PuzzleRateIsShowed() && RateLogic.NoPuzzleRateIsShowed());
        Assert.Contains("yes_btn rate_us_dlg", SentEvents.Of("btn_click", "btn_name", "source"));
        game.Back();

        game.Tap(game.One<SettingUI>().Rate.Button);
        game.Run(.1f);
        Assert.Empty(game.All<RateDialog>());
        game.Tap(game.One<StorePanel>().Open);
        Assert.StartsWith($"https://example.org/store/apps/details?id={LocalService.AppId}", opened);
        Assert.False(game.App.Paused);
    }

    [Fact]
    public void Only_the_latest_prompt_is_remembered()
    {
        var closed = 0;
        // Back is pressed while the dialog is still new and must neither close it nor call back.
        // After another 1.5 seconds the close button works.
        var afterGame = Prompt("ending", () => closed++);
        game.Back();
        Assert.Equal((false, 0), (afterGame.Visible, closed)); // the score is read first
        game.Run(1.5f);
        game.Tap(afterGame.closeBtn);
        Assert.Equal((true, false), (RateLogic.NoPuzzleRateIsShowed(), RateLogic.PuzzleRateIsShowed()));
        // The new prompt sets its own flag and clears the one left by "ending". Here Back closes
        // at once, which brings the count to 2.
        Prompt("puzzle", () => closed++);
        game.Back();
        Assert.Equal((false, true, 2), (RateLogic.NoPuzzleRateIsShowed(), RateLogic.PuzzleRateIsShowed(), closed));
    }

    [Fact]
    public void Without_a_store_nobody_is_asked()
    {
        Assert.False(RateLogic.IsNoNeed());
        settings = [];
        KillAndStart();
        Assert.True(RateLogic.IsNoNeed());
    }

    [Fact]
    public void The_stars_sweep_until_one_is_picked()
    {
        var stars = Prompt("home").Stars.rateStars;
        int LitAfter(float seconds)
        {
            game.Run(seconds);
            return stars.Count(static star => star.isSelected);
        }
        // One more star lights up every half second; after all five the sweep starts again from
        // none.
        Assert.Equal([0, 1, 2, 3, 4, 5, 0, 1], Enumerable.Range(0, 8).Select(_ => LitAfter(.5f)));
        game.Tap(stars[3]);
        // Index 3 is the fourth star. The wait is longer than two steps of the sweep, so an
        // unchanged 4 proves that it stopped.
        Assert.Equal(4, LitAfter(1.2f));
    }

    [Fact]
    public void Nobody_is_asked_in_the_listed_countries()
    {
        Assert.False(RateLogic.IsNoNeed());
        // The game is ended before its folder is deleted, and the new one starts without saved
        // state. The store host stays in the settings, so the country alone makes the difference.
        game.Dispose();
        Directory.Delete(folder, recursive: true);
        settings = [.. settings, "device.country=JP"];
        game = Begin();
        Assert.True(RateLogic.IsNoNeed());
    }
}
