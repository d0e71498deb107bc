using Server.Routes;

namespace Server.Accounts;

/// <summary>Each player's one backup: the file that holds it, and a summary to show before it is fetched.</summary>
public sealed class ArchiveRoutes(Database database, UploadRoutes uploads) : IRoutes
{
    const string Path = "/vorlet/v1/user_archive";
    const int MaxDateLength = 40;

    readonly Lock replacing = new();

    sealed record Archive(string ArchiveUrl, Summary? ArchiveData);

    sealed record Summary(int DataVersion, int ScoreRecord, int RotateCount, int KeyCount, string BackupDate);

    // The file's id is kept instead of its address, so a backup outlasts a change of the server's address.
    public Schema Schema =>
        new(
            "ArchiveRoutes",
            """
            CREATE TABLE archives (
                player TEXT PRIMARY KEY,
                file TEXT NOT NULL,
                version INTEGER NOT NULL,
                score INTEGER NOT NULL,
                rotations INTEGER NOT NULL,
                keys INTEGER NOT NULL,
                date TEXT NOT NULL);
            """
        );

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapGet(Path, Read);
        routes.MapPost(Path, Replace);
    }

    IResult Read(Player player)
    {
        using var sql = database.Open();
        var archive = sql.One(
            $"SELECT file, version, score, rotations, keys, date FROM archives WHERE player = {player.Id}",
            row => new Archive(
                uploads.AddressOf(row.GetGuid(0)),
                new(row.GetInt32(1), row.GetInt32(2), row.GetInt32(3), row.GetInt32(4), row.GetString(5))
            )
        );
        return Envelope.Ok(archive ?? new("", null));
    }

    IResult Replace(Player player, Archive archive)
    {
        if (archive.ArchiveData is not { BackupDate.Length: <= MaxDateLength } summary)
            throw Refusal.BadBody("The summary is missing or too long.");

        // One at a time, or a backup could name a file that another is about to delete.
        lock (replacing)
        {
            var file =
                uploads.OwnFileAt(player, archive.ArchiveUrl) ?? throw Refusal.Forbidden("The file is not yours.");
            using var sql = database.Open();
            var replaced = sql.One<Guid?>(
                $"SELECT file FROM archives WHERE player = {player.Id}",
                row => row.GetGuid(0)
            );
            sql.Execute(
                $"""
                INSERT OR REPLACE INTO archives VALUES ({player.Id}, {file}, {summary.DataVersion},
                    {summary.ScoreRecord}, {summary.RotateCount}, {summary.KeyCount}, {summary.BackupDate})
                """
            );
            if (replaced is { } old && old != file)
                uploads.Delete(old);
        }
        return Envelope.Ok(archive);
    }
}
