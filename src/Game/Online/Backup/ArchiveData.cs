using System.Text.Json;
using Game.Progression.Bests;
using Game.Progression.Statistics;

namespace Game.Online.Backup;

/// <summary>What a backup holds. The order of the members is the order in the file.</summary>
public sealed record ArchiveData : ICheckedRecord
{
    public const string DateFormat = "MM/dd/yyyy HH:mm:ss";

    const int Version = 1;

    public int data_version { get; init; } = Version;
    public required int score_record { get; init; }
    public required int rotate_count { get; init; }
    public required int key_count { get; init; }
    public string backup_date { get; init; } = "";
    public required TotalScoreStorage total_score { get; init; }
    public required DashStorage dash_storage { get; init; }

    /// <exception cref="JsonException">The file is not a whole and sound archive.</exception>
    public static ArchiveData Parse(byte[] file)
    {
        // Each record is also read alone, where an empty one counts as damage.
        var archive = Json.ReadSaved<ArchiveData>(file);
        var members = Json.Read<JsonElement>(file);
        Json.ReadSaved<TotalScoreStorage>(Json.Write(members.GetProperty(nameof(total_score))));
        Json.ReadSaved<DashStorage>(Json.Write(members.GetProperty(nameof(dash_storage))));
        return archive;
    }

    public bool IsValid() => data_version == Version && score_record >= 0 && rotate_count >= 0 && key_count >= 0;

    public ArchiveShortData ToShortData() => new(data_version, score_record, rotate_count, key_count, backup_date);
}

/// <summary>The summary that the server keeps beside a backup.</summary>
public sealed record ArchiveShortData(
    int data_version,
    int score_record,
    int rotate_count,
    int key_count,
    string? backup_date
);
