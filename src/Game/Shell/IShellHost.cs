namespace Game.Shell;

/// <summary>What the shell must ask or tell the areas above it, which it cannot name.</summary>
public interface IShellHost
{
    EGameMode CurrentMode { get; }

    /// <summary>The player's experiment group, as it is shown beside the version.</summary>
    string ExperimentId { get; }

    /// <summary>Whether the player's experiment group starts with the music on.</summary>
    bool IsMusicOnByDefault { get; }

    /// <summary>The back key is ignored during the celebration, even by dialogs.</summary>
    bool IsCelebratingRecord { get; }

    /// <summary>
    /// True during a tutorial, and from the start until the first guide is complete. The back key then still closes
    /// dialogs, but does not leave the page.
    /// </summary>
    bool IsTutorialRunning { get; }

    void SetVibrationEnabled(bool enabled);

    void QuitGame();

    /// <summary>Called just before the rating dialog opens.</summary>
    void ReportRatePrompt(UISourceType source);
}
