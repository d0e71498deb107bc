/*
 * Filters log messages for CrashReporter, which drops a matching error before building a report.
 */
using System.Text.RegularExpressions;

namespace Game.Platform.Crashes;

/// <summary>Recognises the errors that say nothing about the game, and so are not worth a report.</summary>
static partial class CrashNoise
{
    static readonly string[] beginnings =
    [
        "HTTP/1.1 404 Not Found",
        "HTTP/1.1 403 Forbidden",
        "Remote Config",
        "ABTestData Parse Error: ",
        "[PrivacyPolicyManager]",
    ];

    /// <summary>
    /// Needs some text before the colon: "IOException: Disk full." matches, a bare "Disk full."
    /// does not.
    /// </summary>
    [GeneratedRegex(@"^.+:\s?Disk full\.")]
    private static partial Regex DiskFull { get; }

    public static bool Matches(string? message) =>
        string.IsNullOrEmpty(message)
        || IsAnalyticsParseJsonError(message)
        || DiskFull.IsMatch(message)
        || beginnings.Any(beginning => message.StartsWith(beginning, StringComparison.Ordinal));

    /// <summary>
    /// Looks anywhere in the message, unlike the beginnings, which must open it.
    /// </summary>
    static bool IsAnalyticsParseJsonError(string message) => message.Contains("[Analytics] Conversion data: Json");
}
