using System.Globalization;
using System.Text.Json;

namespace Server;

/// <summary>An entry of the manifest of timed events.</summary>
/// <param name="Upgrade">"0", because no event takes over from an earlier one.</param>
public sealed record EventEntry(
    int Id,
    string Name,
    string Type,
    string StartTime,
    string EndTime,
    int ResourceVersion,
    string ResourceZip,
    string Upgrade = "0"
);

/// <summary>
/// One event a week, from Monday to Monday in UTC, the packs in turn. Each week has an id of its own, so every run of
/// a pack starts at its first level and earns its own medals.
/// </summary>
public sealed class EventCalendar(string contentFolder, string serverAddress)
{
    public const string PackRoute = "/vorlet/v1/activity/packs/";
    const int FirstId = 30_000_000;

    static readonly DateTimeOffset FirstMonday = new(2020, 1, 13, 0, 0, 0, TimeSpan.Zero);
    static readonly TimeSpan Week = TimeSpan.FromDays(7);
    static readonly string[] Packs = ["climb", "garden"];

    /// <summary>What the content build writes beside a pack's archive.</summary>
    sealed record BuiltPack(string Type, int Version);

    /// <summary>A clock that is set before the first Monday gives a negative week, which is an event like any other.</summary>
    public static int WeekAt(DateTimeOffset time) => (int)Math.Floor((time - FirstMonday) / Week);

    public static int IdOf(int week) => FirstId + week;

    public static string PackOf(int week) => Packs[Math.Abs(week % Packs.Length)];

    /// <summary>The pack's archive, or null if there is no such pack.</summary>
    public string? ZipOf(string pack) => Packs.Contains(pack) ? PathOf(pack + ".zip") : null;

    /// <summary>Last week's event, which players may still have to close, this week's and next week's.</summary>
    public EventEntry[] Around(DateTimeOffset now) => [.. Enumerable.Range(WeekAt(now) - 1, 3).Select(EntryOf)];

    EventEntry EntryOf(int week)
    {
        var pack = PackOf(week);
        var built = JsonSerializer.Deserialize<BuiltPack>(File.ReadAllBytes(PathOf(pack + ".json")))!;
        var zip = $"{serverAddress}{PackRoute}{pack}.zip";
        return new(IdOf(week), pack, built.Type, StartOf(week), StartOf(week + 1), built.Version, zip);
    }

    static string StartOf(int week) =>
        (FirstMonday + week * Week).ToString("yyyy-MM-ddTHH:mm:sszzz", CultureInfo.InvariantCulture);

    string PathOf(string file) => Path.GetFullPath(Path.Combine(contentFolder, "events", file));
}
