/*
 * Lives four days of play in one seeded Playthrough and fails if a day does not finish, if the
 * diary holds a fault or if a station outside the short list of exceptions was not reached.
 */
using Dev.ThirtyDays;

namespace Tests.ThirtyDays;

/// <summary>The short form of <c>./dev thirty-days</c>.</summary>
public sealed class PlaythroughTests
{
    [Fact]
    public void A_new_player_gets_through_four_evenings_of_a_fortnight_without_a_fault()
    {
        Day[] days =
        [
            new(1, Points: 1000, Night.Quit) { Kills = 1 },
            new(3, Points: 0, Night.Minimised) { EventLevels = 1, Kills = 1 },
            new(4, Points: 0, Night.Killed) { Offline = true },
            new(11, Points: 0, Night.Quit) { Thorough = true },
        ];
        using var playthrough = new Playthrough(seed: 1);

        // All stops at the first day that returns false, so the days after it are not lived.
        var finished = days.All(day => playthrough.Live(day));

        Assert.True(finished && playthrough.Diary.Faults.Count == 0, string.Join('\n', playthrough.Diary.Faults));
        Station[] needingTimeOrLuck = [Station.Revival, Station.HardMode, Station.KeyExchange, Station.EventMedal];
        Assert.Empty(Enum.GetValues<Station>().Except(needingTimeOrLuck).Except(playthrough.Diary.Stations.Keys));
    }
}
