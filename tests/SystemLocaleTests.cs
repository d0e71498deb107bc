/*
 * Checks how the language is chosen from Linux environment variables, which are passed in as a
 * lookup so that the real environment stays untouched.
 */
using Vorlet;

namespace Tests;

public sealed class SystemLocaleTests
{
    /// <summary>
    /// LC_ALL beats LC_MESSAGES, which beats LANG, and a variable set to nothing is skipped.
    /// LANGUAGE is a list whose first supported entry wins, here "ja" after "nl", but it has no
    /// effect when LANG is C. Chinese is told apart by region.
    /// </summary>
    [Theory]
    [InlineData("en", "")]
    [InlineData("en", "LANG=C.UTF-8 LANGUAGE=de")]
    [InlineData("de", "LANG=de_AT.UTF-8@euro")]
    [InlineData("de", "LANG=fr_FR.UTF-8 LC_MESSAGES=de_DE.UTF-8 LC_ALL=")]
    [InlineData("es", "LANG=fr_FR.UTF-8 LC_MESSAGES=de_DE.UTF-8 LC_ALL=es_ES.UTF-8")]
    [InlineData("ja", "LANG=en_US.UTF-8 LANGUAGE=nl:ja:en")]
    [InlineData("pt-BR", "LANG=pt_PT.UTF-8 LANGUAGE=")]
    [InlineData("zh-Hant", "LANG=zh_MO.UTF-8")]
    [InlineData("zh-Hans", "LANG=zh_SG.UTF-8")]
    public void On_Linux_the_environment_names_the_language(string language, string environment)
    {
        // "LC_ALL=" becomes an entry with an empty value, whereas a variable that is not listed
        // gives null.
        var variables = environment
            .Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(static setting => setting.Split('='))
            .ToDictionary(static pair => pair[0], static pair => pair[1]);
        Assert.Equal(language, SystemLocale.LanguageIn(variables.GetValueOrDefault));
    }
}
