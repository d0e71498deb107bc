/*
 * Checks what the server's database holds after it was killed or its file was replaced. Files are
 * copied while a connection is still open, which leaves them as a kill would, and the copy is then
 * opened like any server folder. PlayersIn does the opening, so recovery has run before it counts.
 */
using Server;

namespace Tests.Server;

public sealed class DatabaseTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    string At(string name) => Path.Combine(folder.Path, name);

    Database Open(string name) => new(new() { Folder = At(name) });

    /// <summary>
    /// The recursive query counts from 1 to the wanted number and adds a row with a random id for
    /// each. The name stands without quotes because Execute passes the inserted values as
    /// parameters.
    /// </summary>
    static void AddPlayers(Sql sql, string name, int count) =>
        sql.Execute(
            $"""
            WITH numbers (i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM numbers WHERE i < {count})
            INSERT INTO players SELECT hex(randomblob(16)), {name} FROM numbers
            """
        );

    /// <summary>The files of an open database are copied as a kill would leave them.</summary>
    void CopyFiles(string from, string to)
    {
        Directory.CreateDirectory(At(to));
        foreach (var file in Directory.GetFiles(At(from)))
            File.Copy(file, Path.Combine(At(to), Path.GetFileName(file)));
    }

    /// <summary>How many players a server finds under each name when it starts in the folder.</summary>
    string PlayersIn(string name)
    {
        using var database = Open(name);
        using var sql = database.Open();
        var found = sql.All(
            $"SELECT name, count(*) FROM players GROUP BY name ORDER BY name",
            row => $"{row.GetString(0)} {row.GetInt32(1)}"
        );
        // A damaged file could still give the right counts, so its structure is checked as well.
        Assert.Equal(["ok"], sql.All($"PRAGMA integrity_check", row => row.GetString(0)));
        return string.Join(", ", found);
    }

    [Fact]
    public void After_a_kill_a_database_holds_what_was_committed_and_an_older_copy_what_it_held()
    {
        using (var database = Open("server"))
        using (var sql = database.Open())
        {
            sql.Execute($"CREATE TABLE players (id TEXT PRIMARY KEY, name TEXT NOT NULL)");
            AddPlayers(sql, "Ada", 200);
        }
        CopyFiles("server", "copy");
        using (var database = Open("server"))
        using (var sql = database.Open())
        {
            AddPlayers(sql, "Bo", 200);
            using var change = sql.BeginTransaction();
            sql.Execute($"PRAGMA cache_size = 20"); // so that the half change reaches the disk
            AddPlayers(sql, "Cy", 2000);
            // Copied while the transaction is open, so the Cy rows must be undone when the copy is
            // opened.
            CopyFiles("server", "killed");
        }
        // The older database file is put among the files that the kill left. Those belong to a
        // later state and must not be applied to it, so only Ada's rows may appear.
        CopyFiles("killed", "replaced");
        File.Copy(At("copy/server.db"), At("replaced/server.db"), overwrite: true);

        Assert.Equal("Ada 200, Bo 200", PlayersIn("killed"));
        Assert.Equal("Ada 200", PlayersIn("replaced"));
    }

    [Fact]
    public void The_log_that_a_killed_earlier_version_left_is_merged_at_the_first_start()
    {
        using (var database = Open("server"))
        using (var sql = database.Open())
        {
            sql.Execute($"PRAGMA journal_mode = WAL");
            sql.Execute($"CREATE TABLE players (id TEXT PRIMARY KEY, name TEXT NOT NULL)");
            AddPlayers(sql, "Ada", 200);
            // The copy has to be made before the connection closes, because SQLite merges and
            // removes the log when the last one does.
            CopyFiles("server", "killed");
        }
        // Without a log in the copy the test would prove nothing.
        Assert.True(File.Exists(At("killed/server.db-wal")));
        Assert.Equal("Ada 200", PlayersIn("killed"));
        // After one start and stop the log has been merged and no side file remains.
        Assert.Equal(["server.db"], Directory.GetFiles(At("killed")).Select(Path.GetFileName));
    }
}
