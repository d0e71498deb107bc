namespace Engine;

/// <summary>What the game may know about the machine.</summary>
public sealed record DeviceProfile
{
    /// <summary>A code from <c>content/texts/languages.json</c>; an unknown one falls back to English.</summary>
    public string Language { get; init; } = "en";

    /// <summary>The two-letter country code in upper case, or empty if the system does not report one.</summary>
    public string Country { get; init; } = "US";
    public string Model { get; init; } = "Desktop";
    public string System { get; init; } = "Linux";
    public float DotsPerInch { get; init; } = 160;
    public bool Tablet { get; init; }

    /// <summary>The insets that the system covers, in canvas units: left, bottom, right, top.</summary>
    public Vector4 SafeArea { get; init; }
}
