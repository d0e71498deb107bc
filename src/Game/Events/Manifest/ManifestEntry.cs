/*
 * Turns the server's JSON list of events into typed settings. ListOf checks only the envelope
 * around the list; an entry's values are parsed when they are read, so a malformed one throws
 * there and the schedule can leave out that entry alone. The schedule first reads Override of each
 * entry to find the ids to skip, then the conditions through the indexer, and calls ToSwitch last.
 */
using System.Globalization;
using System.Text.Json;
using Game.Events.Packs;

namespace Game.Events.Manifest;

/// <summary>An entry of the manifest as it was sent. Reading a malformed value throws.</summary>
public readonly struct ManifestEntry(JsonElement json)
{
    const string SoftenedTest = "level84_test";

    /// <summary>Far more than the calendar names. Every running event's pack is fetched.</summary>
    const int MaxEntries = 50;

    /// <summary>Throws a <see cref="JsonException"/> when the text is no manifest.</summary>
    public static List<ManifestEntry> ListOf(string manifest)
    {
        var reply = Json.Read<JsonElement>(manifest);
        // A missing or null status reads as empty text and passes like "0"; the list is still
        // required below.
        var code = Member(Member(reply, "status"), "code").ToString();
        if (code is not ("" or "0"))
            throw new JsonException($"The server refused the manifest with code {code}.");
        var list = Member(Member(reply, "data"), "list");
        // The kind is tested first because GetArrayLength throws an InvalidOperationException for
        // anything but an array. An empty list is accepted.
        if (list.ValueKind != JsonValueKind.Array || list.GetArrayLength() > MaxEntries)
            throw new JsonException($"The manifest has no data.list of at most {MaxEntries} entries.");
        return [.. list.EnumerateArray().Select(static entry => new ManifestEntry(entry))];
    }

    /// <summary>
    /// TryGetProperty throws on anything but an object, hence the test. The default element reads
    /// as empty text and has no members itself, so lookups can be chained without checks between
    /// them.
    /// </summary>
    static JsonElement Member(JsonElement owner, string key) =>
        owner.ValueKind == JsonValueKind.Object && owner.TryGetProperty(key, out var value) ? value : default;

    /// <summary>Any value as text; empty when it is absent.</summary>
    public string this[string key] => Member(json, key).ToString();

    public string IdText => Required("id");
    public int Id => int.Parse(IdText, CultureInfo.InvariantCulture);

    /// <summary>What the entry overrides. The variants of one experiment always yield to its control group.</summary>
    public (int Id, EOverrideType Type) Override
    {
        get
        {
            var stated = (Id: Number("override", 0), Type: Choice("override_type", EOverrideType.Soft));
            if (!this["abtest"].StartsWith(SoftenedTest, StringComparison.Ordinal))
                return stated;
            // Id 30201234 is a variant and overrides 30101234, whatever the entry states. Other
            // ids of the test, such as 30101234 itself, keep their stated target, but a stated
            // Hard becomes Soft.
            var isVariant = IdText is ['3', '0', '2' or '3', '0', ..];
            return (
                isVariant ? int.Parse("3010" + IdText[4..], CultureInfo.InvariantCulture) : stated.Id,
                EOverrideType.Soft
            );
        }
    }

    /// <summary>
    /// Id, type and both times are required; the other settings may be absent. Any value that
    /// cannot be parsed throws, and then the schedule does not cache the manifest either.
    /// </summary>
    public ActivitySwitch ToSwitch() =>
        new()
        {
            Id = Id,
            Name = this["name"],
            Type = Parse<EActivityType>(Required("type")),
            StartTime = Time("start_time"),
            EndTime = Time("end_time"),
            ZipPath = this["resource_zip"],
            ResourceVersion = Number("resource_version", 0),
            UpdatePolicy = Choice("update_policy", EUpdatePolicy.PreInstallOnly),
            OverrideId = Number("override", 0),
            OverrideType = Choice("override_type", EOverrideType.Soft),
            OverrideProgressImportType = Choice("override_progress_import", EImportType.Move),
            OverrideMedalImportType = Choice("override_medal_import", EImportType.Move),
            UpgradeId = Number("upgrade", ActivityUpgradeHelper.GetDefaultUpgradeId(Id)),
            UpgradeProgressImportType = Choice(
                "upgrade_progress_import",
                ActivityUpgradeHelper.GetAbtestId(Id) == 1 ? EImportType.Move : EImportType.ClearOld
            ),
            UpgradeMedalImportType = Choice("upgrade_medal_import", EImportType.Move),
        };

    string Required(string key) =>
        this[key] is { Length: > 0 } text ? text : throw new FormatException($"The entry has no '{key}'.");

    /// <summary>
    /// Only an absent, null or empty value takes the fallback. A stated 0 stays 0, so "upgrade": 0
    /// does not lead to the default upgrade id.
    /// </summary>
    int Number(string key, int fallback) =>
        this[key] == "" ? fallback : int.Parse(this[key], CultureInfo.InvariantCulture);

    T Choice<T>(string key, T fallback)
        where T : struct, Enum => this[key] == "" ? fallback : Parse<T>(this[key]);

    /// <summary>
    /// Accepts a name or a number, so "Move" and "2" mean the same import type. TryParse would also
    /// let an undefined number such as "9" through, which IsDefined rejects.
    /// </summary>
    static T Parse<T>(string text)
        where T : struct, Enum =>
        Enum.TryParse<T>(text, out var value) && Enum.IsDefined(value)
            ? value
            : throw new FormatException($"'{text}' is no {typeof(T).Name}.");

    // The game's timestamps are made from the device's local time, which is also what a text without an offset means.
    long Time(string key)
    {
        // With an offset the result is in UTC and is moved to the clock's zone: 12:00+02:00 is
        // 10:00 UTC, and 18:00 for a clock at +8. Without one the kind is unspecified and 12:00
        // stays 12:00.
        var time = DateTime.Parse(Required(key), CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal);
        if (time.Kind == DateTimeKind.Utc)
            time = TimeZoneInfo.ConvertTimeFromUtc(time, App.Current.Clock.Zone);
        return time.TimestampMs();
    }
}
