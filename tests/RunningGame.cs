using System.Globalization;
using Device;
using Game;
using Game.Analytics;
using Microsoft.Extensions.Time.Testing;

namespace Tests;

/// <summary>
/// A fixture with an empty game in a temporary folder, at noon on 10 July 2024. A logged error fails the test unless
/// <see cref="TakeErrors"/> removes it.
/// </summary>
public abstract class RunningGame : IDisposable
{
    readonly bool ownContent;
    Settings settings = Settings.Defaults;
    readonly TempFolder temp = new();
    protected readonly FakeTimeProvider WallClock = new(new(2024, 7, 10, 12, 0, 0, TimeSpan.Zero));
    protected HeadlessHost Game { get; private set; }
    protected string Folder => temp.Path;
    protected App App => Game.App;

    /// <param name="ownContent">Loads content from the test's folder instead of the built content.</param>
    protected RunningGame(bool ownContent = false)
    {
        this.ownContent = ownContent;
        Game = Launch();
    }

    HeadlessHost Launch()
    {
        var setup = new AppSetup
        {
            DataFolder = Folder,
            WallClock = WallClock,
            Seed = 7,
            Settings = settings,
        };
        var app = new App(ownContent ? setup with { ContentFolder = Folder } : setup);
        DeviceServices.Connect(app);
        GameInit.ConnectLayers();
        GameAnalytics.Init(new());
        return new(app);
    }

    protected void SetTime(string time) =>
        WallClock.AdjustTime(DateTimeOffset.Parse(time + "Z", CultureInfo.InvariantCulture));

    /// <summary>Runs one frame per second and advances the wall clock with it.</summary>
    protected void PassTime(TimeSpan time)
    {
        for (var n = (int)time.TotalSeconds; n > 0; n--)
        {
            WallClock.Advance(TimeSpan.FromSeconds(1));
            App.Frame(1);
        }
    }

    /// <summary>
    /// Runs one more frame so that its saves are written, then kills the game and starts another on the same folder.
    /// </summary>
    /// <param name="overrides">Settings that change from this start on, each as <c>name=value</c>.</param>
    protected void Restart(params string[] overrides)
    {
        settings = settings.With(overrides);
        Game.Run(0);
        Game.Dispose();
        Game = Launch();
    }

    protected string[] TakeErrors() => Game.TakeErrors();

    public void Dispose()
    {
        var errors = TakeErrors();
        Game.Dispose();
        temp.Dispose();
        Assert.Empty(errors);
        GC.SuppressFinalize(this);
    }
}
