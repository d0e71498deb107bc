/*
 * Checks that a save of several files survives being broken off, damaged or blocked, by writing
 * versions named older, old and new into a folder and reading them back. Replace does its work
 * while it is enumerated, one item per step, so a test stops a save by taking a few steps and runs
 * it out by counting. StopAfter brings the folder to such a point, and Reopened then stands for
 * the next start, as it opens a new SaveFolder on the same files.
 */
using System.Text;

namespace Tests.Storage;

public sealed class SaveFolderTests : RunningGame
{
    static readonly string[] Names = ["prefs.json", "device/prefs.json", "medals"];

    SaveFolder Open() => new(Folder, App);

    static IEnumerable<(string, byte[])> Save(string version) =>
        Names.Select(name => (name, Encoding.UTF8.GetBytes($"{version} of {name}")));

    /// <summary>What the next run finds: the version of each file.</summary>
    string[] Reopened()
    {
        var folder = Open();
        return [.. Names.Select(name => folder.Read(name, Encoding.UTF8.GetString)?.Split(' ')[0] ?? "none")];
    }

    /// <summary>Stops the save of "new" after that many steps. Returns false if it ended before.</summary>
    bool StopAfter(int steps)
    {
        foreach (var file in Directory.GetFiles(Folder, "*", SearchOption.AllDirectories))
            File.Delete(file);
        // Two full saves leave old in the files and older in their backups.
        foreach (var version in new[] { "older", "old" })
            _ = Open().Replace(Save(version)).Count();
        return Open().Replace(Save("new")).Take(steps).Count() == steps;
    }

    [Fact]
    public void A_save_that_stops_after_any_step_is_found_whole_or_not_at_all()
    {
        List<string> found = [];
        // The loop ends at nine steps, since a save of these three files has eight.
        for (var steps = 0; StopAfter(steps); steps++)
        {
            found.Add(Assert.Single(Reopened().Distinct()));
            Assert.False(File.Exists(Path.Combine(Folder, "saving.json")));
            File.Delete(Path.Combine(Folder, Names[0]));
            Assert.Equal(found[^1] == "new" ? "old" : "older", Reopened()[0]); // from the backup
        }
        Assert.Equal(["old", "old", "old", "old", "new", "new", "new", "new", "new"], found);
    }

    [Theory]
    [InlineData("saving.json", "")]
    [InlineData("saving.json", """{"prefs.json":1""")]
    [InlineData("saving.json", "null")]
    [InlineData("medals.new", "new of med")]
    [InlineData("medals.new", null)]
    public void A_save_that_is_damaged_while_it_waits_leaves_the_old_one(string file, string? text)
    {
        // After four steps an undisturbed start would finish the save, as the fifth entry of the
        // list above shows, so it is the damage that brings back the old files.
        StopAfter(Names.Length + 1);
        File.Delete(Path.Combine(Folder, file));
        if (text != null)
            File.WriteAllText(Path.Combine(Folder, file), text);
        Assert.Equal(["old", "old", "old"], Reopened());
    }

    [Fact]
    public void A_swap_that_the_next_start_cannot_finish_is_left_for_the_one_after_it()
    {
        StopAfter(Names.Length + 2);
        var obstacle = Path.Combine(Folder, "medals.bak");
        File.Delete(obstacle);
        Directory.CreateDirectory(obstacle);
        // Opening by itself tries to finish the swap; the obstacle makes that fail, and the
        // waiting files must outlast it.
        Open();
        Directory.Delete(obstacle);
        Assert.Equal(["new", "new", "new"], Reopened());
    }

    [Theory]
    [InlineData("medals.new", "old")]
    [InlineData("saving.json", "new")]
    public void What_cannot_be_written_holds_nothing_else_back(string obstacle, string medals)
    {
        StopAfter(0);
        Directory.CreateDirectory(Path.Combine(Folder, obstacle));
        _ = Open().Replace(Save("new")).Count();
        // A blocked medals.new keeps back medals alone, a blocked saving.json nothing.
        Assert.Equal(["new", "new", medals], Reopened());
    }

    [Fact]
    public void A_leftover_that_cannot_be_opened_for_writing_gives_way()
    {
        StopAfter(0);
        // Opened without a share mode, the leftover stays locked until the test returns.
        using var leftover = File.Open(Path.Combine(Folder, "medals.new"), FileMode.Create);
        _ = Open().Replace(Save("new")).Count();
        Assert.Equal(["new", "new", "new"], Reopened());
    }

    [Theory]
    [InlineData("another game", false)]
    [InlineData("older of medals", true)]
    [InlineData("old of medals", true)]
    [InlineData(null, true)]
    public void Only_what_a_run_has_read_or_written_itself_is_replaced(string? found, bool saves)
    {
        StopAfter(0);
        var folder = Open();
        var path = Path.Combine(Folder, "medals");
        // The folder is already open, so it learns of older by the Read below, and of old and new
        // by its own two saves.
        File.Move(path + ".bak", path, overwrite: true);
        folder.Read("medals", Encoding.UTF8.GetString);
        _ = folder.Replace(Save("old")).Count();
        _ = folder.Replace(Save("new")).Count();
        File.Delete(path);
        if (found != null)
            File.WriteAllText(path, found);
        _ = folder.Replace(Save("newest")).Count();
        Assert.Equal(!saves, folder.HoldsAnotherGame);
        // An unknown file stops the whole save, so the other two stay at new as well.
        Assert.Equal(saves ? ["newest", "newest", "newest"] : ["new", "new", "another"], Reopened());
    }

    [Fact]
    public async Task Files_that_another_program_holds_for_a_moment_at_the_start_are_whole()
    {
        StopAfter(Names.Length + 2);
        var held = Names
            .Append("saving.json")
            .Select(name => File.Open(Path.Combine(Folder, name), FileMode.Open))
            .ToList();
        // Reopened blocks this thread, so the files are released from another.
        var release = Task.Run(async () =>
        {
            await Task.Delay(200);
            held.ForEach(static file => file.Dispose());
        });
        Assert.Equal(["new", "new", "new"], Reopened());
        await release;
    }
}
