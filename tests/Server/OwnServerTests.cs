/*
 * Checks the server that a game runs for itself out of its own data folder. Game builds a headless
 * game on a named subfolder, and AskForAPage sends it one request and expects the answer after a
 * single Run(0). Using a name again after disposing the first game amounts to a restart, which is
 * how the tests see what was kept on disk. Other tests damage or block files under the server
 * folder before the start, or use the server's storage, key and database classes directly. The
 * last test swaps in a TestServer to compare start times.
 */
using Engine.Web;
using Game;
using Game.Online.Accounts;
using Server;
using Vorlet;

namespace Tests.Server;

public sealed class OwnServerTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// The name selects the data folder, so the same name gives the same server folder, port file
    /// and database. Dispose the earlier game before taking its name again. Without a network
    /// argument the connection comes from the settings, which here leads to the game's own server.
    /// </summary>
    HeadlessGame Game(string name, Func<App, IConnection>? network = null) =>
        new(new() { DataFolder = Path.Combine(folder.Path, name), Network = network ?? Connections.FromSettings });

    static WebReply AskForAPage(HeadlessHost game)
    {
        var reply = game.App.Network.SendAsync(WebRequest.Get(game.App.Network.ServerAddress + "/tos.html"));
        game.Run(0);
        // Asserting completion first keeps Result from blocking the test when no reply has come.
        Assert.True(reply.IsCompleted);
        return reply.Result;
    }

    [Fact]
    public void The_first_request_of_every_start_is_answered_at_the_folders_own_address()
    {
        string address;
        using (var first = Game("a"))
        {
            address = first.App.Network.ServerAddress;
            Assert.Equal(200, AskForAPage(first).Status);
        }
        // The first game is disposed by now, so its port is free again. Comparing the address as
        // well as the status shows that the port was remembered and not picked anew.
        using var second = Game("a");
        Assert.Equal((200, address), (AskForAPage(second).Status, second.App.Network.ServerAddress));

        // A copied folder remembers a port that is taken.
        Directory.CreateDirectory(Path.Combine(folder.Path, "copy", "server"));
        File.Copy(
            Path.Combine(folder.Path, "a", "server", "port"),
            Path.Combine(folder.Path, "copy", "server", "port")
        );
        // The second game is still running and holds the port, so the copy has to move to another
        // one and still answer its first request.
        using var copy = Game("copy");
        Assert.Equal(200, AskForAPage(copy).Status);
        Assert.NotEqual(address, copy.App.Network.ServerAddress);
    }

    [Fact]
    public void A_server_that_cannot_start_leaves_the_game_offline()
    {
        Directory.CreateDirectory(Path.Combine(folder.Path, "a"));
        // A plain file with the folder's name makes it impossible to create the server folder. The
        // game must then report a network error for the request and log no error of its own.
        File.WriteAllText(Path.Combine(folder.Path, "a", "server"), "in the way");
        using var game = Game("a");
        Assert.True(AskForAPage(game).IsNetworkError);
        Assert.Empty(game.App.Log.Errors);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(8192)]
    public void A_damaged_database_is_set_aside_with_its_uploads_and_the_player_is_told(int damagedFrom)
    {
        // A complete first run creates a real database to damage.
        using (var first = Game("a"))
            Assert.Equal(200, AskForAPage(first).Status);
        var server = Path.Combine(folder.Path, "a", "server");
        Directory.CreateDirectory(Path.Combine(server, "uploads"));
        File.WriteAllText(Path.Combine(server, "uploads", "backup.dat"), "");
        var database = File.ReadAllBytes(Path.Combine(server, "server.db"));
        // With 0 the whole file is overwritten, header included. With 8192 the first 8192 bytes
        // stay intact, so the damage lies further in. AsSpan throws if the database is shorter
        // than that.
        database.AsSpan(damagedFrom).Fill((byte)'x');
        File.WriteAllBytes(Path.Combine(server, "server.db"), database);

        using var game = Game("a");
        game.Start();
        Assert.Equal(200, AskForAPage(game).Status);
        game.RunUntil(() => game.All<PageText>().Any(text => text.Value == TextString.server_reset_des));
        // Single demands exactly one folder set aside. The byte comparison after it shows that the
        // damaged database was moved as it was, not repaired or rewritten.
        var aside = Assert.Single(Directory.GetDirectories(server, "unreadable-*"));
        Assert.Equal(database, File.ReadAllBytes(Path.Combine(aside, "server.db")));
        Assert.True(File.Exists(Path.Combine(aside, "uploads", "backup.dat")));
        Assert.Empty(game.App.Log.Errors);
    }

    [Fact]
    public void Nothing_half_written_stays_on_the_disk()
    {
        var options = new ServerOptions { Folder = Path.Combine(folder.Path, "a", "server") };
        var files = new FileStorage(options, "uploads", ".dat");
        // A directory stands where the finished file belongs, so Save has to fail. GetFiles does
        // not list directories, so anything it finds afterwards is a leftover of Save.
        Directory.CreateDirectory(files.PathOf(Guid.Empty));
        Assert.ThrowsAny<Exception>(() => files.Save(Guid.Empty, [1]));
        Assert.Empty(Directory.GetFiles(options.Folder, "*", SearchOption.AllDirectories));

        // Stands for what a process leaves when it is killed in the middle of a save. The game
        // named "a" uses this same server folder, and its start must remove the file.
        var ofAKill = files.PathOf(Guid.Empty) + ".tmp";
        File.WriteAllText(ofAKill, "");
        using var game = Game("a");
        AskForAPage(game);
        Assert.False(File.Exists(ofAKill));
    }

    [Fact]
    public void Keys_are_kept_and_only_the_owner_can_read_them_and_the_database()
    {
        var options = new ServerOptions { Folder = folder.Path };
        // Two separate SigningKeys objects are compared, so equal keys must have come from the
        // folder and not from memory.
        Assert.Equal(new SigningKeys(options).For("a"), new SigningKeys(options).For("a"));
        Assert.NotEqual(new SigningKeys(options).For("a"), new SigningKeys(options).For("b"));
        using var database = new Database(options);
        using var sql = database.Open();
        // The change is left uncommitted because SQLite keeps its journal file on disk during an
        // open transaction. Without that there would be no server.db-journal whose permissions
        // could be read.
        using var change = sql.BeginTransaction();
        sql.Execute($"CREATE TABLE players (id TEXT)");
        // Windows has no Unix file modes, and GetUnixFileMode throws there.
        if (OperatingSystem.IsWindows())
            return;
        foreach (var file in (string[])["keys/a.key", "server.db", "server.db-journal"])
            Assert.Equal(
                UnixFileMode.UserRead | UnixFileMode.UserWrite,
                File.GetUnixFileMode(Path.Combine(folder.Path, file))
            );
    }

    [Fact]
    public void A_bad_server_does_not_delay_the_first_page()
    {
        Action<TestServer>[] troubles =
        [
            server => server.IsReachable = false,
            server => server.Break("", Fault.Silence),
            server => server.Break("", Fault.Delay(4)),
            server => server.Break("", Fault.Html),
        ];
        var usual = FramesToStart(_ => { }, "usual");
        // The healthy start sets the upper limit: if it takes 5 frames, a start with trouble may
        // take 1 to 5. The index serves as the folder name, so no run finds data from another.
        Assert.All(troubles, (trouble, i) => Assert.InRange(FramesToStart(trouble, $"{i}"), 1, usual));

        int FramesToStart(Action<TestServer> trouble, string name)
        {
            using var server = new TestServer();
            trouble(server);
            using var game = Game(name, server.Connect);
            game.Start();
            // The name doubles as a flag: "usual" is the run without trouble and must end signed
            // in, the others must not. This also proves that the faults really took effect.
            Assert.True(Auth2Manager.Instance.User != null == (name == "usual"), "Only a good server signs in.");
            return game.App.Clock.Frame;
        }
    }
}
