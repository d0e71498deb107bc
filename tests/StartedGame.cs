using Engine.Web;
using Vorlet;

namespace Tests;

/// <summary>A fixture with the whole game started and on its first page. A logged error fails the test.</summary>
public abstract class StartedGame : IDisposable
{
    readonly TempFolder temp = new();
    protected HeadlessGame game;

    /// <summary>Overrides of the settings for the next start, each as <c>name=value</c>.</summary>
    protected string[] settings;

    protected StartedGame(params string[] settings)
    {
        this.settings = settings;
        game = Begin();
    }

    protected string folder => temp.Path;

    /// <inheritdoc cref="GameSetup.Guided"/>
    protected virtual bool Guided => false;

    /// <inheritdoc cref="GameSetup.Event"/>
    protected virtual string? Event => null;

    protected virtual HeadlessGame Begin()
    {
        var started = Launched();
        started.Start();
        if (UIManager.Instance.IsUIOpened(UIType.TotalScoreBubble))
            UIManager.Instance.Close(UIType.TotalScoreBubble); // it would take the first Escape
        return started;
    }

    protected HeadlessGame Launched() =>
        new(
            new()
            {
                DataFolder = folder,
                Set = settings,
                Guided = Guided,
                Event = Event,
                Network = Connect,
            }
        );

    /// <summary>No network. <see cref="OnlineGame"/> has one.</summary>
    protected virtual IConnection Connect(App app) => new NoConnection();

    /// <summary>Kills the game and starts it again on the same folder.</summary>
    protected void KillAndStart()
    {
        game.Dispose();
        game = Begin();
    }

    public virtual void Dispose()
    {
        var errors = game.TakeErrors();
        game.Dispose();
        temp.Dispose();
        Assert.Empty(errors);
        GC.SuppressFinalize(this);
    }
}
