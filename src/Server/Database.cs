using Microsoft.Data.Sqlite;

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
    readonly string connectionString;

    public Database(ServerOptions options)
    {
        var file = Path.Combine(options.Folder, "server.db");
        if (!File.Exists(file))
            PrivateFiles.Write(file, []); // SQLite would let everybody read it, in a folder that the operator has made
        connectionString = new SqliteConnectionStringBuilder { DataSource = file, ForeignKeys = true }.ToString();
        using var sql = Open();
        sql.Execute($"PRAGMA journal_mode = WAL");
        sql.Execute($"CREATE TABLE IF NOT EXISTS schema_steps (feature TEXT PRIMARY KEY, done INTEGER NOT NULL)");
    }

    /// <summary>Takes a connection from the pool. It is for one thread, and for one request at most.</summary>
    public Sql Open() => new(connectionString);

    internal void Migrate(string feature, IReadOnlyList<string> steps)
    {
        using var sql = Open();
        var done = sql.One($"SELECT done FROM schema_steps WHERE feature = {feature}", row => row.GetInt32(0));
        if (done >= steps.Count)
            return;
        using var transaction = sql.BeginTransaction();
        foreach (var step in steps.Skip(done))
            sql.ExecuteSchema(step);
        sql.Execute($"INSERT OR REPLACE INTO schema_steps VALUES ({feature}, {steps.Count})");
        transaction.Commit();
    }

    public void Dispose()
    {
        using var connection = new SqliteConnection(connectionString);
        SqliteConnection.ClearPool(connection);
    }
}
