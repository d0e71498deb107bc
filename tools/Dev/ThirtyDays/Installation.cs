using Engine.Web;
using Vorlet;

namespace Dev.ThirtyDays;

/// <summary>One data folder with its own server, and the runs of the game on it. The wall clock goes on between them.</summary>
sealed class Installation(int seed, string language) : IDisposable
{
    static readonly DateTime FirstDay = new(2026, 5, 14);

    readonly TempFolder folder = new();
    HeadlessGame? running;
    Day today = null!;
    int starts;

    /// <summary>Raised for each run before its first frame.</summary>
    public event Action<HeadlessGame>? Launched;

    /// <summary>Raised before a run ends, while it can still be looked at.</summary>
    public event Action? Ending;

    public HeadlessGame Game => running!;

    public void Begin(Day day)
    {
        var wasOffline = today?.Offline;
        today = day;
        var time = FirstDay.AddDays(day.Number - 1) + day.At;
        if (running == null)
        {
            Start(time);
            return;
        }
        if (day.Offline != wasOffline)
        {
            Game.App.Network.Use(new NoConnection()); // ends the server before another starts on its folder
            Game.App.Network.Use(Connect(Game.App));
        }
        Game.SkipTime(time - Game.App.Clock.Now);
        Game.App.Pause(false);
        Game.Run(seconds: 2);
    }

    public void EndDay()
    {
        if (today.Night == Night.Minimised)
            Game.App.Pause(true);
        else
            End(saving: today.Night == Night.Quit);
    }

    public void KillAndStart()
    {
        var now = Game.App.Clock.Now;
        End(saving: false);
        Start(now.AddSeconds(10));
    }

    public void MinimiseAndRestore()
    {
        Game.App.Focus(false);
        Game.App.Pause(true);
        Game.Run(seconds: .5f);
        Game.App.Pause(false);
        Game.App.Focus(true);
    }

    void Start(DateTime now)
    {
        running = new(
            new()
            {
                DataFolder = folder.Path,
                Seed = seed * 1000 + starts++,
                Now = now,
                Language = language,
                Guided = true,
                Set = ["device.notificationsAllowed=false", "server.storeHost=https://example.org"],
                Network = Connect,
                AdFill = Settings.Defaults.AdFill,
            }
        );
        Launched?.Invoke(running);
        running.Start();
    }

    IConnection Connect(App app) => today.Offline ? new NoConnection() : Connections.FromSettings(app);

    void End(bool saving)
    {
        if (saving)
            Game.App.Close();
        Ending?.Invoke();
        Game.Dispose();
        running = null;
    }

    public void Dispose()
    {
        running?.Dispose();
        folder.Dispose();
    }
}
