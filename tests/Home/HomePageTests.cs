/*
 * Plays through the home page and the screens reached from it as a player would, by taps, Back and
 * waiting. StartedGame supplies the running game; after a tap the tests mostly run it for a while,
 * so that screens can open or close before they look. Results are read from UIManager, the
 * managers and the nodes themselves.
 */
using Game.Home;
using Game.Modes.Classic;
using Game.Props.Rotate;
using Game.Records;
using Game.Shell.Dialogs;

namespace Tests.Home;

public sealed class HomePageTests : StartedGame
{
    int Nodes() => game.All<Node>().Count;

    [Fact]
    public void Of_two_clicks_that_pile_up_in_one_frame_the_second_meets_what_the_first_has_opened()
    {
        var home = game.One<HomePageUI>();
        // No frame is run between the two clicks, so both are pending together. The first closes
        // the home page, and the second must then not reach the Feedback button that lay under it
        // when it was made.
        foreach (var button in (Node[])[home.Start, home.Feedback])
        {
            game.App.Pointer.Press(button.WorldCenter);
            game.App.Pointer.Release(button.WorldCenter);
        }
        game.Run(seconds: 2);
        Assert.False(UIManager.Instance.IsUIOpened(UIType.HomePage));
        Assert.False(UIManager.Instance.IsUIOpened(UIType.Feedback));
    }

    /// <summary>
    /// The limit lies between the two pauses: a second click after .15 s is swallowed, one after .4
    /// s counts.
    /// </summary>
    [Theory]
    [InlineData(.15f, false)]
    [InlineData(.4f, true)]
    public void A_double_click_does_not_press_what_has_taken_the_buttons_place(float pause, bool presses)
    {
        game.PointerKind = PointerKind.Mouse;
        var place = game.One<HomePageUI>().Settings.WorldCenter;
        game.Tap(place);
        game.Run(pause);
        var menu = game.One<SettingUI>();
        // Shifts the menu so that Backup lies exactly where the settings button was clicked.
        menu.Position += place - menu.Backup.WorldCenter;
        game.Tap(place);
        game.Run(seconds: 1);
        Assert.Equal(presses, UIManager.Instance.IsUIOpened(UIType.BackupLogin));
    }

    [Fact]
    public void Settings_opened_a_hundred_times_leave_nothing_behind()
    {
        var home = game.One<HomePageUI>();
        void OpenAndClose()
        {
            game.Tap(home.Settings);
            game.Run(seconds: .5f);
            // Without this a menu that fails to open would pass unnoticed, as the node count would
            // not change.
            Assert.True(UIManager.Instance.ShowingUINum() > 2);
            game.Back();
            game.Run(seconds: .5f);
        }
        // One round goes before the count, so that nodes made once and kept belong to the
        // baseline.
        OpenAndClose();
        var before = Nodes();
        for (var n = 0; n < 100; n++)
            OpenAndClose();
        Assert.Equal(before, Nodes());
    }

    [Fact]
    public void Escape_leads_from_the_board_home_and_from_home_out_of_the_game()
    {
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(seconds: 1);
        Assert.False(UIManager.Instance.IsUIOpened(UIType.HomePage));
        game.Back();
        game.Run(seconds: 1);
        Assert.True(UIManager.Instance.IsUIOpened(UIType.HomePage));
        game.Back();
        game.Run(seconds: 1);
        game.Tap(game.One<ExitConfirmUI>().Quit);
        Assert.True(game.App.WantsToQuit);
    }

    [Fact]
    public void An_open_page_shows_when_a_rotation_is_free_and_when_the_leaderboard_was_seen_through_the_menu()
    {
        var home = game.One<HomePageUI>();
        var point = home.RotateItems.Find<Badge>()!;
        RotateManager.Instance.AddFromShopFree(1, "", addFreeRotateTimes: true);
        game.Run(0);
        Assert.Equal((Theme.Coral, true), (point.Color, home.LeaderboardNew.Active));

        // The page is not opened anew: the same badge and marker have to change while an hour is
        // skipped and the leaderboard is visited.
        game.SkipTime(TimeSpan.FromHours(1));
        game.Tap(home.Settings);
        game.Run(seconds: .5f);
        game.Tap(game.One<SettingUI>().Leaderboard.Button);
        game.Run(seconds: .5f);
        Assert.Equal((Theme.Leaf, false), (point.Color, home.LeaderboardNew.Active));
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(false, true, false)]
    [InlineData(true, false, false)]
    public void The_dock_tilts_its_cards_only_when_both_show(bool activity, bool puzzles, bool tilted)
    {
        var dock = game.One<HomePageUI>().Dock.SetPortrait(true);
        dock.GetActivityNode().Active = activity;
        dock.GetPuzzleEntry().Active = puzzles;
        // The cards lean opposite ways, the activity positive and the puzzle negative; with one
        // hidden neither may lean so.
        dock.UpdatePortraitRotate();
        Assert.Equal((tilted, tilted), (dock.GetActivityNode().Rotation > 0, dock.GetPuzzleEntry().Rotation < 0));
    }

    [Fact]
    public void Of_several_quick_answers_the_first_counts()
    {
        var heard = new List<string>();
        UIManager.Instance.Show(
            UIType.RestartConfirm,
            new RestartConfirmArgs
            {
                OnClosed = () => heard.Add("closed"),
                CloseDlgWithYes = () => heard.Add("yes"),
                CloseDlgWithNo = () => heard.Add("no"),
            }
        );
        game.Run(seconds: .5f);
        var dialog = game.One<RestartConfirmDialog>();
        // Yes, No and Back arrive before the dialog is given its half second to go, and OnClosed
        // must be heard ahead of the answer.
        game.Tap(dialog.Yes);
        game.Tap(dialog.No);
        game.Back();
        game.Run(seconds: .5f);
        Assert.Equal(["closed", "yes"], heard);
    }

    [Fact]
    public void A_returning_player_finds_settings_and_game_as_they_were()
    {
        game.Tap(game.One<HomePageUI>().Settings);
        game.Run(seconds: .5f);
        game.Tap(game.One<SettingUI>().Audio);
        game.Run(seconds: .5f);
        game.Back();
        game.Run(seconds: .5f);
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(seconds: 1.5f);
        game.Player.PlayBestMove();
        var score = TraditionalManager.Instance.GetCurScore();
        game.App.Close();
        KillAndStart();
        // A new game count of 1 shows that the old game was resumed and no second one begun.
        Assert.Equal(
            (false, score, 1),
            (
                Game.Shell.Audio.GlobalSettings.AudioEnable,
                TraditionalManager.Instance.GetCurScore(),
                GameInfo.GetAllNewGameCount()
            )
        );
    }

    /// <summary>The loading screen waits for its slogan and no longer: 1.5 s, then 1 s, then half a second.</summary>
    [Fact]
    public void Loading_takes_as_long_as_its_slogan()
    {
        // The fixture's game has loaded already, so a fresh one is launched to measure from zero;
        // 1.5 + 1 + .5 s make 3, with .4 s of slack.
        game.Dispose();
        game = Launched();
        game.Launch();
        game.RunUntil(static () => UIManager.Exists && UIManager.Instance.GameModuleInit);
        Assert.InRange(game.App.Clock.RealTime, 3, 3.4);
    }
}
