/*
 * Checks when PrivacyPolicyManager asks the server for the player's country and what it does with
 * broken answers. Query gathers the callbacks of one request, so an empty list means no callback,
 * and a list with null means a reported failure.
 */
using Game.Platform.Privacy;

namespace Tests.Platform.Privacy;

public sealed class GeographyTests : ConnectedGame
{
    static readonly Dictionary<string, Fault> Faults = new()
    {
        ["silent"] = Fault.Silence,
        ["503"] = Fault.Status(503),
        ["empty"] = Fault.Reply(""),
        ["error code"] = Fault.ErrorCode(500),
        ["html"] = Fault.Html,
        ["no data"] = Fault.Reply("""{"status":{"code":0}}"""),
    };

    List<ResponseData?> Query(string country)
    {
        List<ResponseData?> answers = [];
        PrivacyPolicyManager.QueryGeography(country, answers.Add);
        // Long enough for a silent server to be given up on.
        game.Run(seconds: 16);
        return answers;
    }

    [Fact]
    public void The_server_is_asked_once_and_only_in_the_United_States()
    {
        Assert.Empty(Query("JP"));
        // Without a reachable server there is no callback, and the question stays open for the
        // next query.
        server.IsReachable = false;
        Assert.Empty(Query("US"));
        server.IsReachable = true;

        Assert.Equal("US", Assert.Single(Query("US"))!.data!.geography!.country);
        Assert.False(PrivacyPolicyManager.IsSkip("US"));
        // The answer was kept, so the server is not asked again.
        Assert.Empty(Query("US"));
    }

    [Theory]
    [InlineData("silent", "error, code: 0")]
    [InlineData("503", "error, code: 503")]
    [InlineData("empty", "response is null")]
    [InlineData("error code", "code error: 500")]
    [InlineData("html", "parse json error")]
    [InlineData("no data", "parse json error")]
    public void A_failure_is_one_error_and_one_callback_and_stores_nothing(string fault, string logged)
    {
        server.Break("geography", Faults[fault]);
        Assert.Equal([null], Query("US"));
        // A stored value here would let a broken answer pass for a real one.
        Assert.False(game.App.Prefs.Has("UsShowPrivacyPolicy"));
        Assert.Contains("Request geography " + logged, Assert.Single(game.TakeErrors()));
    }
}
