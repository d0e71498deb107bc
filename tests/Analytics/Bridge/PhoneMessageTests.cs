/*
 * Checks how messages from the phone and work from other threads reach the game's callbacks. The
 * listener and the id callbacks write into the one list heard, which Heard copies and empties so
 * that an assertion sees only what came since the last look. Most deliveries need a frame, so the
 * tests call Game.Run(0) before they look.
 */
using Game.Analytics;
using Game.Analytics.Bridge;

namespace Tests.Analytics.Bridge;

public sealed class PhoneMessageTests : RunningGame
{
    readonly List<string> heard = [];

    void Listen(string name) => AFConversionDataListener.SetListener(data => heard.Add(name + string.Join(',', data)));

    string[] Heard()
    {
        string[] now = [.. heard];
        heard.Clear();
        return now;
    }

    void Deliver(string json)
    {
        App.Phone.Send("AnalyticsEngineHelper", "OnAppsflyerConversionDataSucceed", json);
        Game.Run(0);
    }

    [Fact]
    public void Where_the_install_came_from_is_told_to_one_listener_now_and_later()
    {
        Listen("a ");
        Assert.Empty(Heard());
        Game.Run(0);
        Assert.Equal(["a [af_status, Organic]"], Heard());
        // A listener that comes late is given the last data, and from then on takes the place of
        // the one before: the delivery with n reaches b alone.
        Listen("b ");
        Deliver("""{"n":1}""");
        Assert.Equal(["b [af_status, Organic]", "b [n, 1]"], Heard());
        // An array gives one error and calls nobody, while an empty object still reaches b as "b "
        // with no pairs. After that, c gets nothing on listening.
        Deliver("[]");
        Assert.Single(TakeErrors());
        Deliver("{}");
        Listen("c ");
        Assert.Equal(["b "], Heard());

        Restart();
        // No Game.Run stands between Listen and Heard here, so what was known before the restart
        // must reach d without one.
        Listen("d ");
        Assert.Equal(["d [af_status, Organic]"], Heard());
    }

    [Fact]
    public void Only_the_last_who_asked_gets_the_players_id()
    {
        GameAnalytics.GetHarvoltId(id => heard.Add("first"));
        GameAnalytics.GetHarvoltId(id => heard.Add(id));
        Game.Run(0);
        Assert.Equal(GameAnalytics.GetUUID(), heard[0]);
        GameAnalytics.GetHarvoltId(id => heard.Add("at once"));
        Assert.Equal("at once", heard[^1]);
    }

    [Fact]
    public void Work_from_other_threads_runs_to_its_end_in_one_frame_whatever_fails()
    {
        var helper = AnalyticsEngineHelper.Create();
        Assert.Same(helper, AnalyticsEngineHelper.Create());
        var other = new Thread(() =>
        {
            helper.RunOnMainThread(() => throw new InvalidOperationException("broken"));
            // The inner job is queued while the queue is being worked off and must still run in
            // the same Game.Run(0), although the job before it threw.
            helper.RunOnMainThread(() => helper.RunOnMainThread(() => heard.Add("done")));
        });
        other.Start();
        other.Join();
        Game.Run(0);
        Assert.Equal(["done"], heard);
        Assert.Contains("broken", Assert.Single(TakeErrors()));
    }
}
