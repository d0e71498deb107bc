using System.Globalization;

namespace Vorlet;

/// <summary>The operating system's language and country, in the codes that the game uses.</summary>
static class SystemLocale
{
    public static Settings ApplyTo(Settings settings) =>
        settings with
        {
            Device = settings.Device with { Language = Language, Country = Country },
        };

    /// <summary>The two-letter code, except for Chinese and Portuguese, whose text tables name the variant.</summary>
    static string Language =>
        CultureInfo.CurrentUICulture.Name.Split('-') switch
        {
            [""] => "en",
            ["zh", .. var rest] => rest.Any(static part => part is "Hant" or "TW" or "HK") ? "zh-Hant" : "zh-Hans",
            ["pt", ..] => "pt-BR",
            var parts => parts[0],
        };

    /// <summary>Empty when the system names no region.</summary>
    static string Country =>
        CultureInfo.CurrentCulture is { IsNeutralCulture: false, Name: not "" } culture
            ? new RegionInfo(culture.Name).TwoLetterISORegionName
            : "";
}
