namespace Game.Foundation.Tools;

public static class SystemLanguageExtensions
{
    // In the order of the languages.
    static readonly string[] countries =
    [
        "ZA",
        "SA",
        "US",
        "BY",
        "BJ",
        "ES",
        "CN",
        "HK",
        "DK",
        "BE",
        "US",
        "EE",
        "FU",
        "FI",
        "FR",
        "DE",
        "JR",
        "IL",
        "HU",
        "IS",
        "ID",
        "IT",
        "JP",
        "KR",
        "LV",
        "LT",
        "NO",
        "PL",
        "PT",
        "RO",
        "RU",
        "SP",
        "SK",
        "SI",
        "ES",
        "SE",
        "TH",
        "TR",
        "UA",
        "VN",
        "CN",
        "CN",
        "US",
    ];

    static readonly string[] europeanUnion =
    [
        "AT",
        "BE",
        "BG",
        "CY",
        "CZ",
        "DE",
        "DK",
        "EE",
        "ES",
        "FI",
        "FR",
        "GB",
        "GR",
        "HR",
        "HU",
        "IE",
        "IT",
        "LT",
        "LU",
        "LV",
        "MT",
        "NL",
        "PL",
        "PT",
        "RO",
        "SE",
        "SI",
        "SK",
    ];

    public static string CountryCode(this SystemLanguage language) =>
        countries.ElementAtOrDefault((int)language) ?? countries[(int)SystemLanguage.Unknown];

    /// <summary>A player whose country is not known is treated with the greater care.</summary>
    public static bool IsEUCountry() =>
        FoundationHost.Current.Country is not { Length: > 0 } country
        || europeanUnion.Contains(country.ToUpperInvariant());
}
