/*
 * Makes sure that EventLevels.Check rejects broken levels and crops with a message that names the
 * cause. Each case copies the garden's tables and maps to a temporary folder, replaces one text in
 * one file and looks for the reason in the ContentException.
 */
using ContentBuilder;
using ContentBuilder.Events;

namespace Tests.Events;

/// <summary>Each case spoils one thing in a copy of the garden's tables and maps.</summary>
public sealed class LevelContentTests : IDisposable
{
    const string Table = "activity_levels.json";
    const string Crops = "crop_config.json";

    readonly TempFolder folder = new();

    /// <summary>
    /// A row gives the file, a text found in it, its replacement and a part of the expected
    /// message. For example, id 2 turned into 3 breaks the rule that an id is the index plus 1.
    /// </summary>
    [Theory]
    [InlineData("Levels/01-seedling.level", ". # # # # # # # # .", "# # # # # # # # # #", "full line")]
    [InlineData("Levels/01-seedling.level", "# #", "# ?", "legend")]
    [InlineData("Levels/01-seedling.level", "# #", "W #", "large brick")]
    [InlineData("Levels/02-cherries.level", "2 2", "2 #", "holds less")]
    [InlineData("Levels/07-fence.level", "~", " ", "nothing to clear")]
    [InlineData("Levels/07-fence.level", "# #", "# h", "cannot be cleared")]
    [InlineData(Table, "\"id\": 2,", "\"id\": 3,", "index plus 1")]
    [InlineData(Table, ",80,", ",30,", "times the speed")]
    [InlineData(Table, "\"reward_type\": 21", "\"reward_type\": 0", "last level")]
    [InlineData(Table, "\"reward_type\": 17", "\"reward_type\": 12", "count from 13")]
    [InlineData(Table, "02-cherries", "02-plums", "no map")]
    [InlineData(Crops, "\"unlock_level\": 0", "\"unlock_level\": 1", "first crop")]
    [InlineData(Crops, "\"unlock_level\": 6", "\"unlock_level\": 5", "later crops")]
    public void A_spoilt_level_fails_the_build(string file, string sound, string spoilt, string reason)
    {
        var source = Path.Combine(Repository.Root, "content/events/garden/Config");
        // File.Copy creates no folders, so Levels has to exist before the maps are copied.
        Directory.CreateDirectory(Path.Combine(folder.Path, "Levels"));
        foreach (var original in Directory.GetFiles(source, "*", SearchOption.AllDirectories))
            File.Copy(original, Path.Combine(folder.Path, Path.GetRelativePath(source, original)));
        var path = Path.Combine(folder.Path, file);
        // Replace changes each occurrence and does nothing if there is none, in which case no
        // fault would be planted.
        File.WriteAllText(path, File.ReadAllText(path).Replace(sound, spoilt));

        var levels = new EventLevels(Path.Combine(Repository.Root, "content/tables"));

        Assert.Contains(
            reason,
            Assert.Throws<ContentException>(() => levels.Check(folder.Path, isClimb: false)).Message
        );
    }

    public void Dispose() => folder.Dispose();
}
