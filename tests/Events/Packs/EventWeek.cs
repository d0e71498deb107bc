/*
 * Gives event tests a game that talks to a test server, with the climb event downloaded and
 * running. Begin launches the game, lets BeforeEventsStart set up what the events will read, and
 * returns when the game module is ready. Tests then change the server's answers with Serve or
 * server.Break, the clock with now, or files in the folder, and restart to see the effect.
 * EarnMedal and Earned go together: the first makes progress worth losing, the second describes it
 * as text that can be compared before and after.
 */
using System.IO.Compression;
using System.Text;
using Game.Events;
using Game.Events.Medals;
using Game.Events.Packs;
using Vorlet;

namespace Tests.Events.Packs;

/// <summary>A player on day 3 who has just downloaded this week's climb from the real server.</summary>
public abstract class EventWeek : OnlineGame
{
    protected const int Climb = 30_000_330;
    /// <summary>
    /// The event that follows the climb a week later.
    /// </summary>
    protected const int Garden = Climb + 1;
    /// <summary>
    /// The routes are parts of request paths, by which the server picks the requests to break and
    /// the tests count them.
    /// </summary>
    protected const string ManifestRoute = "/activity?";
    protected const string ZipRoute = ".zip";

    /// <summary>
    /// Handed over in Begin, as link is, so a new value takes effect at the next start.
    /// </summary>
    protected DateTime now = new(2026, 5, 14, 9, 0, 0);
    protected string link = "";

    protected static ActivityPlayer? Player => ActivityManager.Instance.GetCurrentPlayer();
    protected static string ClimbFolder => ActivityResPath.GetPersistentStorageRoot(Climb);
    /// <summary>
    /// Reads the file at each use, so a caller may change the returned bytes in place without
    /// spoiling them for the next one.
    /// </summary>
    protected static byte[] ClimbZip =>
        File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "content/events/climb.zip"));
    protected int Downloads => server.Requests.Count(static request => request.Path.EndsWith(ZipRoute));

    protected override HeadlessGame Begin()
    {
        var started = new HeadlessGame(
            new()
            {
                DataFolder = folder,
                Now = now,
                Link = link,
                Network = Connect,
            }
        );
        started.Launch();
        started.Run(seconds: .1f);
        // Has to come between the launch and the start of the events: earlier there is no running
        // app to prepare, later the events have already read their data.
        BeforeEventsStart();
        started.RunUntil(static () => UIManager.Instance.GameModuleInit);
        started.Run(seconds: 1);
        return started;
    }

    protected virtual void BeforeEventsStart() => Env.ModifyLivingDay(ActivityManager.OpeningDay);

    /// <summary>Wins the levels up to the first medal, and takes it.</summary>
    protected void EarnMedal()
    {
        // Level ids count from one, so the id is also the number of levels to win.
        Player!.SkipToLevel(Player.GetAllLevelConfigs().First(static level => level.reward_type > 1).id);
        Player.TryObtainReward(out _);
        ActivityManager.Instance.SetPlayed(Player.ActivityId);
        // Writes the progress to disk now, so that a kill right after this call cannot lose it.
        game.App.FlushSaves();
    }

    /// <summary>What <see cref="EarnMedal"/> earns, as far as the running game and the disk still have it.</summary>
    protected static string Earned(int id = Climb)
    {
        // Progress comes from disk and medals from the running game, so unsaved progress does not
        // show. With neither, the text is "level , medals ".
        var progress = Json.Load<Game.Events.Progress.ActivityStorage>(ActivityResPath.GetProgressPath(id));
        var medals = MedalManager.Instance.GetCollectedMedals().Where(group => group.Id == id);
        return $"level {progress?.CurrentLevelIndex}, medals {string.Join(' ', medals.SelectMany(g => g.Medals).Select(m => m.Id))}";
    }

    /// <summary>Takes the logged errors, which would otherwise fail the test.</summary>
    protected string TakeErrors() => string.Join('\n', game.TakeErrors());

    /// <summary>An entry for the climb's pack that runs in May. A key that is given again replaces the first.</summary>
    protected string Entry(int id, string more = "") =>
        $$"""
            {"id":{{id}},"type":"Climbing","start_time":"2026-05-01 00:00:00","end_time":"2026-06-01T00:00:00+02:00",
             "resource_zip":"{{game.App.Network.ServerAddress}}/vorlet/v1/activity/packs/climb.zip","upgrade":"0"
             {{(more == "" ? "" : "," + more)}} }
            """;

    /// <summary>
    /// Stays in force over restarts until the route is broken anew or the server is mended. Without
    /// arguments it serves a valid, empty list.
    /// </summary>
    protected void Serve(params string[] entries) =>
        server.Break(ManifestRoute, Fault.Reply($$"""{"data":{"list":[{{string.Join(',', entries)}}]} }"""));

    protected static byte[] ClimbZipWith(Action<ZipArchive> edit)
    {
        // Starts empty and is then filled, because a stream built around an array could not grow
        // when the archive is changed.
        var bytes = new MemoryStream();
        bytes.Write(ClimbZip);
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Update))
            edit(zip);
        // The archive writes its changes when it is disposed, so the bytes must be taken after the
        // using block. ToArray still works on the closed stream.
        return bytes.ToArray();
    }

    protected static byte[] ClimbZipWith(string name, byte[] content) =>
        ClimbZipWith(zip =>
        {
            // The old entry is deleted because opening it for an update keeps its bytes, and
            // shorter content would leave the old tail behind.
            zip.GetEntry(name)!.Delete();
            using var entry = zip.CreateEntry(name).Open();
            entry.Write(content);
        });

    /// <summary>
    /// Takes the name as it is, so a test can add a path that leads out of the pack.
    /// </summary>
    protected static void Add(ZipArchive zip, string name, string text = "planted")
    {
        using var entry = zip.CreateEntry(name).Open();
        entry.Write(Encoding.UTF8.GetBytes(text));
    }
}
