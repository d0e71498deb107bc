/*
 * Plays the privacy dialog of a German player against a real test server. The first test shows
 * that agreement alone lets the game go on and that it is remembered over a restart; the second
 * checks the two links.
 */
using Engine.Web;
using Game.Home;
using Game.Platform.Privacy;

namespace Tests.Platform.Privacy;

public sealed class PrivacyDialogTests() : OnlineGame("device.country=DE", "device.language=de")
{
    [Fact]
    public void The_game_waits_and_asks_at_every_start_until_the_player_agrees()
    {
        // Neither the back key, nor a tap beside the dialog, nor waiting may lead past it.
        game.Back();
        game.Tap(new Vector2(0, -900));
        game.Run(10);
        Assert.Empty(game.All<HomePageUI>());

        KillAndStart();
        game.Tap(game.One<PrivacyDialogUI>().Confirm);
        Assert.Empty(game.All<PrivacyDialogUI>());
        Assert.Equal(["terms_policy_dlg auto loading_scr"], SentEvents.Of("dlg_show", "dlg_name", "timing", "source"));
        Assert.Equal(["yes_btn terms_policy_dlg"], SentEvents.Of("btn_click", "btn_name", "source"));
        game.RunUntil(() => UIManager.Instance.GameModuleInit);

        KillAndStart();
        Assert.True(UIManager.Instance.GameModuleInit);
    }

    [Fact]
    public void A_link_opens_its_page_unless_the_pointer_slides_off()
    {
        var opened = new List<string>();
        game.App.Phone.OpenInBrowser = page =>
        {
            opened.Add(page);
            return true;
        };
        var dialog = game.One<PrivacyDialogUI>();

        // The press begins on a link and ends on the confirm button; it must trigger neither.
        game.Drag(dialog.TermsOfService.WorldCenter, dialog.Confirm.WorldCenter);
        game.Tap(dialog.PrivacyPolicy);
        game.Tap(dialog.TermsOfService);

        Assert.Equal(["Datenschutzerklärung", "Nutzungsbedingungen"], opened.Select(HeadlineOf));
        Assert.False(PrivacyPolicyManager.IsAgreed());
    }

    /// <summary>
    /// Fetches the page and takes the text between the first heading tags, which proves that the
    /// address leads to the right document in the player's language.
    /// </summary>
    string HeadlineOf(string page) =>
        game.Ask(WebRequest.Get(page)).Text.Split(["<h1>", "</h1>"], StringSplitOptions.None)[1];
}
