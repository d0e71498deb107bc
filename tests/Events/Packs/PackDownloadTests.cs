/*
 * Checks that an event pack reaches the disk whole or not at all, and that progress and medals
 * outlast whatever happens to it. Tests damage the download, the installed files or the saves,
 * start the game again and compare files and Earned with what was there before. A failed download
 * is tried again after ten minutes, which WaitForRetry passes quickly by speeding up the clock.
 * The second class tests unpacking by itself, on archives built in memory.
 */
using System.IO.Compression;
using Game.Events;
using Game.Events.LevelPages.Climb;
using Game.Events.Medals;
using Game.Events.Packs;
using Game.Shell.Assets;

namespace Tests.Events.Packs;

public sealed class PackDownloadTests : EventWeek
{
    /// <summary>
    /// Relative to the pack folder, and also the name of the entry in the zip.
    /// </summary>
    const string LevelTable = "config/activity_levels.ab";

    [Fact]
    public void An_installed_event_runs_at_once_while_the_server_is_silent()
    {
        Assert.Equal(Climb, Player?.ActivityId);
        KillAndStart();
        // Still the one download from the set-up, so the restart used the installed pack.
        Assert.Equal(1, Downloads);

        server.Break("", Fault.Silence);
        KillAndStart();
        Assert.Equal(Climb, Player?.ActivityId);
        Assert.True(UIManager.Instance.IsUIOpened(UIType.HomePage));
    }

    [Fact]
    public void A_bad_download_changes_no_file_and_a_good_one_restores_the_pack_around_the_progress()
    {
        EarnMedal();
        var earned = Earned();
        // Without its level table the pack is incomplete, so the game has to download it again and
        // meets the faults below.
        File.Delete(ClimbFolder + LevelTable);
        var before = EventFiles();
        (Fault Fault, string Error)[] downloads =
        [
            (Fault.Cut, "DownloadError"),
            (Fault.Status(404), "DownloadError"),
            (Fault.Html, "UnzipError"),
            (Fault.Reply(ClimbZip[..(ClimbZip.Length / 2)]), "UnzipError"),
            (Fault.Reply(ClimbZipWith(zip => Add(zip, "../../../planted"))), "UnzipError"),
            (Fault.Reply(WithWrongByte(ClimbZip)), "UnzipError"),
            (Fault.Reply(ClimbZipWith(zip => zip.GetEntry(LevelTable)!.Delete())), "ResNotFullAfterUnzip"),
            (Fault.Reply(ClimbZipWith(LevelTable, Bomb())), "ResNotFullAfterUnzip"),
            (Listing(static pack => pack.Terms[0].Languages[0] = new('a', 1_000_000)), "ResNotFullAfterUnzip"),
            (Listing(static pack => pack.Deps = Chain(200_000)), "ResNotFullAfterUnzip"),
        ];
        // The first fault must be in place before the start, which downloads at once. The later
        // ones are met by retries in the same run.
        server.Break(ZipRoute, downloads[0].Fault);
        KillAndStart();
        foreach (var (index, (fault, error)) in downloads.Index())
        {
            server.Break(ZipRoute, fault);
            if (index > 0)
                WaitForRetry();
            Assert.Equal(error, SentEvents.Of("event_state", "error").Last());
            Assert.Null(Player);
            // Covers the pack's bundles by name: a failed download may neither add nor remove one.
            Assert.Equal(before, EventFiles());
        }

        // This pack is complete but brings a progress file of its own. The player's progress must
        // win over it.
        server.Break(ZipRoute, Fault.Reply(ClimbZipWith(zip => Add(zip, ActivityResPath.ProgressFile))));
        WaitForRetry();
        Assert.Equal(Climb, Player?.ActivityId);
        Assert.Equal(earned, Earned());
        Assert.Empty(Directory.GetFiles(folder, "planted", SearchOption.AllDirectories));

        static string[] EventFiles() =>
            [.. Directory.GetFiles(ClimbFolder, "*.ab", SearchOption.AllDirectories).Order()];

        // Takes the list of files from the installed pack, changes one thing and serves a zip with
        // the result. It is called while the array is built, when that list is still on disk.
        static Fault Listing(Action<ActivityResManifest> change)
        {
            var pack = Json.ReadSaved<ActivityResManifest>(
                File.ReadAllBytes(ActivityResPath.GetRemoteBundleManifestPath(Climb))
            );
            change(pack);
            return Fault.Reply(ClimbZipWith(ActivityResPath.ResManifestFile, Json.Write(pack)));
        }

        // Each name depends on the next, 0 on 1 and 1 on 2, so following the chain goes 200,000
        // steps deep.
        static Dictionary<string, string[]> Chain(int length) =>
            Enumerable.Range(0, length).ToDictionary(i => $"{i}", i => new[] { $"{i + 1}" });

        static byte[] Bomb()
        {
            var bundle = new MemoryStream();
            // 100 << 20 is 104,857,600 zero bytes, so a small zip entry unpacks to 100 MB.
            BundleFile.Write(bundle, [("activity_levels.json", new byte[100 << 20])]);
            return bundle.ToArray();
        }
    }

    static byte[] WithWrongByte(byte[] file)
    {
        // Flips one bit in the middle and keeps the length, so a check of the size does not notice
        // it. The array is changed in place.
        file[file.Length / 2] ^= 1;
        return file;
    }

    /// <summary>
    /// Expects that a download has just failed. At this scale .9 seconds are 9 minutes, in which
    /// nothing may be fetched, and the next .3 reach 12, past the retry at ten. The last tenth of a
    /// second runs at normal speed and lets the result be handled.
    /// </summary>
    void WaitForRetry()
    {
        var before = Downloads;
        game.App.Clock.Scale = 600;
        game.Run(seconds: .9f);
        Assert.Equal(before, Downloads);
        game.RunUntil(() => Downloads > before, seconds: .3f);
        game.App.Clock.Scale = 1;
        game.Run(seconds: .1f);
    }

    [Fact]
    public void What_a_kill_leaves_at_any_stage_and_later_damage_are_mended_by_the_next_start()
    {
        EarnMedal();
        var earned = Earned();
        var cache = ActivityResPath.PersistentActivityCache;
        var medalCopies = ActivityResPath.PersistentMedalPath;
        var pack = ClimbFolder;
        // Holds a checksum with each path, so changed content is noticed as well as missing files.
        var files = Files();
        // Each stage starts from the state that the one before has restored. Among the later
        // damage, an empty file and one nine bytes short differ in size, while a wrong byte shows
        // only in the content.
        Action[] stages =
        [
            () => // while unzipping
            {
                // An installed file is missing and the cache holds half of the new one, which must
                // not be taken for a finished file.
                File.Delete(pack + LevelTable);
                Directory.CreateDirectory($"{cache}{Climb}/config");
                File.WriteAllText($"{cache}{Climb}/{LevelTable}", "half");
            },
            () => // while swapping
            {
                File.Delete(pack + ActivityResPath.ResManifestFile);
                Directory.Delete(pack + "texture", recursive: true);
            },
            () => // right after the swap
            {
                // The pattern also matches files whose names go on after the install info's name,
                // so no copy beside it can stand in.
                Array.ForEach(Directory.GetFiles(pack, ActivityResPath.InstallInfoFile + "*"), File.Delete);
                Directory.Delete(medalCopies, recursive: true);
            },
            // damage that comes later
            () => File.WriteAllText(pack + LevelTable, ""),
            () => Damage(pack + LevelTable, static bytes => bytes[..^9]),
            () => Damage(pack + "texture/scenery.ab", WithWrongByte),
            () => Damage(Directory.GetFiles(medalCopies)[0], WithWrongByte),
        ];
        foreach (var leave in stages)
        {
            // The game is closed before the files are changed, so it cannot write over the damage.
            game.Dispose();
            leave();
            game = Begin();
            Assert.Equal((Climb, earned), (Player?.ActivityId, Earned()));
            Assert.Equal(files, Files());
        }

        string[] Files() =>
            [
                .. Directory
                    .GetFiles(pack, "*.ab", SearchOption.AllDirectories)
                    .Concat(Directory.GetFiles(medalCopies))
                    .Order()
                    .Select(file => $"{file} {Md5Helper.GetMd5FromBytes(File.ReadAllBytes(file))}"),
            ];

        static void Damage(string file, Func<byte[], byte[]> change) =>
            File.WriteAllBytes(file, change(File.ReadAllBytes(file)));
    }

    [Fact]
    public void The_next_week_closes_the_event_once_and_its_medals_outlive_the_pack()
    {
        // The reward is not taken here, so the close of the event has to hand out the medal.
        Player!.SkipToLevel(6); // its medal is still pending
        game.App.FlushSaves();
        now = now.AddDays(7);
        KillAndStart();
        Assert.Contains($"{Climb} close", SentEvents.Of("event_state", "activity_id", "state"));
        Assert.Equal((Garden, 0), (Player.ActivityId, Player.GetCurrentLevelIndex()));
        // The folder outlives the start that closes the event and is removed by the next one.
        Assert.True(Directory.Exists(ClimbFolder));

        game.App.FlushSaves();
        KillAndStart();
        Assert.False(Directory.Exists(ClimbFolder));
        var group = Assert.Single(MedalManager.Instance.GetCollectedMedals());
        Assert.Equal("Waterfall climb", group.TitleDefault);
        // The pack is gone by now, so the picture has to come from the copies that are kept
        // outside it.
        MedalManager.Instance.LoadMedalSprite(group.Id, group.Medals[0].Id); // logs an error if it is gone
    }

    [Fact]
    public void A_start_by_link_opens_the_running_event()
    {
        // Marks the guide as shown, so the link can lead to the level page. It is set before
        // EarnMedal, which writes the saves.
        ActivityManager.Instance.GetActivityOverview(Climb, addIfWithout: true)!.IsGuideShowed = true;
        EarnMedal();
        link = "vorlet://activity";
        KillAndStart();
        Assert.False(UIManager.Instance.IsUIOpened(UIType.HomePage));
        Assert.Equal("Play level 7", game.One<ClimbLevelPageUI>().playButton.Caption);
    }

    [Fact]
    public void A_pack_s_template_finds_the_pack_s_pictures_wherever_it_is_installed()
    {
        // The sprite's path is relative to the template's own folder, prefabs, so it has to
        // resolve inside the pack.
        var template = """{"builder":"Test/Picture","values":{"Sprite":"../Texture/Scenery/pine"}}"""u8.ToArray();
        BundleFile.Write(ClimbFolder + "prefabs/tree.ab", [("tree.template", template)]);
        Templates.Register("Test/Picture", static () => new Image(Game.Sprites.Key));
        var climb = Player!.GetActivitySwitch();
        var tree = Assert.IsType<Image>(climb.Create("Prefabs/Tree", game.App.Root));
        Assert.NotNull(tree.Sprite);
        // Loading the picture by its full name in the pack gives the same object, so both paths
        // lead to one sprite.
        Assert.Same(climb.LoadSprite("Texture/Scenery/pine"), tree.Sprite);
    }

    [Fact]
    public void An_event_without_levels_is_refused()
    {
        // The bundle is well formed but its table is an empty list, so reading it succeeds and the
        // missing levels have to be noticed separately.
        var empty = new MemoryStream();
        BundleFile.Write(empty, [("activity_levels.json", "[]"u8.ToArray())]);
        File.WriteAllBytes(ClimbFolder + LevelTable, empty.ToArray());
        KillAndStart();
        Assert.Null(Player);
        Assert.Contains("has no levels", TakeErrors());
    }

    [Fact]
    public void Damaged_progress_medals_and_manifest_give_way_to_their_backups()
    {
        EarnMedal();
        var earned = Earned();
        string[] files =
        [
            ActivityResPath.GetProgressPath(Climb),
            ActivityResPath.ManagerStorage,
            ActivityResPath.ManifestCache,
            game.App.Files.PathOf(MedalManager.FileName),
        ];
        game.Dispose();
        foreach (var file in files)
        {
            // The copy is made from the good file before it is cut to 20 characters, which leaves
            // broken JSON.
            File.Copy(file, file + ".bak", overwrite: true);
            File.WriteAllText(file, File.ReadAllText(file)[..20]);
        }
        // With the server out of reach, the manifest can come back only from its backup.
        server.Break("", Fault.Refused);
        game = Begin();
        Assert.Equal((Climb, earned), (Player?.ActivityId, Earned()));
        Assert.True(ActivityManager.Instance.GetActivityOverview(Climb, addIfWithout: false)?.HasPlayed);
    }
}

/// <summary>
/// Feeds ZipUtil archives with one unacceptable entry each and checks that it throws and leaves no
/// file behind.
/// </summary>
public sealed class ZipUtilTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// The name pack2 begins with the target's own name, so comparing paths without a separator
    /// would let it pass, and PACK differs in case alone. An attribute needs a constant, so
    /// {folder} is replaced when the test runs. The last case unpacks to 257 MB.
    /// </summary>
    [Theory]
    [InlineData("../planted", 1)]
    [InlineData("../pack2/planted", 1)]
    [InlineData("../PACK/planted", 1)]
    [InlineData("{folder}/planted", 1)]
    [InlineData("folder with data/", 1)]
    [InlineData("bomb", 257)]
    public void A_hostile_entry_is_refused_and_nothing_is_written(string name, int megabytes)
    {
        var bytes = new MemoryStream();
        var megabyte = new byte[1 << 20];
        // The stream stays open so that it can be read again below. The entry is closed before the
        // archive, which then writes its directory.
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
        using (var entry = zip.CreateEntry(name.Replace("{folder}", folder.Path), CompressionLevel.Fastest).Open())
            for (var i = 0; i < megabytes; i++)
                entry.Write(megabyte);

        using var hostile = new ZipArchive(bytes);
        Assert.Throws<IOException>(() => ZipUtil.ExtractToDirectory(hostile, Path.Combine(folder.Path, "pack"), true));
        // Searches the whole temporary folder, so a file beside the target is found as well as one
        // inside it.
        Assert.Empty(Directory.GetFiles(folder.Path, "*", SearchOption.AllDirectories));
    }
}
