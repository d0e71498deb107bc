/*
 * Turns dotted version text into three numbers and compares two versions part by part, so that
 * 3.10 ranks above 3.9, which a comparison of the texts would get wrong.
 */
using System.Globalization;

namespace Game.Foundation;

public static class VersionTools
{
    public readonly record struct GameVersion(int Major, int Minor, int Patch)
    {
        /// <summary>Parses a text such as "3.1"; a missing or non-numeric part counts as 0.</summary>
        public GameVersion(string? text)
            : this(PartOf(text, 0), PartOf(text, 1), PartOf(text, 2)) { }

        static int PartOf(string? text, int index) =>
            text?.Split('.') is { } parts
            && index < parts.Length
            && int.TryParse(parts[index], CultureInfo.InvariantCulture, out var part)
                ? part
                : 0;
    }

    /// <summary>
    /// The first argument is the one under test: 3.1.0 against 3.0.9 gives true, since the minor
    /// parts decide before the patches count.
    /// </summary>
    public static bool IsSameOrLater(GameVersion rhs, GameVersion lhs) =>
        (rhs.Major, rhs.Minor, rhs.Patch).CompareTo((lhs.Major, lhs.Minor, lhs.Patch)) >= 0;
}
