/*
 * Checks how GameABTest gets its experiment values from the phone and turns them into yes or no
 * answers, and what passes between ABTestManager and the phone. Bridge is the Android class on the
 * simulated phone, and a test puts its own methods there before Init runs, since Init calls them.
 * Start sets the first version and the values, runs Init for a tenth of a second and returns the
 * routine, so a test can see whether the start is done. Cases that need a fresh state are parted
 * by Restart.
 */
using Engine.Platform;
using Game.Analytics;
using Game.Analytics.Experiments;

namespace Tests.Analytics.Experiments;

public sealed class ExperimentTests : RunningGame
{
    PhoneClass Bridge => App.Phone.Class(ABTestAndroid.AndroidClassName);

    Routine Start(string version = "2.5.0", string? values = null)
    {
        // Version and values must be in place before Init, which asks the phone for the data.
        Env.FirstLaunchVersion = version;
        if (values != null)
            Bridge["getAbTestData"] = () => values;
        var start = App.Root.Run(GameABTest.Init(false));
        Game.Run(.1f);
        return start;
    }

    [Fact]
    public void Everybody_gets_the_hard_mode_revival_and_music()
    {
        // Before Init has run the answer is no, even for an experiment that everybody gets.
        Assert.False(GameABTest.IsHellMode());
        Assert.True(Start().Done);
        Assert.True(GameABTest.IsHellMode() && GameABTest.IsNewRevival() && GameABTest.GetBackGroundMusic());
        Assert.False(
            GameABTest.IsForbidHolder()
                || GameABTest.IsLimitValueStart()
                || GameABTest.IsSingleGameScoreReward()
                || GameABTest.IsForbidAndroidAlive()
        );
    }

    /// <summary>
    /// Each answer needs both the right value and a first version within the experiment's range.
    /// The rows sit at the edges: hell_mode counts for 2.5.1 but not for 2.5.2, and
    /// treasure_inter_test begins with 3.1.3. One experiment can feed several questions, as
    /// limit_value_start answers IsNoCombReward with 3 and IsForbidHolder with 1.
    /// </summary>
    [Fact]
    public void Only_players_who_began_with_certain_versions_take_part()
    {
        (string version, string experiment, int value, Func<bool> asked, bool answer)[] cases =
        [
            ("2.5.1", "hell_mode", 1, GameABTest.IsHellMode, true),
            ("2.5.2", "hell_mode", 1, GameABTest.IsHellMode, false),
            ("2.4.1", "limit_value_start", 3, GameABTest.IsNoCombReward, false),
            ("2.4.2", "limit_value_start", 3, GameABTest.IsNoCombReward, true),
            ("2.4.8", "limit_value_start", 3, GameABTest.IsForbidHolder, false),
            ("2.4.8", "limit_value_start", 1, GameABTest.IsForbidHolder, true),
            ("2.4.9", "limit_value_start", 1, GameABTest.IsLimitValueStart, false),
            ("2.5", "star_pot", 0, GameABTest.IsCancelComboReward, false),
            ("2.5.8", "star_pot", 0, GameABTest.IsCancelComboReward, true),
            ("3.1.2", "treasure_inter_test", 2, GameABTest.IsSingleGameScoreReward, false),
            ("3.1.3", "treasure_inter_test", 2, GameABTest.IsSingleGameScoreReward, true),
        ];
        foreach (var (version, experiment, value, asked, answer) in cases)
        {
            Start(version, $$"""{"{{experiment}}":{{value}}}""");
            // The inputs stand on both sides only so that a failure names its row.
            Assert.Equal((version, experiment, value, answer), (version, experiment, value, asked()));
            // The value itself is kept even when the version shuts the player out, so this holds
            // for the rows answered with false too.
            Assert.True(GameABTest.HasPreferenceWithValue(experiment, value.ToString()));
            Restart();
        }
    }

    /// <summary>
    /// Halves go to the even neighbour, so 2.5 gives 2 and 3.5 gives 4. The text form is kept apart
    /// from the number: true reads as 1 but is kept as "True", and a long fraction keeps 15 digits.
    /// 4294967296 does not fit an int and "abc" is no number, so both give 0 and log one error.
    /// </summary>
    [Theory]
    [InlineData("3", 3, "3")]
    [InlineData("\"4\"", 4, "4")]
    [InlineData("2.5", 2, "2.5")]
    [InlineData("3.5", 4, "3.5")]
    [InlineData("true", 1, "True")]
    [InlineData("0.1234567890123456789", 0, "0.123456789012346")]
    [InlineData("4294967296", 0, "4294967296", true)]
    [InlineData("\"abc\"", 0, "abc", true)]
    public void A_value_is_read_as_a_number_or_has_its_default(string raw, int number, string text, bool wrong = false)
    {
        Start("3.2.0", $$"""{"treasure_inter_test":{{raw}}}""");
        Assert.Equal(
            (number, true),
            (GameABTest.GetClassicInterType(), GameABTest.HasPreferenceWithValue("treasure_inter_test", text))
        );
        // Only errors with this beginning count, and there must be none for the rows that parse.
        Assert.Equal(
            wrong ? 1 : 0,
            TakeErrors()
                .Count(static e =>
                    e.StartsWith("experiment value parse error:treasure_inter_test --- ", StringComparison.Ordinal)
                )
        );
    }

    [Fact]
    public void A_silent_phone_does_not_hold_up_the_start()
    {
        // The phone takes the call and never answers, so Init has to give up waiting by itself.
        Bridge["init"] = (string _) => { };
        var start = Start();
        // With the tenth of a second from Start this makes 4.9 seconds, and the next step 5.1, so
        // the wait must end between the two.
        Game.Run(4.8f);
        Assert.False(start.Done);
        Game.Run(.2f);
        Assert.True(start.Done);
        // Without an answer hell mode stays off, yet the player still has an id.
        Assert.False(GameABTest.IsHellMode());
        Assert.NotEqual("", GameABTest.GetId());
    }

    [Fact]
    public void Identifier_and_group_stay_with_the_install()
    {
        string[] Identity()
        {
            Start();
            return [GameAnalytics.GetUUID(), GameABTest.GetId()];
        }
        var before = Identity();
        Restart();
        Assert.Equal(before, Identity());
    }

    /// <summary>
    /// The old group and cache file may be deleted only after mergeData has returned. Deleting them
    /// earlier would lose the player's group whenever the phone fails to store it.
    /// </summary>
    [Fact]
    public void What_an_older_version_kept_is_deleted_once_the_phone_has_it()
    {
        const string key = "abtest-v4-groupId";
        var cache = Path.Combine(Folder, "abtest_cache_config_v4");
        App.Prefs.SetInt(key, 42);
        File.WriteAllText(cache, """{"old":1}""");

        Bridge["mergeData"] = void (string _) => throw new IOException("no room");
        Assert.Throws<IOException>(() => ABTestManager.Instance.Init(new()));
        // The failed handover has left both in place, so the next start can try again and the
        // phone ends up with 42.
        Assert.True(App.Prefs.Has(key) && File.Exists(cache));

        Restart();
        Start();
        Assert.Equal("42", GameABTest.GetId());
        Assert.False(App.Prefs.Has(key) || File.Exists(cache));
    }

    /// <summary>
    /// A group of 0 is valid and goes to the phone as text, while -5 is not handed on and merged
    /// stays null. The old preference is deleted in both cases.
    /// </summary>
    [Theory]
    [InlineData(0, """{"groupId":"0"}""")]
    [InlineData(-5, null)]
    public void An_old_group_is_handed_on_unless_it_is_negative(int group, string? expected)
    {
        string? merged = null;
        Bridge["mergeData"] = void (string json) => merged = json;
        App.Prefs.SetInt("abtest-v4-groupId", group);
        ABTestManager.Instance.Init(new());
        Assert.Equal((expected, false), (merged, App.Prefs.Has("abtest-v4-groupId")));
    }

    [Fact]
    public void What_the_experiments_report_becomes_events()
    {
        Start();
        App.Phone.Send("ABTestManager", "SendEvent", """{"eventNameKey":"joined","group":7}""");
        App.Phone.Send("ABTestManager", "SetUserProperty", """{"userPropertyKey":"tag","userPropertyValue":"b"}""");
        App.Phone.Send("ABTestManager", "SendEvent", "nonsense");
        Game.Run(0);
        var sent = Device.Analytics.AnalyticsService.Instance.Sent.Select(static e =>
            $"{e.Name} {e.Pairs[0]} {e.Receivers}"
        );
        // The name is taken out of the message and the other entry becomes the pair. The message
        // that is no JSON sends nothing and leaves one error.
        Assert.Equal(["joined (group, 7) 12", "user property (tag, b) 0"], sent);
        Assert.Single(TakeErrors());
    }
}
