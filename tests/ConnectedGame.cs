namespace Tests;

/// <summary>A fixture with an empty game and a real server, for tests of requests that need no screens.</summary>
public abstract class ConnectedGame : IDisposable
{
    readonly TempFolder temp = new();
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

    protected string folder => temp.Path;

    protected string Address => game.App.Network.ServerAddress;

    public void Dispose()
    {
        game.Dispose();
        temp.Dispose();
        server.Dispose();
        Assert.Empty(game.App.Log.Errors);
        GC.SuppressFinalize(this);
    }
}
