/*
 * Maps a language to a two-letter country code and tells whether the player's country is on a
 * fixed list. The two do not feed each other: IsEUCountry reads the country from FoundationHost,
 * not from the language. A change to the language table therefore leaves the EU check as it is.
 */
namespace Game.Foundation.Tools;

/// <summary>
/// Entries of europeanUnion must be upper case: the host's country is upper-cased by invariant
/// rules and then compared exactly, so "de" matches "DE" whatever the system's culture.
/// </summary>
public static class SystemLanguageExtensions
{
    // csharpier-ignore
    static readonly string[] europeanUnion =
    [
        "AT", "BE", "BG", "CY", "CZ", "DE", "DK", "EE", "ES", "FI", "FR", "GB", "GR", "HR",
        "HU", "IE", "IT", "LT", "LU", "LV", "MT", "NL", "PL", "PT", "RO", "SE", "SI", "SK",
    ];

    /// <summary>
    /// Codes are not unique, so a language cannot be recovered from one: the three Chinese values
    /// give CN, and both Catalan and Spanish give ES. The last arm returns US for a value without
    /// its own arm, where the switch would otherwise throw.
    /// </summary>
    public static string CountryCode(this SystemLanguage language) =>
        language switch
        {
            SystemLanguage.Afrikaans => "ZA",
            SystemLanguage.Arabic => "SA",
            SystemLanguage.Basque => "US",
            SystemLanguage.Belarusian => "BY",
            SystemLanguage.Bulgarian => "BJ",
            SystemLanguage.Catalan => "ES",
            SystemLanguage.Chinese => "CN",
            SystemLanguage.Czech => "HK",
            SystemLanguage.Danish => "DK",
            SystemLanguage.Dutch => "BE",
            SystemLanguage.English => "US",
            SystemLanguage.Estonian => "EE",
            SystemLanguage.Faroese => "FU",
            SystemLanguage.Finnish => "FI",
            SystemLanguage.French => "FR",
            SystemLanguage.German => "DE",
            SystemLanguage.Greek => "JR",
            SystemLanguage.Hebrew => "IL",
            SystemLanguage.Hungarian => "HU",
            SystemLanguage.Icelandic => "IS",
            SystemLanguage.Indonesian => "ID",
            SystemLanguage.Italian => "IT",
            SystemLanguage.Japanese => "JP",
            SystemLanguage.Korean => "KR",
            SystemLanguage.Latvian => "LV",
            SystemLanguage.Lithuanian => "LT",
            SystemLanguage.Norwegian => "NO",
            SystemLanguage.Polish => "PL",
            SystemLanguage.Portuguese => "PT",
            SystemLanguage.Romanian => "RO",
            SystemLanguage.Russian => "RU",
            SystemLanguage.SerboCroatian => "SP",
            SystemLanguage.Slovak => "SK",
            SystemLanguage.Slovenian => "SI",
            SystemLanguage.Spanish => "ES",
            SystemLanguage.Swedish => "SE",
            SystemLanguage.Thai => "TH",
            SystemLanguage.Turkish => "TR",
            SystemLanguage.Ukrainian => "UA",
            SystemLanguage.Vietnamese => "VN",
            SystemLanguage.ChineseSimplified => "CN",
            SystemLanguage.ChineseTraditional => "CN",
            _ => "US",
        };

    /// <summary>An unknown country counts as EU, where the stricter privacy rules apply.</summary>
    public static bool IsEUCountry() =>
        FoundationHost.Current.Country is not { Length: > 0 } country
        || europeanUnion.Contains(country.ToUpperInvariant());
}
