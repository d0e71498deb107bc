/*
 * Sends one GET request and reduces its outcome to a single value: a complete ResponseData or
 * null. Read sorts the reply, and its failure branches go through Fail, which logs the reason and
 * returns the null for the caller.
 */
using System.Text.Json;
using Engine.Web;

namespace Game.Platform.Privacy;

/// <summary>Asks the server whether the player's state requires consent.</summary>
static class GeographyRequest
{
    const float TimeoutSeconds = 15;

    /// <summary>After a failure, <paramref name="done"/> is given null and the log says why.</summary>
    public static void Send(Action<ResponseData?> done)
    {
        var network = App.Current.Network;
        var request = WebRequest.Get(network.ServerAddress + "/Norvell/v4/geography", TimeoutSeconds);
        network.Send(request, reply => done(Read(reply)));
    }

    static ResponseData? Read(WebReply reply)
    {
        if (!reply.Succeeded)
            return Fail($"error, code: {reply.Status}, error: {reply.Error}");
        try
        {
            // An empty body skips the parser, which would reject it as invalid JSON. The order of
            // the cases decides the logged reason: code 5 without data gives "code error: 5",
            // while a null status fails the code pattern and falls to the missing-parts case.
            return (reply.Body is [] ? null : Json.Read<ResponseData>(reply.Body)) switch
            {
                null => Fail("response is null"),
                { status.code: not 0 and var code } => Fail($"code error: {code}"),
                { status: null } or { data: null } => Fail("parse json error: status or data is missing"),
                var response => response,
            };
        }
        catch (JsonException e)
        {
            return Fail("parse json error: " + e.Message);
        }
    }

    static ResponseData? Fail(string reason)
    {
        D.Error("[PrivacyPolicyManager] Request geography " + reason);
        return null;
    }
}
