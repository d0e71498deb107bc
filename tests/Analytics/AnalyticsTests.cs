/*
 * Checks how analytics events are built, filtered and sent. Events come as typed objects, as a
 * name with a dictionary, or as a transaction that is filled and then sent, and the tests read
 * them back from the service's list or from the journal on disk. Sending needs analytics to be
 * started in the current app and at least one receiver.
 */
using Device.Analytics;
using Game.Analytics;
using Game.Analytics.Bridge;
using Game.Analytics.Catalogue;

namespace Tests.Analytics;

public sealed class AnalyticsTests : RunningGame
{
    string[] Journal()
    {
        // Waiting writes must reach the disk first, or the file would lack the latest events.
        App.Files.Flush();
        return File.ReadAllLines(Path.Combine(Folder, "analytics.jsonl"));
    }

    static string[] Pairs(AnalyticsEvent e) => [.. e.Pairs.Select(static p => $"{p.key}={p.value}")];

    AnalyticsEvent Last => AnalyticsService.Instance.Sent.Last();

    [Fact]
    public void A_short_game_can_be_read_in_the_journal()
    {
        // The empty level id is left out of the journal line below.
        GameAnalytics.SendEvent(
            new NewGameStart
            {
                GameId = "g1",
                Source = NewGameStart.SourceEnum.SourceMainRecover,
                Type = NewGameStart.TypeEnum.TypeClassic,
                LevelId = "",
            }
        );
        GameAnalytics.SendEvent(
            new RowCrush
            {
                CrushNum = 3,
                RoundType = "aha",
                GameId = "g1",
            }
        );
        // Values are narrowed or dropped by type. 4294967297 is 2^32 + 1, and its low 32 bits
        // leave 1. The null and the array have no pair in the result.
        GameAnalytics.SendEvent(
            "grt_1r",
            new()
            {
                ["day"] = 4294967297,
                ["rate"] = .5,
                ["first"] = true,
                ["none"] = null,
                ["list"] = new[] { 1 },
            }
        );
        Assert.Equal(
            [
                """{"at":"2024-07-10 12:00:00","event":"new_game_start","pairs":[["game_id","string","g1"],["source","string","main_recover"],["type","string","classic"]],"to":["Firebase","Harvolt"]}""",
                """{"at":"2024-07-10 12:00:00","event":"row_crush","pairs":[["crush_num","int",3],["round_type","string","aha"],["game_id","string","g1"]],"to":["Firebase","Harvolt"]}""",
                """{"at":"2024-07-10 12:00:00","event":"grt_1r","pairs":[["day","int",1],["rate","double",0.5],["first","bool",true]],"to":["AppsFlyer","Facebook","Firebase","Harvolt"]}""",
            ],
            Journal()
        );
    }

    [Fact]
    public void Every_event_can_be_sent_as_it_is_made()
    {
        // Errors are thrown in this mode, so an event that breaks a rule stops the test at its own
        // type.
        GameAnalytics.Init(new() { IsDebug = true, ExceptionWhenError = true });
        // The type is known only at run time, so the generic overload is found by reflection and
        // closed over each event type in turn. Single fails if a second generic overload is added.
        var send = typeof(GameAnalytics)
            .GetMethods()
            .Single(static m => m is { Name: nameof(GameAnalytics.SendEvent), IsGenericMethod: true });
        foreach (
            var type in typeof(RoundEnd)
                .Assembly.GetTypes()
                .Where(static t =>
                    t.Namespace == typeof(RoundEnd).Namespace && t.IsAssignableTo(typeof(IAnalyticsBundle))
                )
        )
        {
            // A new event class in this namespace is covered without a change here, as long as it
            // can be made without arguments.
            var made = (IAnalyticsBundle)Activator.CreateInstance(type)!;
            send.MakeGenericMethod(type).Invoke(null, [made]);
            // Numbers are sent as 0, texts are left out until they are filled.
            var numbers = type.GetFields()
                .Where(static f => (f.FieldType.GetProperty("Value")?.PropertyType ?? f.FieldType) == typeof(int));
            // An int field counts whether it is plain or wrapped in a type with a Value property.
            // An event with three of them must therefore send three pairs, all 0.
            Assert.Equal((made.Name, numbers.Count()), (Last.Name, Last.Pairs.Count));
            Assert.All(Last.Pairs, static pair => Assert.Equal(0, pair.value));
        }
    }

    [Fact]
    public void Nothing_is_sent_without_a_start_or_a_receiver()
    {
        // A second app is made from the same setup and has no analytics started, hence the
        // exception. The first app has to be made current again before the rest can run.
        using (new App(App.Setup))
            Assert.Throws<AnalyticsNotInitialized>(() => GameAnalytics.SendEvent(new TestTest()));
        App.MakeCurrent();
        GameAnalytics.SendEvent("quiet", [], AnalyticsPlatform.None);
        var id = GameAnalytics.BeginTransaction("waiting");
        // Sending to no receiver leaves the transaction open, so the same id still takes a pair
        // and can be sent afterwards.
        GameAnalytics.Send(id, AnalyticsPlatform.None);
        Assert.Empty(AnalyticsService.Instance.Sent);
        GameAnalytics.AddEventPairInt(id, "still_open", 1);
        GameAnalytics.Send(id, AnalyticsPlatform.Firebase);
        Assert.Equal(["still_open=1"], Pairs(Last));
    }
}
