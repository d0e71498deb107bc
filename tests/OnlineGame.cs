using Engine.Web;

namespace Tests;

/// <summary>A <see cref="StartedGame"/> with a real server, which outlives the game's restarts.</summary>
public abstract class OnlineGame(params string[] settings) : StartedGame(settings)
{
    protected readonly TestServer server = new();

    protected override IConnection Connect(App app) => server.Connect(app);

    public override void Dispose()
    {
        using (server)
            base.Dispose();
        GC.SuppressFinalize(this);
    }
}
