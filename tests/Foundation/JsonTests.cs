/*
 * Fixes the JSON format of saved data and the way that damaged data is handled. Chest covers the
 * format, with one member for each special case, and Purse covers validation, with records nested
 * in arrays and dictionaries. Preferences and files differ in recovery: an unreadable preference
 * gives null, whereas a damaged file is replaced by its backup.
 */
using System.Text.Json.Serialization;

namespace Tests.Foundation;

public sealed class JsonTests : RunningGame
{
    enum Prop
    {
        None,
        Magnet,
    }

    /// <summary>
    /// Fields and properties are mixed on purpose: the text must list the fields first, then the
    /// properties, each group as declared here.
    /// </summary>
    sealed class Chest
    {
        public string Title => "für <dich>";
        /// <summary>
        /// This is 2^32 + 1, which would lose its upper part in 32 bits.
        /// </summary>
        public long Opens { get; set; } = 4294967297;

        [JsonIgnore]
        public bool IsDirty = true;
        /// <summary>
        /// Without a setter, reading can only fill the list that is already there.
        /// </summary>
        public List<int> Slots { get; } = [0, 0, 0];
        public float Rest = 12;
        public Prop Holds = Prop.Magnet;
        public Dictionary<Prop, int> Uses = new() { [Prop.Magnet] = 2 };
    }

    /// <summary>
    /// An enum is written as a number when it is a value, but by name when it is a dictionary key:
    /// Holds is 1, and Uses has "Magnet".
    /// </summary>
    [Theory]
    [InlineData(JsonForm.Plain, "12", "4294967297")]
    [InlineData(JsonForm.LongsAsText, "12", "\"4294967297\"")]
    [InlineData(JsonForm.DecimalPoint | JsonForm.LongsAsText, "12.0", "\"4294967297\"")]
    public void Members_stand_in_the_order_that_saved_files_have(JsonForm form, string rest, string opens) =>
        Assert.Equal(
            $$"""{"Rest":{{rest}},"Holds":1,"Uses":{"Magnet":2},"Title":"für <dich>","Opens":{{opens}},"Slots":[0,0,0]}""",
            Json.Text(new Chest(), form)
        );

    [Fact]
    public void Reading_fills_existing_collections_and_ignores_unknown_members()
    {
        var chest = Json.Read<Chest>(
            """{"Was":{"Old":[1]},"Title":"x","Opens":"7","Slots":[5,6],"Rest":1.0,"IsDirty":false,"Uses":{"Magnet":9}}"""
        )!;
        // Opens is accepted as text, Holds keeps its default because the text lacks it, and the
        // ignored IsDirty stays true.
        Assert.Equal(
            (7, 1, Prop.Magnet, true, 9),
            (chest.Opens, chest.Rest, chest.Holds, chest.IsDirty, chest.Uses[Prop.Magnet])
        );
        // The old zeros are replaced, not added to.
        Assert.Equal([5, 6], chest.Slots);
    }

    [Fact]
    public void A_preference_that_cannot_be_read_is_kept_under_another_key()
    {
        Json.SaveToPrefs("chest", new Chest { Opens = 5 });
        Restart();
        Assert.Equal(5, Json.LoadFromPrefs<Chest>("chest")!.Opens);
        // Cut off in the middle, so it cannot be parsed. The raw text must survive under the
        // second key.
        App.Prefs.SetText("chest", "{\"Opens\":");
        Assert.Null(Json.LoadFromPrefs<Chest>("chest"));
        Assert.Equal("{\"Opens\":", App.Prefs.GetText("chest.unreadable"));
        Assert.Null(Json.LoadFromPrefs<Chest>("no chest"));
    }

    sealed class Purse : ICheckedRecord
    {
        public int Coins { get; set; }
        public string Owner = "nobody";
        public Purse[] Pockets = [];
        public Dictionary<int, Purse> Lent = [];

        public bool IsValid() => Coins >= 0;
    }

    /// <summary>
    /// Coins of 7 mean that the backup was used, and 1 that the file itself was. Text with no
    /// usable member, such as {}, counts as damaged, and so does an invalid or null record at any
    /// depth shown here. A null Owner alone only falls back to "nobody".
    /// </summary>
    [Theory]
    [InlineData("", 7)]
    [InlineData("null", 7)]
    [InlineData("{}", 7)]
    [InlineData("""{"Other":1,"Owner":null}""", 7)]
    [InlineData("""{"Coins":-1}""", 7)]
    [InlineData("""{"Coins":1,"Pockets":[{"Coins":-1}]}""", 7)]
    [InlineData("""{"Coins":1,"Pockets":[null]}""", 7)]
    [InlineData("""{"Coins":1,"Lent":{"3":null}}""", 7)]
    [InlineData("""{"Coins":1,"Owner":null}""", 1)]
    public void A_damaged_file_gives_way_to_its_backup_and_a_missing_member_to_its_default(string text, int coins)
    {
        File.WriteAllText(App.Files.PathOf("purse.bak"), """{"Coins":7}""");
        File.WriteAllText(App.Files.PathOf("purse"), text);
        var purse = Json.Load<Purse>("purse")!;
        Assert.Equal((coins, "nobody"), (purse.Coins, purse.Owner));
        // The damaged file is set aside under a new name, and a usable one leaves no such copy.
        Assert.Equal(coins == 7 ? 1 : 0, Directory.GetFiles(Folder, "purse.*.unreadable").Length);
    }
}
