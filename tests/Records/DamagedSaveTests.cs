/*
 * Compares a game's progress before and after its saved files are spoilt. The constructor plays
 * once and keeps the bytes of the files and a line of text that sums up the progress. The tests
 * then go through LayOut, which kills the running game and writes the folder anew, start another
 * game into the same field and compare its summary with the kept one. Damage is always made from
 * the kept bytes, so one round does not build on the one before.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Game.Online.Backup;
using Game.Platform.SignIn;
using Game.Progression.Statistics;
using Game.Progression.Wheel;
using Game.Records;
using Game.Surveys;
using Game.Surveys.Chat;
using Tests.Modes;

namespace Tests.Records;

/// <summary>
/// Damages whatever a played game leaves in its folder. All files and preferences are damaged in the same run, so a new
/// one is covered without being named here, and without making the tests slower.
/// </summary>
public sealed class DamagedSaveTests : PlayedGame
{
    /// <summary>
    /// Its values are texts that may hold JSON themselves, so damage meant for a record must go
    /// through EditPrefs.
    /// </summary>
    const string PrefsFile = "prefs.json";

    /// <summary>
    /// Keyed by the path relative to the folder, so that LayOut can rebuild subfolders too.
    /// </summary>
    readonly Dictionary<string, byte[]> played;
    readonly string earned;

    public DamagedSaveTests()
    {
        game.Player.Play(moves: 7);
        // From here to Close, records are made that seven moves alone might not leave behind, so
        // that they get damaged as well.
        DailyRewardHandler.Instance.SetPlayTime();
        FB.CurrentAccessToken = new("token", game.App.Clock.UtcNow);
        DataBackupHandler.IsLogin = true;
        Json.Save(SurveyManager.StoragePath, new SurveyStorage { GuideId = [1] });
        Json.Save(AIHelpDefine.DataSavePath, new AIHelpData { LastUseDay = game.App.Clock.Now.GetJulianDay() });
        // Closing comes before the files are read, so that they hold the progress which is summed
        // up next.
        game.App.Close();
        earned = Earned();
        played = Directory
            .GetFiles(folder, "*", SearchOption.AllDirectories)
            .Where(static path => !path.EndsWith(".bak"))
            .ToDictionary(path => Path.GetRelativePath(folder, path), File.ReadAllBytes);
    }

    /// <summary>
    /// Reads the live objects, so it describes whichever game is running when it is called.
    /// </summary>
    static string Earned()
    {
        var main = GameInfo.Instance;
        return $"score {Score}, best {Classic.GetGameDataHandler().BestScore}, cells {Grid.FillCount()}, "
            + $"today {main.todayScoreData.todayScore}, total {TotalScoreManager.Instance.GetTotalScore()}, "
            + $"keys {main.holderData.keys}, items {main.rotateData.count}";
    }

    [Fact]
    public void A_damaged_file_gives_way_to_its_backup_and_without_one_the_game_still_starts()
    {
        Dictionary<string, Func<byte[], byte[]>> damages = new()
        {
            ["emptied"] = static _ => [],
            ["cut"] = static bytes => bytes[..(bytes.Length / 2)],
            ["zeroed"] = static bytes => new byte[bytes.Length],
            ["{}"] = static _ => [.. "{}"u8],
            ["null"] = static _ => [.. "null"u8],
            ["all members null"] = static bytes => Edit(bytes, static json => Nullify(Children(json))),
        };
        foreach (var (name, damage) in damages)
        {
            // With good backups beside the damaged files, nothing may be lost.
            LayOut(file => damage(played[file]));
            AssertPlaysOn(name);

            // Without backups the progress may be gone, so only a start without errors and without
            // giving up is asked for.
            LayOut(file => damage(played[file]), backups: false);
            game = Launched();
            game.Start();
            Check(name, !game.App.WantsToQuit, "the game gave up");
        }
    }

    [Fact]
    public void No_single_negative_number_in_a_file_costs_progress()
    {
        // One run damages the number at the same index in many files, so the longest file sets the
        // count of runs. Files with 3 and 8 numbers take 8 runs, not 11.
        var most = played.Where(static file => file.Key != PrefsFile).Max(static file => CountNumbers(file.Value));
        // Without a number the loop would check nothing and the test would still pass.
        Assert.NotEqual(0, most);
        for (var n = 0; n < most; n++)
        {
            List<string> damaged = [];
            // Collects the paths of the changed numbers for the failure message. A file with fewer
            // numbers adds "" and is left unchanged.
            byte[] Damage(byte[] bytes) => Edit(bytes, json => damaged.Add(MakeNegative(json, n)));
            LayOut(file => file == PrefsFile ? EditPrefs(text => ToText(Damage(ToBytes(text)))) : Damage(played[file]));
            AssertPlaysOn(string.Join(" ", damaged.Where(static path => path != "")));
        }
    }

    [Fact]
    public void Damaged_preferences_cost_no_progress()
    {
        // A preference is a plain text or a record that starts with a brace, and most damages
        // change one sort and leave the other. The files stay whole, so no progress may be lost.
        Dictionary<string, Func<string, string?>> damages = new()
        {
            ["negative counts"] = static text => long.TryParse(text, out _) ? "-5" : text,
            ["null records"] = static text => text.StartsWith('{') ? null : text,
            ["records of null"] = static text => text.StartsWith('{') ? "null" : text,
            ["empty records"] = static text => text.StartsWith('{') ? "{}" : text,
            ["cut records"] = static text => text.StartsWith('{') ? text[..(text.Length / 2)] : text,
            ["null inside members"] = static text =>
                ToText(Edit(ToBytes(text), static json => Nullify(Children(json).SelectMany(Children)))),
        };
        foreach (var (name, damage) in damages)
        {
            LayOut(file => file == PrefsFile ? EditPrefs(damage) : played[file]);
            game = Launched();
            game.Start();
            CheckEarned(name);
        }
    }

    [Fact]
    public void A_directory_in_the_place_of_a_file_costs_no_progress_and_is_noticed()
    {
        // The three places are the file itself, its backup and the new file that is written beside
        // it.
        foreach (var suffix in (string[])["", ".bak", ".new"])
        {
            LayOut(file => played[file]);
            foreach (var path in played.Keys.Select(file => Path.Combine(folder, file + suffix)))
            {
                // Deleting a file that does not exist is no error, which matters for the .new
                // files, as LayOut writes none.
                File.Delete(path);
                Directory.CreateDirectory(path);
            }
            game = Begin();
            // Forces a write, since the failure shows only when something is saved.
            game.App.FlushSaves();
            Assert.Equal((suffix, earned, true), (suffix, Earned(), game.App.Files.IsFailing));
            // The game must stay playable while its saves fail, and the errors may be about
            // nothing but saving.
            Assert.True(game.Player.PlayBestMove());
            Assert.All(game.TakeErrors(), static error => Assert.Contains("Save Failed", error));
        }
    }

    /// <summary>Kills the game and fills its folder anew, with the played files as the backups.</summary>
    void LayOut(Func<string, byte[]> content, bool backups = true)
    {
        // The old game must be gone before its folder is, or it could write into the new one. It
        // is unusable afterwards, so the caller has to set the field again.
        game.Dispose();
        Directory.Delete(folder, recursive: true);
        foreach (var (file, bytes) in played)
        {
            var path = Path.Combine(folder, file);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, content(file));
            if (backups)
                File.WriteAllBytes(path + ".bak", bytes);
        }
    }

    void AssertPlaysOn(string damage)
    {
        game = Begin();
        CheckEarned(damage);
        // Taken after the start, so that the move must raise the loaded score.
        var before = Score;
        game.Player.Play(moves: 1);
        Check(damage, Score > before, "no move could be made");
    }

    void CheckEarned(string damage) => Check(damage, Earned() == earned, $"{earned} became {Earned()}");

    void Check(string damage, bool holds, string otherwise)
    {
        // Logged errors are checked first, since they tell more about the cause than lost progress
        // does.
        Assert.True(game.App.Log.Errors.IsEmpty, $"Damage: {damage}\n{game.App.Log.Errors.FirstOrDefault()}");
        Assert.True(holds, $"Damage: {damage}\n{otherwise}");
    }

    /// <summary>
    /// A null from the edit is written as a JSON null in the place of the text.
    /// </summary>
    byte[] EditPrefs(Func<string, string?> edit) =>
        Json.Write(
            Json.Read<Dictionary<string, string>>(played[PrefsFile])!
                .ToDictionary(static pref => pref.Key, pref => edit(pref.Value))
        );

    /// <summary>Changes a JSON object; anything else is left as it is.</summary>
    static byte[] Edit(byte[] bytes, Action<JsonNode> edit)
    {
        if (Parse(bytes) is not { } json)
            return bytes;
        edit(json);
        return ToBytes(json.ToJsonString());
    }

    /// <summary>
    /// Gives null for broken JSON and also for valid JSON that is no object, such as 5 or a list.
    /// </summary>
    static JsonObject? Parse(byte[] bytes)
    {
        try
        {
            return JsonNode.Parse(bytes) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    // The first element of a list stands for all of them.
    static IEnumerable<JsonNode> Children(JsonNode json) =>
        json switch
        {
            JsonObject members => members.Select(static member => member.Value).OfType<JsonNode>(),
            JsonArray items => items.OfType<JsonNode>().Take(1),
            _ => [],
        };

    /// <summary>
    /// Walks depth first in the order of the text, so an index means the same number in each run.
    /// In {"a":1,"b":[2,3],"c":{"d":4}} it finds 1, 2 and 4.
    /// </summary>
    static IEnumerable<JsonNode> Numbers(JsonNode json) =>
        json.GetValueKind() == JsonValueKind.Number ? [json] : Children(json).SelectMany(Numbers);

    static int CountNumbers(byte[] bytes) => Parse(bytes) is { } json ? Numbers(json).Count() : 0;

    /// <summary>Returns the path of the number, or "" if there are not that many.</summary>
    static string MakeNegative(JsonNode json, int index)
    {
        if (Numbers(json).ElementAtOrDefault(index) is not { } number)
            return "";
        // Read before the replacement, because a node that is taken out of its tree no longer
        // knows its path.
        var path = number.GetPath();
        number.ReplaceWith(-5);
        return path;
    }

    static void Nullify(IEnumerable<JsonNode> nodes)
    {
        // Replacing a node changes the collection it comes from, so the nodes are copied before
        // the first one is replaced.
        foreach (var node in nodes.ToArray())
            node.ReplaceWith<JsonNode?>(null);
    }

    static byte[] ToBytes(string text) => Encoding.UTF8.GetBytes(text);

    static string ToText(byte[] bytes) => Encoding.UTF8.GetString(bytes);
}
