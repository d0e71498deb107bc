using Microsoft.Extensions.DependencyInjection;

namespace Server;

/// <summary>Ties requests to the player who signed in, by a cookie that holds a token.</summary>
public sealed class Sessions(Tokens tokens)
{
    public const string Cookie = "session";

    public string TokenFor(string playerId) => tokens.Issue(Cookie, playerId, TimeSpan.FromDays(7));

    /// <summary>Called by a sign-in once it knows who the player is.</summary>
    public void Open(HttpContext http, string playerId) =>
        http.Response.Cookies.Append(
            Cookie,
            TokenFor(playerId),
            new()
            {
                HttpOnly = true,
                SameSite = SameSiteMode.Strict,
                Secure = http.Request.IsHttps,
            }
        );

    internal async Task<Player> Require(HttpContext http) =>
        await tokens.Verify(Cookie, http.Request.Cookies[Cookie]) is { } token
            ? new(token.Subject)
            : throw Refusal.NotSignedIn();
}

/// <summary>The signed-in player. A route with a parameter of this type answers 401 to everybody else.</summary>
public sealed record Player(string Id)
{
    public static async ValueTask<Player?> BindAsync(HttpContext http) =>
        await http.RequestServices.GetRequiredService<Sessions>().Require(http);
}
