using Vorlet;

namespace Dev.Monkeys;

/// <summary>One data folder and the runs of the game on it. The seed also decides language, country, network and ads.</summary>
sealed class Machine : IDisposable
{
    static readonly string[] languages = ["en", "en", "de", "ar", "ja", "th"];
    static readonly string[] countries = ["US", "US", "DE", "JP"];

    readonly TempFolder folder = new();
    readonly List<LogLine> earlierErrors = [];
    readonly ScreenWatch screens = new();
    readonly PropWatch props = new();
    GameSetup setup;

    public Machine(StartingPoint start, int seed)
    {
        var random = new Random(seed);
        IsOnline = start.NeedsNetwork || seed % 2 == 1;
        setup = new()
        {
            DataFolder = folder.Path,
            Seed = seed,
            Guided = start.Guided,
            Event = start.Event,
            Language = random.Pick(languages),
            Set = start.Guided ? [$"device.country={random.Pick(countries)}", "device.notificationsAllowed=false"] : [],
            Network = Connect,
        };
        if (seed % 4 != 0)
            setup = setup with { AdFill = Settings.Defaults.AdFill };
        Game = TurnOn();
    }

    public HeadlessGame Game { get; private set; }
    public bool IsOnline { get; set; }
    public bool IsSlow { get; set; }

    /// <summary>The errors of all runs.</summary>
    public IEnumerable<LogLine> Errors => earlierErrors.Concat(Game.App.Log.Errors);

    /// <summary>The first thing that the player has lost with a restart, or gained or spent without a report.</summary>
    public string? Loss { get; private set; }

    /// <summary>The first flaw that any frame has shown.</summary>
    public string? Flaw => screens.Fault;

    HeadlessGame TurnOn()
    {
        var game = new HeadlessGame(setup);
        game.FrameEnded += () => screens.Look(game);
        return game;
    }

    SlowConnection Connect(App app) => new(Connections.FromSettings(app), new(setup.Seed), this);

    public void KillAndStart(TimeSpan after)
    {
        earlierErrors.AddRange(Game.App.Log.Errors);
        setup = setup with { Now = Game.App.Clock.Now + after, Seed = setup.Seed + 1, Event = null };
        var before = Belongings.Count();
        CountProps();
        Game.Dispose();
        Game = TurnOn();
        Game.Start();
        foreach (var (name, count) in Belongings.Count())
            if (count < before.GetValueOrDefault(name))
                Loss ??= $"A restart took the player's {name} from {before[name]} to {count}.";
    }

    public void CountProps() => Loss ??= props.FindGap();

    public void QuitAndStart(TimeSpan after)
    {
        Game.App.Close();
        KillAndStart(after);
    }

    public void Dispose()
    {
        Game.Dispose();
        folder.Dispose();
    }
}
