/*
 * Translates a term, skipping the lookup when it is null or empty.
 */
namespace Game.Foundation.Tools;

public static class LocalizationUtil
{
    public static string TranslationOrEmpty(string? term) => string.IsNullOrEmpty(term) ? "" : App.Current.Terms[term];
}
