using Engine.Web;

namespace Tests;

/// <summary>What tests of every area do with a running game, whatever their fixture.</summary>
static class GameProbes
{
    /// <summary>Returns the errors logged so far, which then do not fail the test.</summary>
    public static string[] TakeErrors(this HeadlessHost game)
    {
        string[] texts = [.. game.App.Log.Errors.Select(static line => line.Text)];
        game.App.Log.Errors.Clear();
        return texts;
    }

    /// <summary>Sends the request and runs the game until its reply is there.</summary>
    public static WebReply Ask(this HeadlessHost game, WebRequest request)
    {
        var reply = game.App.Network.SendAsync(request);
        game.RunUntil(() => reply.IsCompleted, seconds: 70);
        return reply.Result;
    }

    public static void TapCaption(this HeadlessHost game, string caption) =>
        game.Tap(game.All<Text>().First(text => text.Value == caption));
}
