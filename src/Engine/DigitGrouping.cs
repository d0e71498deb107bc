using System.Globalization;

namespace Engine;

/// <summary>How each language groups the digits of large numbers.</summary>
static class DigitGrouping
{
    /// <summary>
    /// The invariant culture with the language's grouping. It is the game thread's culture, so <c>$"{score:N0}"</c>
    /// reads right on screen, while what is saved or sent is the same in every language.
    /// </summary>
    public static CultureInfo CultureFor(string language)
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.NumberFormat.NumberGroupSeparator = language switch
        {
            "de" or "es" or "id" or "pt-BR" or "tr" or "vi" => ".",
            "fr" or "ru" => "\u00a0",
            _ => ",",
        };
        if (language == "hi")
            culture.NumberFormat.NumberGroupSizes = [3, 2];
        return CultureInfo.ReadOnly(culture);
    }
}
