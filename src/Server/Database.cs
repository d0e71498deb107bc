using Microsoft.Data.Sqlite;
using static SQLitePCL.raw;

namespace Server;

/// <summary>
/// The server's SQLite file. What has been committed survives a kill.
/// <code>
/// using var sql = database.Open();
/// sql.Execute($"UPDATE players SET name = {name} WHERE id = {id}");
/// </code>
/// </summary>
public sealed class Database : IDisposable
{
    readonly string file;
    readonly string connectionString;

    public Database(ServerOptions options)
    {
        file = Path.Combine(options.Folder, "server.db");
        connectionString = new SqliteConnectionStringBuilder { DataSource = file, ForeignKeys = true }.ToString();
        try
        {
            Prepare();
        }
        catch (SqliteException e) when (e.SqliteErrorCode is SQLITE_CORRUPT or SQLITE_NOTADB)
        {
            if (options.DatabaseSetAside == null)
                throw new IOException(
                    $"The database {file} is damaged: put back a copy of the whole folder, or delete the database and the uploads.",
                    e
                );
            var aside = Path.Combine(options.Folder, $"unreadable-{options.Clock.GetUtcNow():yyyyMMdd-HHmmss}");
            MoveParts(options.Folder, aside);
            Prepare();
            options.DatabaseSetAside(aside);
        }
    }

    void Prepare()
    {
        if (!File.Exists(file))
            PrivateFiles.Write(file, []); // SQLite would let everybody read it, in a folder that the operator has made
        RollbackJournal.DeleteIfNewer(file);
        using var sql = Open();
        // A write-ahead log stays after a kill, and would be merged into an older copy of the database that is put back.
        sql.Execute($"PRAGMA journal_mode = DELETE");
        if (sql.One($"PRAGMA quick_check(1)", row => row.GetString(0)) is not "ok" and var damage)
            throw new SqliteException(damage, SQLITE_CORRUPT);
        sql.Execute($"CREATE TABLE IF NOT EXISTS schema_steps (feature TEXT PRIMARY KEY, done INTEGER NOT NULL)");
    }

    // Uploads without their rows would stay for ever. The damaged file goes last, so a kill repeats all of this.
    void MoveParts(string folder, string aside)
    {
        Dispose();
        PrivateFiles.CreateFolder(aside);
        foreach (var part in (string[])["uploads", "server.db-journal", "server.db-wal", "server.db-shm", "server.db"])
            if (Path.Exists(Path.Combine(folder, part)))
                Directory.Move(Path.Combine(folder, part), Path.Combine(aside, part));
    }

    /// <summary>Takes a connection from the pool. It is for one thread, and for one request at most.</summary>
    public Sql Open() => new(connectionString);

    internal void Migrate(Schema schema)
    {
        using var sql = Open();
        var done = sql.One($"SELECT done FROM schema_steps WHERE feature = {schema.Name}", row => row.GetInt32(0));
        if (done >= schema.Steps.Count)
            return;
        using var transaction = sql.BeginTransaction();
        foreach (var step in schema.Steps.Skip(done))
            sql.ExecuteSchema(step);
        sql.Execute($"INSERT OR REPLACE INTO schema_steps VALUES ({schema.Name}, {schema.Steps.Count})");
        transaction.Commit();
    }

    public void Dispose()
    {
        using var connection = new SqliteConnection(connectionString);
        SqliteConnection.ClearPool(connection);
    }
}
