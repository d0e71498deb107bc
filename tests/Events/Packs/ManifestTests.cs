/*
 * Checks how the game treats the server's list of events: which packs it fetches, when it deletes
 * folders, and what becomes of progress and medals. A typical test earns a medal, serves a changed
 * or faulty list, restarts, and compares Earned with its earlier text. Some effects need two
 * starts, because the pack that is running is not replaced or removed under the player. The second
 * class runs the same kind of event from the game's own bundles, with the server refusing.
 */
using System.IO.Compression;
using System.Text;
using Game.Events.Medals;
using Game.Events.Packs;
using Game.Shell.Assets;
using Server;

namespace Tests.Events.Packs;

public sealed class ManifestTests : EventWeek
{
    /// <summary>
    /// First of the ids under which tests list further packs. Entry gives them all the climb's zip,
    /// so they differ by id and keys alone.
    /// </summary>
    const int Other = 30_000_900;
    readonly List<string> warnings = [];

    /// <summary>
    /// Runs at each start and listens to the new app's log. The list is kept over restarts, so
    /// tests that want the latest warning look at its end.
    /// </summary>
    protected override void BeforeEventsStart()
    {
        base.BeforeEventsStart();
        App.Current.Log.Written += line =>
        {
            if (line.Level == LogLevel.Warning)
                warnings.Add(line.Text);
        };
    }

    static bool IsInstalled(int id) => File.Exists(ActivityResPath.GetRemoteBundleManifestPath(id));

    [Fact]
    public void Folders_are_deleted_only_after_a_whole_answer_and_never_the_running_one()
    {
        EarnMedal();
        var earned = Earned();
        // Belongs to an event that no list names, so a complete answer allows its deletion.
        var stray = Directory.CreateDirectory(ActivityResPath.GetPersistentStorageRoot(7)).FullName;
        var cached = File.ReadAllText(ActivityResPath.ManifestCache);

        // Three entries cannot be used and the good one comes last, so it is installed only if the
        // bad ones are skipped. An answer with such entries is not whole, and the stray folder
        // stays.
        Serve("""{"name":"no id"}""", "3", Entry(Other + 1, """ "abtest":"no value" """), Entry(Other));
        KillAndStart();
        Assert.Contains("parse activity error:", TakeErrors());
        Assert.True(IsInstalled(Other));
        server.Break(ManifestRoute, Fault.Html);
        KillAndStart();
        // 300 entries exceed the limit of 50. The answer is refused as a whole and not cut short:
        // Other + 2 would be among the first 50, yet it is not installed.
        Serve([.. Enumerable.Range(Other, 300).Select(id => Entry(id))]);
        KillAndStart();
        Assert.Contains("at most 50 entries", warnings[^1]);
        Assert.False(IsInstalled(Other + 2));
        Assert.True(Directory.Exists(stray));
        Assert.Equal(cached, File.ReadAllText(ActivityResPath.ManifestCache));

        // An empty list is a whole answer. The stray folder goes, but the running climb stays
        // although the list no longer names it.
        Serve();
        KillAndStart();
        Assert.False(Directory.Exists(stray));
        Assert.Equal((Climb, earned), (Player?.ActivityId, Earned()));
    }

    [Fact]
    public void A_late_answer_deletes_no_progress_of_another_game_that_has_come_into_the_folder()
    {
        // The answer is held back for 20 seconds, which leaves time to swap the files under the
        // running game.
        server.Break(ManifestRoute, Fault.Delay(20));
        KillAndStart();
        game.App.FlushSaves();
        var progress = ActivityResPath.GetProgressPath(7);
        Directory.CreateDirectory(Path.GetDirectoryName(progress)!);
        File.WriteAllText(progress, "another game's");
        File.WriteAllText(game.App.Files.PathOf(Prefs.GameFile), "another game's");
        // Gives the next flush something to write, so the game deals with its save file after the
        // other game has replaced it.
        game.App.Prefs.SetInt("changed", 1);
        game.App.FlushSaves();
        game.Run(seconds: 20);
        Assert.True(File.Exists(progress));
    }

    [Fact]
    public void The_log_in_page_of_a_network_is_no_fault_of_the_game()
    {
        // Manifest and survey both receive a web page instead of JSON. That must give warnings,
        // since a logged error would fail the test.
        server.Break("", Fault.Html);
        KillAndStart();
        Assert.Empty(TakeErrors());
        Assert.Contains(warnings, static text => text.StartsWith("[Activity] The manifest cannot be read"));
        Assert.Contains(warnings, static text => text.StartsWith("[Survey] The survey cannot be read"));
    }

    [Fact]
    public void Progress_survives_a_wrong_clock_and_a_refusal_that_looks_like_an_empty_list()
    {
        EarnMedal();
        var earned = Earned();
        // The list is empty, as in a valid answer, but the status says 500. Taken at its word, it
        // would allow the played event to be cleared away.
        server.Break(ManifestRoute, Fault.Reply("""{"status":{"code":"500"},"data":{"list":[]} }"""));
        KillAndStart();
        // The second start shows that the refusal left nothing behind that takes effect one run
        // later.
        KillAndStart();
        Assert.Contains("500", warnings[^1]);
        Assert.Equal((Climb, earned), (Player?.ActivityId, Earned()));

        server.Mend();
        // A year earlier the climb is not running, so its pack goes. Its progress must stay,
        // because the event continues when the clock is right again.
        now = now.AddYears(-1);
        KillAndStart();
        KillAndStart();
        Assert.False(IsInstalled(Climb));
        now = now.AddYears(1);
        KillAndStart();
        Assert.Equal((Climb, earned), (Player?.ActivityId, Earned()));
    }

    [Fact]
    public void A_pack_is_only_downloaded_from_where_this_run_s_server_says()
    {
        Directory.Delete(ClimbFolder, recursive: true);
        var cached = File.ReadAllText(ActivityResPath.ManifestCache);
        // Changes the pack addresses in the cached list. With the folder gone a download is
        // needed, but it has to wait for this run's answer, 20 seconds later, and take the address
        // from there.
        File.WriteAllText(ActivityResPath.ManifestCache, cached.Replace("/packs/", "/planted/"));
        server.Break(ManifestRoute, Fault.Delay(20));
        server.Requests.Clear();
        KillAndStart();
        Assert.Equal(0, Downloads);
        game.Run(seconds: 20);
        Assert.Equal(Climb, Player?.ActivityId);
        Assert.DoesNotContain(server.Requests, static request => request.Path.Contains("planted"));
    }

    [Fact]
    public void The_manifest_is_asked_for_every_ten_minutes_until_an_answer_comes()
    {
        server.Break(ManifestRoute, Fault.Status(503));
        server.Requests.Clear();
        KillAndStart();
        server.Mend();
        // At this scale one second of running is ten minutes on the clock. After .9 seconds, or 9
        // minutes, there is just the first request. By 24 minutes the second has been answered, so
        // no third follows at 20.
        game.App.Clock.Scale = 600;
        game.Run(seconds: .9f);
        Assert.Single(server.Requests, static request => request.Path.Contains(ManifestRoute));
        game.Run(seconds: 1.5f);
        Assert.Equal(2, server.Requests.Count(static request => request.Path.Contains(ManifestRoute)));
    }

    [Fact]
    public void Only_the_entries_meant_for_this_player_and_time_are_fetched()
    {
        EarnMedal();
        // The clock says May 14, 9:00 UTC, and packs are fetched up to a day ahead: a start 23
        // hours away counts, one 25 hours away does not. 10:00+02:00 is 8:00 UTC and so counts
        // too. Both version limits include the version itself.
        var version = game.App.Setup.Version;
        (string Keys, bool Fetched)[] entries =
        [
            (""" "start_time":"2026-05-15 08:00:00" """, true),
            (""" "start_time":"2026-05-15 10:00:00" """, false),
            (""" "start_time":"2026-05-15T10:00:00+02:00" """, true),
            (""" "end_time":"2026-05-14 08:00:00" """, false),
            ($""" "min_version":"{version}","max_version":"{version}" """, true),
            (""" "min_version":"999" """, false),
            (""" "max_version":"0.0.1" """, false),
            (""" "abtest":"unknown_test|1" """, false),
            ($""" "override":{Climb} """, false),
        ];
        Serve([.. entries.Select((entry, i) => Entry(Other + i, entry.Keys))]);
        KillAndStart();
        // Compares the keys along with the results, so a failure shows which entry was treated
        // wrongly.
        Assert.Equal(entries, entries.Select((entry, i) => (entry.Keys, IsInstalled(Other + i))));
    }

    [Fact]
    public void A_hard_override_moves_progress_and_medals_and_an_import_from_the_own_id_does_nothing()
    {
        EarnMedal();
        var earned = Earned();
        // The new event takes over the climb's progress and medals. Its upgrade key names its own
        // id, which must neither copy nor clear anything.
        Serve(Entry(Climb), Entry(Other, $""" "override":{Climb},"override_type":"Hard","upgrade":{Other} """));
        KillAndStart();
        game.App.FlushSaves();
        // A second start, after the flush, shows that the move is on disk and is not repeated or
        // undone.
        KillAndStart();
        Assert.Equal((Other, earned), (Player?.ActivityId, Earned(Other)));
        Assert.Equal("level , medals ", Earned(Climb));
    }

    [Fact]
    public void A_new_version_replaces_a_played_pack_only_under_the_policy_that_resets_it()
    {
        EarnMedal();
        // Without an update policy the new version leaves the played pack alone.
        Serve(Entry(Climb, """ "resource_version":2 """));
        KillAndStart();
        Serve(Entry(Climb, """ "resource_version":2,"update_policy":"All" """));
        KillAndStart();
        // The one download is the first installation. Even under "All" the pack is not exchanged
        // while it runs; the next start fetches it and sets the level back from 6 to 0.
        Assert.Equal((1, 6), (Downloads, Player?.GetCurrentLevelIndex())); // it was running already

        game.App.FlushSaves();
        KillAndStart();
        Assert.Equal((2, 0), (Downloads, Player?.GetCurrentLevelIndex()));
    }

    [Fact]
    public void Every_moment_has_exactly_one_event_and_the_kinds_take_turns()
    {
        var calendar = new EventCalendar(game.App.Setup.ContentFolder, "https://host");
        var monday = new DateTimeOffset(2026, 5, 18, 0, 0, 0, TimeSpan.Zero);
        // The turn of the week and the second before it test both ends of an event. The years test
        // that the calendar has no first or last week.
        foreach (
            var time in (DateTimeOffset[])[monday, monday.AddSeconds(-1), monday.AddYears(40), monday.AddYears(-40)]
        )
        {
            var list = calendar.Around(time);
            // The start belongs to an event and the end does not, so at the turn one event matches
            // and not two. It must be the middle of the three in the list.
            var running = list.Where(e =>
                DateTimeOffset.Parse(e.StartTime) <= time && time < DateTimeOffset.Parse(e.EndTime)
            );
            Assert.Equal([list[1]], running);
            Assert.NotEqual(list[1].Type, list[2].Type);
        }
    }
}

/// <summary>
/// Runs an event whose pack ships with the game. The inherited set-up is used with another bundle
/// folder and a server that refuses connections.
/// </summary>
public sealed class BuiltInPackTests : EventWeek
{
    const int BuiltIn = 30_000_901;

    /// <summary>Gives the game a folder of bundles that also holds a manifest, a list of packs and a pack.</summary>
    protected override void BeforeEventsStart()
    {
        base.BeforeEventsStart();
        server.Break("", Fault.Refused);
        var bundles = Path.Combine(folder, "bundles");
        ZipFile.ExtractToDirectory(new MemoryStream(ClimbZip), Path.Combine(bundles, $"activity/{BuiltIn}"));
        // Links the shipped bundles into the new folder instead of copying them. The config bundle
        // is left out because it is written anew below.
        foreach (var shipped in new DirectoryInfo(Bundle.PlatformDistPath).GetFileSystemInfos())
            if (shipped.Name != "config.ab")
                File.CreateSymbolicLink(Path.Combine(bundles, shipped.Name), shipped.FullName);
        // The id is text and the type a number here, the reverse of Entry, so both forms have to
        // be readable.
        var manifest = $$"""
            {"data":{"list":[{"id":"{{BuiltIn}}","type":0,"start_time":"2026-01-01","end_time":"2027-01-01","resource_version":4}]} }
            """;
        var packs = $$"""{"LocalActivities":[{"ActivityId":{{BuiltIn}},"Version":4}]}""";
        BundleFile.Write(
            Path.Combine(bundles, "config.ab"),
            [
                ("activitymanifest.json", Encoding.UTF8.GetBytes(manifest)),
                ("localresactivity.json", Encoding.UTF8.GetBytes(packs)),
            ]
        );
        // Points the game to the new folder after the launch but before the events read their
        // manifest.
        AssetBundleManager.Instance.Init(Path.Combine(bundles, Bundle.DistPath));
    }

    [Fact]
    public void A_built_in_event_runs_without_a_server()
    {
        EarnMedal();
        Assert.Equal("level 6, medals 13", Earned(BuiltIn));
        MedalManager.Instance.LoadMedalSprite(BuiltIn, 13); // logs an error if it is not found
        Assert.Equal(0, Downloads);
    }
}
