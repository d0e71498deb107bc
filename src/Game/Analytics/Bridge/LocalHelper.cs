namespace Game.Analytics.Bridge;

public static class LocalHelper
{
    // csharpier-ignore
    static readonly string[] codes =
    [
        "AF", "AR", "EU", "BG", "CA", "ZH", "CS", "DA", "NL", "EN", "ET", "FO", "FI",
        "FR", "DE", "EL", "IW", "HU", "IS", "IN", "IT", "JA", "KO", "LV", "LT", "NO", "PL",
        "PT", "RO", "RU", "SH", "SK", "SL", "ES", "SV", "TH", "TR", "UK", "VI",
    ];

    /// <summary>
    /// Returns the device's language as the code that the services expect, including legacy codes like IW.
    /// </summary>
    public static string GetLanguage() =>
        App.Current.Device.Language.ToUpperInvariant() switch
        {
            "ZH-HANT" => "ZH_TW",
            var tag => tag.Split('-')[0] switch
            {
                "BE" => "BY",
                "HE" => "IW",
                "ID" => "IN",
                "NB" or "NN" => "NO",
                "SR" or "HR" or "BS" => "SH",
                var code when codes.Contains(code) => code,
                _ => "EN",
            },
        };
}
