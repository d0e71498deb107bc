/*
 * Checks two rules for ad reports: a milestone event for every 25th interstitial, and extra
 * revenue keys that end after the first month.
 */
using Device.Analytics;
using Game.Analytics.Actions;

namespace Tests.Analytics.Actions;

public sealed class AdActionTests : RunningGame
{
    [Fact]
    public void Every_25th_interstitial_between_games_is_a_milestone()
    {
        for (var shown = 1; shown <= 50; shown++)
        {
            Analyze.Get<ActionAdInterEcpm>().Show("ending");
            Analyze.Get<ActionAdInterEcpm>().Show("back_game_inter");
            // Integer division gives 0 at 24, 1 at 25 and 2 at 50. Two shows are made per step, so
            // counting both names would already give 2 at 25.
            Assert.Equal(shown / 25, AnalyticsService.Instance.Sent.Count);
        }
    }

    [Theory]
    [InlineData(31, 13, "ad_value currency af_revenue af_currency")]
    [InlineData(32, 12, "ad_value currency")]
    public void Revenue_is_attributed_for_the_first_month(int day, int receivers, string keys)
    {
        Env.Init();
        // The first day counts as 1, so day 31 is 30 days ahead. The second Init works out the day
        // again from the moved clock.
        SetTime($"{App.Clock.Now.AddDays(day - 1):yyyy-MM-dd HH:mm}");
        Env.Init();
        new AdAnalyze().SendEvent(
            "adsdk_mediation_callback_received",
            new() { ["ad_value"] = .01, ["currency"] = "USD" }
        );
        var sent = AnalyticsService.Instance.Sent.Last();
        Assert.Equal((receivers, keys), (sent.Receivers, string.Join(' ', sent.Pairs.Select(static p => p.key))));
    }
}
