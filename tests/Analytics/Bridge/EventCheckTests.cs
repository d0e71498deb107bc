/*
 * Checks the limits that debug mode applies to event names, parameters and user properties, and
 * the line it logs for an event. A helper builds one transaction, sends it and takes the errors
 * logged, so each check sees its own messages and not those of the one before. The expected texts
 * are exact, including their spaces and line breaks.
 */
using Game.Analytics;

namespace Tests.Analytics.Bridge;

public sealed class EventCheckTests : RunningGame
{
    static string Long(int length) => new('x', length);

    /// <summary>
    /// The same key is added as many times as asked, so repeated keys count as separate parameters.
    /// </summary>
    string[] Check(string name, string key = "key", string value = "", int pairs = 1)
    {
        var id = GameAnalytics.BeginTransaction(name);
        for (var i = 0; i < pairs; i++)
            GameAnalytics.AddEventPairString(id, key, value);
        GameAnalytics.Send(id, AnalyticsPlatform.Firebase);
        return TakeErrors();
    }

    [Fact]
    public void Debug_mode_reports_what_the_receivers_would_refuse()
    {
        GameAnalytics.Init(new() { IsDebug = true });
        Assert.Equal(["event name null:"], Check(""));
        Assert.Equal(["event name too short, less than 2:a"], Check("a"));
        Assert.Equal(["event name too long, more than 40:" + Long(41)], Check(Long(41)));
        Assert.Equal(["event name start with invalid character:1st"], Check("1st"));
        // There is one message for each bad character, and the two hyphens give two.
        Assert.Equal(
            ["event name has invalid character:a-b-c", "event name has invalid character:a-b-c"],
            Check("a-b-c")
        );
        Assert.Equal(["empty event param name:ev"], Check("ev", ""));
        Assert.Equal(["event param name too short, less than 2:ev-k"], Check("ev", "k"));
        Assert.Equal(["event param name too long, more than 40:ev-" + Long(41)], Check("ev", Long(41)));
        Assert.Equal(["event param name starts with invalid character:ev  9k"], Check("ev", "9k"));
        Assert.Equal(["event param name has invalid character:ev  k y"], Check("ev", "k y"));
        Assert.Equal(
            [$"event param value too long, more than 100:\nev\n key\n {Long(101)}"],
            Check("ev", "key", Long(101))
        );
        // 26 is one above the limit. The last check sits on every upper limit at once, with names
        // of 40, a value of 100 and 25 parameters, and must pass.
        Assert.Equal(["event has more than 25 params:ev"], Check("ev", pairs: 26));
        Assert.Empty(Check(Long(40), Long(40), Long(100), pairs: 25));
    }

    [Fact]
    public void Properties_are_counted_and_measured()
    {
        GameAnalytics.Init(new() { IsDebug = true });
        // Takes the errors after each property, so a message belongs to the name just set.
        string[] Set(string name, string value = "")
        {
            GameAnalytics.SetUserProperty(name, value);
            return TakeErrors();
        }
        Assert.Equal(["user property name is too long:" + Long(25)], Set(Long(25)));
        Assert.Equal([$"user property value is too long:[p0][{Long(37)}]"], Set("p0", Long(37)));
        // Every name here is new, since setting a known one again would not test the count. The
        // names up to p20 pass, and p21 is the first to be refused.
        for (var i = 1; i <= 20; i++)
            Assert.Empty(Set("p" + i));
        Assert.Equal(["user property reach max count >>>> 25"], Set("p21"));
    }

    [Fact]
    public void Debug_mode_writes_each_event_as_a_line()
    {
        var lines = new List<string>();
        App.Log.Written += line => lines.Add(line.Text);
        GameAnalytics.Init(new() { IsDebug = true });
        // The listener is attached before the start, so the lines written by Init are dropped here
        // and the one for the event remains.
        lines.Clear();
        Check("ev", "key", "value", pairs: 2);
        Assert.Equal(["[OskaroAnalytics] [Analyze:ev][key:value][key:value]=> [Firebase]"], lines);
    }
}
