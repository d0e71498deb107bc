namespace Engine.Configuration;

/// <summary>What the game may know about the machine. The values are those of a phone.</summary>
public sealed record DeviceProfile
{
    /// <summary>A code from <c>content/texts/languages.json</c>; an unknown one falls back to English.</summary>
    public required string Language { get; init; }

    /// <summary>The two-letter country code in upper case, or empty if the system does not report one.</summary>
    public required string Country { get; init; }
    public required string Model { get; init; }
    public required string System { get; init; }

    /// <summary>The version of the phone's system; from 33 on, notifications need the player's permission.</summary>
    public required int SystemLevel { get; init; }

    /// <summary>Grants that permission from the start, so that nobody asks for it.</summary>
    public required bool NotificationsAllowed { get; init; }
    public required float DotsPerInch { get; init; }
    public required bool Tablet { get; init; }
    public required SafeArea SafeArea { get; init; }
}

/// <summary>The insets that the system covers, in canvas units.</summary>
public sealed record SafeArea(float Left, float Bottom, float Right, float Top);
