/*
 * Opens the calendar from the settings menu and checks that the menu's panel has faded out under
 * it and is back after the back key; the half seconds let the motions finish.
 */
using Game.Home;

namespace Tests.Shell.Dialogs;

public sealed class CoveredDialogTests : StartedGame
{
    [Fact]
    public void A_panel_gives_way_to_a_dialog_in_front_and_comes_back_after_it()
    {
        game.Tap(game.One<HomePageUI>().Settings);
        game.Run(seconds: .5f);
        var menu = game.One<SettingUI>();
        var panel = menu.Find<Panel>()!;

        game.Tap(menu.Calendar.Button);
        game.Run(seconds: .5f);
        Assert.Equal(0, panel.Alpha);

        game.Back();
        game.Run(seconds: .5f);
        Assert.Equal(1, panel.Alpha);
    }
}
