using Engine.Web;

namespace Engine;

/// <summary>What a game is given from outside. The defaults suit a test.</summary>
public sealed record AppSetup
{
    /// <summary>The folder for saves, preferences and logs.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The folder of built content. The game only reads it.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");
    public int Seed { get; init; } = 1;

    /// <summary>The game's version as "major.minor.patch".</summary>
    public string Version { get; init; } = typeof(AppSetup).Assembly.GetName().Version!.ToString(3);
    public TimeProvider WallClock { get; init; } = TimeProvider.System;
    public Settings Settings { get; init; } = Settings.Defaults;

    /// <summary>The link that the game was started with; empty if there was none.</summary>
    public string Link { get; init; } = "";

    /// <summary>Makes the connection for web requests, at its first use.</summary>
    public Func<App, IConnection> Network { get; init; } = static _ => new NoConnection();
}
