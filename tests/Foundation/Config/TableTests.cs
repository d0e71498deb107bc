/*
 * Follows the configuration tables from the authored JSON to the packed file that the game loads.
 * Built opens the pack into one byte array per table, which the tests then decode or damage. One
 * group of tests checks that the builder keeps every field and reports mistakes by file, line and
 * row. The others check how the loader treats damaged or absent tables, and how ad values are
 * chosen from downloaded text.
 */
using ContentBuilder.Tables;
using Game.Foundation.Config.Codec;

namespace Tests.Foundation.Config;

public sealed class TableTests : RunningGame
{
    static string Texts => Path.Combine(Repository.Root, "content/texts/en.json");
    static string Authored => Path.Combine(Repository.Root, "content/tables");

    /// <summary>
    /// Unpacks only the outer layer, a dictionary in field 0 from table path to that table's own
    /// bytes. The rows stay encoded, so a test can decode or damage one table by itself.
    /// </summary>
    static Dictionary<string, byte[]> Built(App app) =>
        PackDecoder.Unmarshal(
            File.ReadAllBytes(Path.Combine(app.Setup.ContentFolder, "tables/GameConfig/gameConfig.bytes")),
            static file => file.GetStr2ByteArray(0)!
        )!;

    [Fact]
    public void The_game_reads_every_field_as_it_was_written()
    {
        var built = Built(App);
        foreach (var file in Directory.GetFiles(Authored, "*.json", SearchOption.AllDirectories))
        {
            var table = Table.Read(Authored, file);
            var row = ConfigLoadManager.GetConfigDecoder(table.Kind.Row)!;
            // A table of the single kind holds one record with no list around it. Wrapping it in a
            // list gives it the same form as table.Rows.
            var read = PackDecoder.Unmarshal(
                built[table.Path],
                from => table.Kind.Single ? [row(from)] : from.GetPackableList(0, row)
            );
            // Comparing JSON text covers every serialised member and needs no equality on the row
            // types.
            Assert.Equal(Json.Text(table.Rows), Json.Text(read));
        }
        // The other direction: each table that the game registers, variants included, must be in
        // the pack under a path that leads back to it.
        Assert.All(
            [.. ConfigManager.ConfigSet, .. ConfigManager.ConfigVariantSet],
            table => Assert.Contains(built.Keys, path => ConfigManager.TableAt(path) == table)
        );
    }

    /// <summary>
    /// Each entry replaces the first Right in File by Wrong, and Error is how one of the reported
    /// messages must begin. The number in brackets is the line in the file. One edit can break two
    /// tables: changing id 104 to 105 in block_extend.json collides with the row 105 there, and
    /// also leaves row 104 of block_normal.json without its partner, so that edit is listed twice.
    /// Lowering a score band's max from 0.5 to 0.4 leaves the values between them uncovered.
    /// </summary>
    static readonly (string File, string Right, string Wrong, string Error)[] mistakes =
    [
        (
            "Guides/guide_teaching.json",
            "\"drag_to\": [4, 1]",
            "\"drag_to\": [4, 2]",
            "Guides/guide_teaching.json(40): error: Row 6: The piece does not fit at drag_to"
        ),
        (
            "Guides/guide_teaching.json",
            "[0, 0, 104, 119]",
            "[0, 0, 105, 119]",
            "Guides/guide_teaching.json(71): error: Row 205: Without if_refresh, board and pieces must be those that the row before leaves"
        ),
        (
            "Guides/guide_teaching.json",
            "[116, 114, 119]",
            "[0, 0, 0]",
            "Guides/guide_teaching.json(116): error: Row 409: No piece fits the board"
        ),
        (
            "block.json",
            "\"0:0,1:0\"",
            "\"0:0,1\"",
            "block.json(3): error: Row 102: A shape must have the cell 0:0, and none above it"
        ),
        (
            "block.json",
            "\"block_rotate\": 103",
            "\"block_rotate\": 102",
            "block.json(3): error: Row 102: block_rotate must be the next piece in the turn chain"
        ),
        (
            "block_normal.json",
            "\"value\": 9",
            "\"value\": 8",
            "block_normal.json(20): error: Row 119: The value is not the number of cells"
        ),
        (
            "block_extend.json",
            "\"id\": 104 }",
            "\"id\": 105 }",
            "block_extend.json(6): error: Row 105: The id 105 is taken"
        ),
        (
            "block_extend.json",
            "\"id\": 104 }",
            "\"id\": 105 }",
            "block_normal.json(5): error: Row 104: GameConfig/block_extend has no row 104"
        ),
        (
            "block_type.json",
            "\"value\": 9",
            "\"value\": 8",
            "block_type.json(1): error: Every size of a piece must have one row"
        ),
        (
            "score_rules.json",
            "\"max\": 0.5",
            "\"max\": 0.4",
            "score_rules.json(1): error: The bands have a gap, or do not reach from 0 to an open end"
        ),
        (
            "puzzle_common.json",
            "5, 10, 20, 30",
            "5, 10, 20",
            "puzzle_common.json(1): error: All trigger lists must have challeng_limit entries"
        ),
        (
            "todayscore.json",
            "\"type\": 6",
            "\"type\": 5",
            "todayscore.json(5): error: Row 4: The rotate items of the tutorial (type 5) cannot be a gift for a score"
        ),
        ("dummy_scores.json", "39, 38", "39, 39", "dummy_scores.json(2): error: Row 1: Scores must fall strictly"),
        ("dummy_scores.json", "4977", "4978", "dummy_scores.json(2): error: Row 1: Position 20 must hold 4977"),
        ("reward_cup.json", "3000", "300", "reward_cup.json(3): error: Row 2: Scores must rise from row to row"),
        (
            "push_rules.json",
            "push_message_201",
            "push_message_20",
            "push_rules.json(4): error: Row 3: No language has the text 'push_message_20'"
        ),
        (
            "jigsaw.json",
            "\"pic_rows\": 3",
            "\"pic_rows\": \"three\"",
            "jigsaw.json(2): error: The JSON value could not be converted"
        ),
        (
            "jigsaw.json",
            "pic_columns",
            "pic_colums",
            "jigsaw.json(2): error: The JSON property 'pic_colums' could not be mapped"
        ),
    ];

    [Fact]
    public void A_mistake_in_a_table_is_reported_with_its_file_row_and_reason()
    {
        // The mistakes are made in a copy, since the authored files are shared with the other
        // tests.
        var tables = Path.Combine(Folder, "tables");
        foreach (var file in Directory.GetFiles(Authored, "*.json", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(tables, Path.GetRelativePath(Authored, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        Assert.All(
            mistakes,
            mistake =>
            {
                var file = Path.Combine(tables, mistake.File);
                var text = File.ReadAllText(file);
                // If Right is no longer in the file, IndexOf gives -1 and the slice below throws,
                // so an outdated entry fails instead of testing nothing.
                var place = text.IndexOf(mistake.Right, StringComparison.Ordinal);
                File.WriteAllText(file, text[..place] + mistake.Wrong + text[(place + mistake.Right.Length)..]);
                // The builder gathers its errors into one exception, so a single edit may yield
                // several.
                var errors = Assert
                    .Throws<AggregateException>(() => TableBuilder.Build(tables, Texts, Folder))
                    .InnerExceptions;
                // Only the beginning is compared, which leaves the rest of a message, such as the
                // serializer's own details, free to vary.
                Assert.Contains(
                    errors,
                    error => error.ToString().StartsWith(Path.Combine(tables, mistake.Error), StringComparison.Ordinal)
                );
                // Puts the text back, so that the next entry is tried on tables with no other
                // mistake.
                File.WriteAllText(file, text);
            }
        );
    }

    [Fact]
    public void A_damaged_file_is_refused_as_a_whole()
    {
        var path = Path.Combine(App.Setup.ContentFolder, "tables/GameConfig/gameConfig.bytes");
        var file = File.ReadAllBytes(path);
        // The intact file must load first, or the refusals below would prove nothing about the
        // flips.
        new ConfigBinLoader().Init(file);
        // The sum comes last. A flip in its tag only hides it, and leaves the tables whole.
        for (var place = 0; place < file.Length - 1 - sizeof(int); place += 97)
        {
            // Flips a single bit, and the same operation after the check flips it back: 0x10
            // becomes 0x14, then 0x10 again. So there is only ever one fault in the file. Steps of
            // 97 bytes sample the file without loading it once per byte.
            file[place] ^= 4;
            Assert.Throws<InvalidDataException>(() => new ConfigBinLoader().Init(file));
            file[place] ^= 4;
        }
    }

    [Fact]
    public void However_a_table_is_damaged_it_loads_or_is_refused()
    {
        var built = Built(App);
        // Each loader needs its row type at compile time, so it is stored as a delegate beside the
        // table's name. The choice covers both lists and single records.
        var tables = ((string, Action<ConfigBinLoader, string>)[])
            [
                ("push_rules", static (from, path) => from.LoadConfigList<PushRulesConfig>(path)),
                (
                    "slogan_startgame_config",
                    static (from, path) => from.LoadConfigList<SloganStartGameConfigData>(path)
                ),
                ("ad_value", static (from, path) => from.LoadConfig<AdValueConfigData>(path)),
                ("Puzzles/gap", static (from, path) => from.LoadConfig<PuzzleConfig.BoardData>(path)),
            ];
        // The fixed seed repeats the same damage in each run, so a failure can be reproduced.
        var chance = new Random(1);
        var refused = 0;
        for (var i = 0; i < 10_000; i++)
        {
            var (name, load) = tables[i % tables.Length];
            var table = built["GameConfig/" + name];
            // About one table in four is cut short, possibly to nothing. The slice makes a new
            // array, so the tables in built stay intact for later rounds.
            var damaged = table[..(chance.Next(4) == 0 ? chance.Next(table.Length) : table.Length)];
            // Overwrites one to three bytes, since the upper bound 4 is excluded. A new byte may
            // happen to equal the old one, and an empty table has nothing to overwrite.
            for (var faults = chance.Next(1, 4); faults > 0 && damaged.Length > 0; faults--)
                damaged[chance.Next(damaged.Length)] = (byte)chance.Next(256);
            var loader = new ConfigBinLoader();
            // The pack is encoded after the damage, so the outer layer is sound and the fault lies
            // in the table alone.
            loader.Init(
                new PackEncoder().PutStr2ByteArray(0, new Dictionary<string, byte[]?> { [name] = damaged }).GetBytes()
            );
            // InvalidDataException is the only accepted refusal. Any other exception escapes and
            // fails the test.
            try
            {
                load(loader, name);
            }
            catch (InvalidDataException)
            {
                refused++;
            }
        }
        // Both outcomes must be common. Near 0 the damage would go unnoticed, and near 10,000 the
        // test would hardly reach a successful load.
        Assert.InRange(refused, 1000, 9000);
    }

    [Fact]
    public void A_table_that_the_file_lacks_is_empty_and_logged_once()
    {
        var loader = new ConfigBinLoader();
        // No bytes at all is accepted as a file without tables.
        loader.Init([]);
        Assert.Empty(loader.LoadConfigList<JigsawConfig>("GameConfig/jigsaw"));
        // Repeated on purpose: three loads of the same path, one of them as a single record, may
        // log only one error between them.
        Assert.Empty(loader.LoadConfigList<JigsawConfig>("GameConfig/jigsaw"));
        // A missing single record comes back as an object with default values, not as null.
        Assert.Equal(0, loader.LoadConfig<ConstantsConfigData>("GameConfig/jigsaw").value_max);
        Assert.EndsWith("GameConfig/jigsaw", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void An_ad_is_worth_what_the_last_row_for_its_country_says_and_else_the_default()
    {
        // DE stands in both rows, so facebook there is worth 5 from the later row and not 3. FR
        // stands in neither and gets the default 2. The platform "other" is priced by the key
        // "others", and a position that no row names is worth 0.
        Assert.True(
            AdValueConfig.ParseAbTestData(
                """
                {"default":[{"position":["ending"],"value":{"facebook":1,"others":2}}],"config":[
                 {"position":["ending"],"countries":["US","DE"],"value":{"facebook":3,"others":4}},
                 {"position":["ending"],"countries":["DE"],"value":{"facebook":5,"others":6}}]}
                """
            )
        );
        (string Position, string Country, string Platform, float Worth)[] ads =
        [
            ("ending", "US", "facebook", 3),
            ("ending", "US", "other", 4),
            ("ending", "DE", "facebook", 5),
            ("ending", "FR", "other", 2),
            ("start", "US", "other", 0),
        ];
        Assert.All(
            ads,
            static ad => Assert.Equal(ad.Worth, AdValueConfig.GetAdValue(ad.Position, ad.Country, ad.Platform))
        );
        // Broken text is reported by the return value and one logged error, not by an exception.
        Assert.False(AdValueConfig.ParseAbTestData("{"));
        Assert.StartsWith("AdValueConfig Parse Failure", Assert.Single(TakeErrors()));
    }
}
