/*
 * Checks which requests carry a stored cookie, using a local server that sets the session cookie
 * on each reply and echoes the one it received. A reply therefore shows what was stored before it:
 * the first request reads "none", the second "ada".
 */
using Engine.Web;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Server;

namespace Tests.Web;

public sealed class HttpConnectionTests
{
    [Fact]
    public async Task The_session_goes_to_the_game_server_only_and_ends_with_the_game()
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        // Port 0 makes the system pick a free port for each address, so the stranger differs from
        // the game server by port alone, not by host.
        builder.WebHost.UseKestrelCore().UseUrls("http://127.0.0.1:0", "http://127.0.0.1:0");
        await using var echo = builder.Build();
        echo.Run(http =>
        {
            http.Response.Cookies.Append(Sessions.Cookie, "ada");
            return http.Response.WriteAsync(http.Request.Cookies[Sessions.Cookie] ?? "none");
        });
        await echo.StartAsync();
        var (server, stranger) = (echo.Urls.First(), echo.Urls.Last());

        using var game = new HttpConnection(server);
        Assert.Equal("none", await CookieSentTo(server, game));
        Assert.Equal("ada", await CookieSentTo(server, game));
        Assert.Equal("none", await CookieSentTo(stranger, game));
        using var nextGame = new HttpConnection(server);
        Assert.Equal("none", await CookieSentTo(server, nextGame));
    }

    static async Task<string> CookieSentTo(string address, HttpConnection connection)
    {
        using var reply = await connection.SendAsync(new(HttpMethod.Get, address), default);
        return await reply.Content.ReadAsStringAsync();
    }
}
