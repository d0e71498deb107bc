/*
 * Checks that a frame restores the game's own number formats after the thread's culture was
 * changed: the N0 format groups digits as the language does, while a plain number keeps its point.
 */
using System.Globalization;
using Vorlet;

namespace Tests;

public sealed class DigitGroupingTests
{
    [Theory]
    [InlineData("en", "1,237,480")]
    [InlineData("de", "1.237.480")]
    [InlineData("ru", "1\u00a0237\u00a0480")]
    [InlineData("hi", "12,37,480")]
    public void Only_grouped_numbers_follow_the_language(string language, string grouped)
    {
        using var folder = new TempFolder();
        using var game = new HeadlessGame(new() { DataFolder = folder.Path, Language = language });
        game.Launch();
        CultureInfo.CurrentCulture = new("hu-HU"); // as the system left the window's thread
        game.App.Frame(0);
        // Interpolation formats with the current culture, which would give a decimal comma under
        // hu-HU.
        Assert.Equal((grouped, "-7480.5"), ($"{1237480:N0}", $"{-7480.5}"));
    }
}
