using static System.Environment;

namespace Vorlet;

/// <summary>What the command line asks for; an option that was not given is null.</summary>
public sealed record LaunchOptions
{
    /// <summary>Where the game in a window keeps its progress unless it is given a folder.</summary>
    public static string PlayersFolder =>
        Path.Combine(GetFolderPath(SpecialFolder.ApplicationData, SpecialFolderOption.DoNotVerify), "Vorlet");

    public string? DataFolder { get; init; }

    /// <summary>Overrides of the settings, each as <c>name=value</c>.</summary>
    public IReadOnlyList<string> Set { get; init; } = [];
    public int? Seed { get; init; }
    public string Link { get; init; } = "";

    /// <summary>Runs the server alone, and no game.</summary>
    public bool Serve { get; init; }

    /// <summary>With a script the game opens no window.</summary>
    public string? Script { get; init; }

    /// <summary>The script meets the guides of a fresh install, as the game in a window always does.</summary>
    public bool Guided { get; init; }

    /// <inheritdoc cref="GameSetup.Event"/>
    public string? Event { get; init; }
    public required string PictureFolder { get; init; }
    public string? AudioFile { get; init; }
}
