/*
 * Checks the token and the Facebook SDK, requests the profile through FB.API, and turns the JSON
 * reply into a record. Each path through Fetch ends in one call of either done or failed.
 * ParseFbUser answers unreadable JSON with null, which Fetch reports as USER_INFO_ERROR.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Game.Platform.SignIn;
using static Game.Online.Ranks.RankData;

namespace Game.Online.Ranks;

/// <summary>Asks for the name and the picture of the player's Facebook account.</summary>
public static class FacebookProfile
{
    public static void Fetch(string? token, Action<FbResponseUserInfo> done, Action<string> failed)
    {
        // Both of these failures are reported before Fetch returns, so the caller must be ready
        // for them at once.
        if (string.IsNullOrEmpty(token))
            failed(Error.TOKEN_IS_NULL);
        else if (!FB.IsInitialized)
            failed(Error.FB_NOT_READY_ERROR);
        else
            FB.API(ApiUrl.FB_INFO + token, OnResult);

        void OnResult(GraphResult result)
        {
            if (!result.Succeeded)
                failed(result.Error ?? Error.USER_INFO_ERROR);
            else if (ParseFbUser(result) is { } profile)
                done(profile);
            else
                failed(Error.USER_INFO_ERROR);
        }
    }

    /// <summary>What the profile lacks is empty. Returns null for a reply that cannot be read.</summary>
    public static FbResponseUserInfo? ParseFbUser(GraphResult result)
    {
        try
        {
            var profile = JsonNode.Parse(result.RawResult);
            // A missing member is null, which interpolation turns into an empty string. Even the
            // reply "null" gives a profile of four empty fields.
            return new()
            {
                id = $"{profile?[StructData.ID]}",
                name = $"{profile?[StructData.NAME]}",
                email = $"{profile?[StructData.EMAIL]}",
                picture_url = $"{profile?[StructData.PICTURE]?[StructData.DATA]?[StructData.URL]}",
            };
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or ArgumentException)
        {
            D.Error($"parse fb user info fail:{e}");
            return null;
        }
    }
}
