/*
 * Checks the app_start event, whose source says what brought the player in and whose type tells a
 * launch from a return. ComeBackWith imitates the phone, which delivers an intent and then brings
 * the app to the front.
 */
namespace Tests.Platform.Intents;

public sealed class AppStartTests : StartedGame
{
    string LastStart => SentEvents.Of("app_start", "source", "type").Last();

    void ComeBackWith(string intent)
    {
        game.App.Phone.Send("AndroidCallbacks", "onNewIntent", intent);
        game.App.Phone.Send("AndroidCallbacks", "toForeground");
        game.Run(1);
    }

    [Fact]
    public void A_launch_and_a_return_from_the_minimised_window_are_each_reported_once()
    {
        game.App.Pause(true);
        game.App.Pause(false);
        game.Run(1);
        Assert.Equal(["normal normal", "normal background"], SentEvents.Of("app_start", "source", "type"));
    }

    [Fact]
    public void Each_return_is_reported_with_its_own_intent()
    {
        ComeBackWith("""{"extras":{"isFromNotification":true}}""");
        Assert.Equal("push background", LastStart);

        // These follow a push return, so they also show that its source does not stick. The five
        // together log a single error.
        string[] ordinary = ["", "{}", """{"extras":null}""", """{"extras":{"isFromNotification":"yes"}}""", "<html>"];
        foreach (var intent in ordinary)
        {
            ComeBackWith(intent);
            Assert.Equal("normal background", LastStart);
        }
        Assert.Contains("Reading an intent", Assert.Single(game.TakeErrors()));
    }
}
