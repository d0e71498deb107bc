using Engine.Hosting;
using Engine.Web;

namespace Vorlet;

/// <summary>How a <see cref="HeadlessGame"/> starts. The defaults are fixed, so that every run is the same.</summary>
public sealed record GameSetup
{
    public required string DataFolder { get; init; }
    public int Seed { get; init; } = 7;
    public DateTime Now { get; init; } = new(2026, 5, 14, 9, 0, 0);
    public string Language { get; init; } = "en";

    /// <summary>Plays the guides of a fresh install. By default they count as done, and the home page comes first.</summary>
    public bool Guided { get; init; }

    /// <summary>
    /// "climb" or "garden": the player is on day 3 and has that event installed. If the other one runs at
    /// <see cref="Now"/>, the game starts a week later.
    /// </summary>
    public string? Event { get; init; }

    /// <summary>The link that the game is started with.</summary>
    public string Link { get; init; } = "";

    /// <summary>Overrides of the settings, as after <c>--set</c>: <c>["device.country=DE", "debug=true"]</c>.</summary>
    public IReadOnlyList<string> Set { get; init; } = [];

    /// <summary>Without it the game has no network. <see cref="Connections.FromSettings"/> gives it the real one.</summary>
    public Func<App, IConnection> Network { get; init; } = static _ => new NoConnection();

    /// <summary>Which kinds of ad the device has to give, before <see cref="Set"/>. By default none.</summary>
    public AdFill AdFill { get; init; } = new(Banner: false, Interstitial: false, Rewarded: false);

    internal AppSetup ToAppSetup() =>
        new()
        {
            DataFolder = DataFolder,
            Seed = Seed,
            Network = Network,
            Link = Link,
            WallClock = new FrameTimeProvider(Event == null ? Now : InstalledEvent.FirstTimeWith(Event, Now)),
            Settings = (Settings.Defaults with { AdFill = AdFill })
                .With($"device.language={Language}")
                .WithFileIn(DataFolder)
                .With(Set),
        };
}
