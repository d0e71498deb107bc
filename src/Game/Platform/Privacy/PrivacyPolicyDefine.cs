namespace Game.Platform.Privacy;

public static class PrivacyPolicyDefine
{
    /// <summary>The countries that always need consent: the European Economic Area, Britain and Brazil.</summary>
    // csharpier-ignore
    public static readonly IReadOnlyList<string> ForceShowCountryList =
    [
        "AT", "BE", "BG", "HR", "DK", "PT", "DE", "FI", "SE", "LV", "GR", "SK", "SI", "LT", "LU", "IE",
        "ES", "EE", "FR", "PL", "HU", "NL", "IT", "RO", "CZ", "CY", "MT", "LI", "IS", "NO", "GB", "BR",
    ];
}
