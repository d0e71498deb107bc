namespace Game.Foundation;

/// <summary>Everything that Foundation asks of, or reports to, the areas above it.</summary>
public interface IFoundationHost
{
    /// <summary>The player's country code, in any case; empty when it is unknown.</summary>
    string Country { get; }

    bool IsTablet { get; }

    /// <summary>True when an experiment takes the holder away, which selects another guide table.</summary>
    bool IsHolderForbidden { get; }

    /// <summary>
    /// The JSON with which an experiment replaces the ad value table; null or empty when there is none.
    /// </summary>
    string? AdValueOverride { get; }

    /// <summary>Called with an exception that a scheduled action threw; the game goes on.</summary>
    void ReportException(Exception exception);

    /// <summary>Called when the game's day changes, after all listeners of the day-changed event.</summary>
    void OnDayChanged();
}
