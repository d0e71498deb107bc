using Engine.Web;

namespace Tests;

/// <summary>A fixture with an empty game and a real server, for tests of requests that need no screens.</summary>
public abstract class ConnectedGame : IDisposable
{
    protected readonly string folder = Directory.CreateTempSubdirectory("game").FullName;
    protected readonly FrameTimeProvider clock = new(new(2026, 5, 14, 9, 0, 0));
    protected readonly TestServer server = new();
    protected readonly HeadlessHost game;

    protected ConnectedGame() =>
        game = new(
            new App(
                new()
                {
                    DataFolder = folder,
                    WallClock = clock,
                    Network = server.Connect,
                }
            )
        );

    protected string Address => game.App.Network.ServerAddress;

    /// <summary>Sends the request and runs the game until its reply is there.</summary>
    protected WebReply Ask(WebRequest request)
    {
        var reply = game.App.Network.SendAsync(request);
        game.RunUntil(() => reply.IsCompleted, seconds: 70);
        return reply.Result;
    }

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
        server.Dispose();
        Assert.Empty(game.App.Log.Errors);
        GC.SuppressFinalize(this);
    }
}
