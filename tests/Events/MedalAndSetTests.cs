/*
 * Checks two choices that are made from saved data: which medals a player owns after older files
 * have been read in, and which activity set a player gets.
 */
using Game.Events;
using Game.Events.Medals;
using Game.Events.Progress;

namespace Tests.Events;

public sealed class MedalAndSetTests : StartedGame
{
    [Fact]
    public void An_old_medal_file_gets_its_types_and_the_first_events_medals_once()
    {
        // The game is closed first and the files are written before Begin, because they are read
        // during the start.
        game.Dispose();
        File.WriteAllText(
            Path.Combine(folder, MedalManager.FileName),
            """{"VersionCode":1,"ActivityMedals":[{"Id":3,"ActivityType":0,"Medals":[{"Id":5,"GotTime":"old"}]}]}"""
        );
        // Medal 5 is also in the saved medal file, whose "old" wins over "again", while 6 is
        // added. The broken third file must not stop the other two.
        File.WriteAllText(Path.Combine(folder, "AC_Crop_Flower.bat"), """{"Rewards":{"5":"again","6":"new"}}""");
        File.WriteAllText(Path.Combine(folder, "AC_Valentine.bat"), """{"Rewards":{"1":"first"}}""");
        File.WriteAllText(Path.Combine(folder, "AC_New_Year.bat"), "broken");
        game = Begin();

        var groups = MedalManager.Instance.GetCollectedMedals();
        Assert.Equal(["ui_valentine_event_title", ""], groups.Select(static group => group.TitleKey));
        var garden = groups[1];
        Assert.Equal(EActivityType.Plating, garden.ActivityType);
        Assert.Equal(["old", "new"], garden.Medals.Select(static medal => medal.GotTime));
        Assert.False(MedalManager.Instance.HasNewMedal());
    }

    /// <summary>
    /// A set id of -1 picks by wins, and the wins are stored under key 2, one below level_index 3.
    /// One win fits set 2 and four fit set 3, while two fit neither and fall back to the default,
    /// set 2. Id 0 also gives the default, a known id is kept, and the unknown 9 gives null.
    /// </summary>
    [Fact]
    public void A_new_player_gets_the_first_set_that_fits_and_keeps_it()
    {
        ActivitySet[] sets =
        [
            new() { id = 1, max_version = game.App.Setup.Version },
            new()
            {
                id = 2,
                is_default = 1,
                level_index = 3,
                level_count_max = 2,
            },
            new()
            {
                id = 3,
                level_index = 3,
                level_count_min = 4,
                max_version = "-1",
            },
        ];
        (int SetId, int Wins, int? Chosen)[] cases =
        [
            (-1, 1, 2),
            (-1, 2, 2), // none fits
            (-1, 4, 3),
            (0, 4, 2),
            (1, 4, 1),
            (9, 4, null),
        ];
        foreach (var (setId, wins, chosen) in cases)
            Assert.Equal(chosen, ActivitySet.GetActivitySet(sets, setId, new Dictionary<int, int> { [2] = wins })?.id);
    }
}
