namespace Engine.Configuration;

/// <summary>
/// What can be chosen without changing the program. Every member has its default in <c>content/settings.json</c>, and
/// its name is its path there: <c>Settings.Defaults.With("device.country=DE")</c>.
/// </summary>
public sealed record Settings
{
    /// <summary>The name of the player's own file in the data folder.</summary>
    public const string FileName = "settings.json";

    public static Settings Defaults { get; } = SettingsReader.ReadDefaults();

    /// <summary>Switches the debug console on.</summary>
    public required bool Debug { get; init; }
    public required ServerSettings Server { get; init; }
    public required DeviceProfile Device { get; init; }
    public required ServiceKeys Keys { get; init; }
    public required AdFill AdFill { get; init; }

    /// <summary>How long the ad service has no interstitial after one was shown.</summary>
    public required int SecondsBetweenInterstitials { get; init; }

    /// <summary>Applies overrides of the form <c>name=value</c>, in order.</summary>
    /// <exception cref="FormatException">A setting is wrong; the message names it.</exception>
    public Settings With(params IEnumerable<string> overrides) => overrides.Aggregate(this, SettingsReader.Apply);

    /// <summary>Applies the player's file, if the folder has one.</summary>
    /// <exception cref="FormatException">A setting is wrong; the message names it and the file.</exception>
    public Settings WithFileIn(string dataFolder) =>
        Path.Combine(dataFolder, FileName) is var path && File.Exists(path)
            ? SettingsReader.ApplyFile(this, path)
            : this;
}

/// <param name="Address">The game server's base address. Empty for the server that runs inside the game.</param>
/// <param name="FileHost">The static file host's base address. Empty for the game server.</param>
/// <param name="StoreHost">The base address of the game's store page. Empty for the game server.</param>
public sealed record ServerSettings(string Address, string FileHost, string StoreHost);

/// <summary>Whether the ad service has an ad of each kind to give.</summary>
public sealed record AdFill(bool Banner, bool Interstitial, bool Rewarded);

/// <summary>The keys and secrets of the services that the game talks to.</summary>
public sealed record ServiceKeys
{
    public required string FeedbackApiKey { get; init; }
    public required string FeedbackSecret { get; init; }
    public required string AdProductionId { get; init; }

    /// <summary>The attribution service's name for the ad network whose players get revenue events.</summary>
    public required string AdRevenueMediaSource { get; init; }
    public required string HelpAppKey { get; init; }
    public required string HelpAppId { get; init; }
    public required string HelpDomain { get; init; }

    /// <summary>The ids of the advertising campaigns that count as low, separated by commas.</summary>
    public required string LowCampaignIds { get; init; }

    // A record prints its members, and these must not reach a log.
    public override string ToString() => nameof(ServiceKeys);
}
