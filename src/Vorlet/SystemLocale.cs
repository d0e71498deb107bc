using System.Globalization;

namespace Vorlet;

/// <summary>The operating system's language and country, in the codes that the game uses.</summary>
public static class SystemLocale
{
    static readonly string[] localeVariables = ["LC_ALL", "LC_MESSAGES", "LANG"];

    public static Settings ApplyTo(Settings settings) =>
        settings with
        {
            Device = settings.Device with { Language = Language, Country = Country },
        };

    static string Language =>
        OperatingSystem.IsLinux()
            ? LanguageIn(Environment.GetEnvironmentVariable)
            : CodeOf(CultureInfo.CurrentUICulture.Name);

    /// <summary>
    /// Reads Linux's environment variables. LANGUAGE lists what the player prefers to the locale's own language, which is
    /// the first that is set of the others.
    /// </summary>
    public static string LanguageIn(Func<string, string?> variable)
    {
        var locale = localeVariables.Select(variable).FirstOrDefault(static value => !string.IsNullOrEmpty(value));
        if (locale == null || CodeOf(locale) is "C" or "POSIX")
            return "en";
        var codes = $"{variable("LANGUAGE")}:{locale}"
            .Split(':', StringSplitOptions.RemoveEmptyEntries)
            .Select(CodeOf)
            .ToList();
        return codes.Find(CommandLine.IsLanguage) ?? codes[0];
    }

    /// <summary>The two-letter code, except for Chinese and Portuguese, whose text tables name the variant.</summary>
    static string CodeOf(string locale) =>
        locale.Split('-', '_', '.', '@') switch
        {
            [""] => "en",
            ["zh", "Hant" or "TW" or "HK" or "MO", ..] => "zh-Hant",
            ["zh", ..] => "zh-Hans",
            ["pt", ..] => "pt-BR",
            var parts => parts[0],
        };

    /// <summary>Empty when the system names no region.</summary>
    static string Country =>
        CultureInfo.CurrentCulture is { IsNeutralCulture: false, Name: not "" } culture
            ? new RegionInfo(culture.Name).TwoLetterISORegionName
            : "";
}
