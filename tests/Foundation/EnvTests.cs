/*
 * Checks what Env knows about the player and the installation: launches, days, country, countdowns
 * and versions. The launch tests set the clock, restart the game and call Env.Init again, so what
 * they compare has passed through the stored preferences. Env.Init must run before its values are
 * read.
 */
using Device;
using Game;
using Game.Analytics.Experiments;

namespace Tests.Foundation;

public sealed class EnvTests : RunningGame
{
    [Fact]
    public void The_first_launch_is_remembered_by_all_later_ones()
    {
        Env.Init();
        var id = Env.UserId;
        // Counts of days start at 1 on the first day, and -1 says that there was no earlier
        // launch.
        Assert.Equal(
            (true, App.Setup.Version, 1, 1, 1, -1),
            (
                Env.IsNewUser,
                Env.FirstLaunchVersion,
                Env.PlayDayCount,
                Env.LifeDayCount,
                Env.DaysSinceFirstLaunch(),
                Env.DaysSinceLastLaunch()
            )
        );
        SetTime("2024-07-12 09:30");
        Restart();
        Env.Init();
        // The first launch was on 10 July at noon, 45.5 hours before. By the calendar this is the
        // third day, but counted from noon to noon only the second, as 09:30 still belongs to the
        // day that began on the 11th.
        Assert.Equal(
            (false, id, 2, 2, 3, 2),
            (
                Env.IsNewUser,
                Env.UserId,
                Env.PlayDayCount,
                Env.LifeDayCount,
                Env.DaysSinceFirstLaunch(),
                Env.DaysSinceLastLaunch()
            )
        );
        Assert.Equal((45, 45 * 3600 + 1800), (Env.HoursSinceFirstLaunch(), Env.SecondsSinceFirstLaunch()));
        Assert.Matches("^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$", id);
    }

    /// <summary>
    /// A launch at 11:00 belongs to the day before, so 11:00 and 13:00 on one date make two days.
    /// The run of consecutive days starts at 0 and returns to 0 after a gap, while the age includes
    /// days without a launch: the 10th, 11th and 13th give 3 days played, but an age of 4.
    /// </summary>
    [Theory]
    [InlineData("07-10 11:00, 07-10 13:00", 2, 1, 2)]
    [InlineData("07-10 13:00, 07-11 11:00", 1, 0, 1)]
    [InlineData("07-10 13:00, 07-11 13:00, 07-12 13:00", 3, 2, 3)]
    [InlineData("07-10 13:00, 07-11 13:00, 07-13 13:00", 3, 0, 4)]
    [InlineData("12-10 13:00, 07-10 13:00, 07-11 13:00", 3, 1, 3)] // the first clock was wrong
    public void Days_played_are_counted_from_noon_to_noon(string launches, int days, int inARow, int age)
    {
        foreach (var launch in launches.Split(", "))
        {
            SetTime("2025-" + launch);
            Restart();
            Env.Init();
        }
        Assert.Equal((days, inARow, age), (Env.PlayDayCount, App.Prefs.GetInt("continuous"), Env.LifeDayCount));
    }

    [Fact]
    public void An_installation_without_a_stored_version_counts_as_an_early_one()
    {
        // This flag with no version beside it makes the player a known one, and the version falls
        // back to 1.0.3. The leading space is part of the key.
        App.Prefs.SetInt(" new-user-flag", 1);
        Env.Init();
        Assert.Equal(
            (false, "1.0.3", false, false),
            (Env.IsNewUser, Env.FirstLaunchVersion, Env.VersionIsLater1_03(), Env.Is304OrLater())
        );
    }

    [Theory]
    [InlineData(null, "")]
    [InlineData("", "")]
    [InlineData("BR", "br")]
    public void An_unknown_country_does_not_stop_the_start(string? country, string known)
    {
        // The country is fixed when a host is made, so this test builds its own, with a separate
        // data folder, and connects devices and layers before Env.Init.
        using var game = new HeadlessHost(
            new(
                new()
                {
                    DataFolder = Path.Combine(Folder, "abroad"),
                    Settings = Settings.Defaults with { Device = Settings.Defaults.Device with { Country = country! } },
                }
            )
        );
        DeviceServices.Connect(game.App);
        GameInit.ConnectLayers();
        Env.Init();
        // Env stores the country in lower case, while the experiments get it as the device gave
        // it. Null becomes empty text in both.
        Assert.Equal((known, country ?? ""), (Env.CountryCode, ABTestManager.GetCountry()));
    }

    [Fact]
    public void A_countdown_is_out_at_one_only()
    {
        // Starting from 3, the count is out after the second call and no longer after the third,
        // so a caller must ask after each step or miss the moment.
        Env.CountDown("ads", 3);
        Assert.False(Env.IsCountOut("ads", 3));
        Env.CountDown("ads", 3);
        Assert.True(Env.IsCountOut("ads", 3));
        Env.CountDown("ads", 3);
        Assert.False(Env.IsCountOut("ads", 3));
    }

    /// <summary>
    /// Parts compare as numbers: 2.10.0 is later than 2.9.5, though as text it would sort before
    /// it. A part that is no number does not make 3.x.7 earlier than 3.0.7.
    /// </summary>
    [Theory]
    [InlineData("3.1", "3.0.4", true)]
    [InlineData("3.0.4", "3.1.0", false)]
    [InlineData("3.x.7", "3.0.7", true)]
    [InlineData("2.10.0", "2.9.5", true)]
    [InlineData("[not-set]", "0.0.1", false)]
    public void Versions_compare_number_by_number(string version, string other, bool sameOrLater) =>
        Assert.Equal(sameOrLater, VersionTools.IsSameOrLater(new(version), new(other)));
}
