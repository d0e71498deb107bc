namespace Game.Analytics.Bridge;

public static class LocalHelper
{
    static readonly string[] codes =
    [
        "AF",
        "AR",
        "EU",
        "BE",
        "BG",
        "CA",
        "ZH",
        "CS",
        "DA",
        "NL",
        "EN",
        "ET",
        "FO",
        "FI",
        "FR",
        "DE",
        "EL",
        "IW",
        "HU",
        "IS",
        "IN",
        "IT",
        "JA",
        "KO",
        "LV",
        "LT",
        "NO",
        "PL",
        "PT",
        "RO",
        "RU",
        "SH",
        "SK",
        "SL",
        "ES",
        "SV",
        "TH",
        "TR",
        "UK",
        "VI",
    ];

    /// <summary>The device's language in the letters that the services expect, some of which are older than today's.</summary>
    public static string GetLanguage() =>
        App.Current.Device.Language.ToUpperInvariant() switch
        {
            "ZH-HANT" => "ZH_TW",
            var tag => tag.Split('-')[0] switch
            {
                "HE" => "IW",
                "ID" => "IN",
                "NB" or "NN" => "NO",
                "SR" or "HR" or "BS" => "SH",
                var code when codes.Contains(code) => code,
                _ => "EN",
            },
        };
}
