/*
 * Prepares the game's managers so that the trophy, calendar, statistics and key screens have
 * something to show. After joins a preparation to a screen: the sample's argument function runs it
 * just before the screen is shown, then returns an empty argument. The preparations change the
 * state of the running game, not a copy made for the picture.
 */
using Game.Progression.Keys;
using Game.Progression.Statistics;
using Game.Progression.Today;
using Game.Progression.Trophies;
using Game.Props.Holder;

namespace Dev.Gallery.Rewards;

/// <summary>Trophies and their calendar, the key gift, the key exchange and the statistics.</summary>
sealed class RewardSection : IGallerySection
{
    public IEnumerable<GalleryPage> Pages => [new("exchange-chest", Chest, "en") { Seconds = 2.5f }];

    public IEnumerable<ScreenSample> Screens =>
        [
            new(UIType.Trophy, static () => new TrophyUIArgs(3, null)) { Mode = EGameMode.Tradition },
            new(UIType.Trophy, static () => new TrophyUIArgs(-1, null)) { Name = "Trophy-all" },
            new(UIType.GiftReward, static () => new RewardGiftUIArgs(20, null)) { Mode = EGameMode.Tradition },
            After(UIType.Calendar, PlayTwoWeeks),
            After(UIType.StatisticsData, PlayTwoWeeks),
            new(UIType.KeyExchange),
            After(UIType.KeyExchange, UseAllExchanges) with
            {
                Name = "KeyExchange-used-up",
            },
        ];

    static ScreenSample After(UIType type, Action prepare) =>
        new(
            type,
            () =>
            {
                prepare();
                return new BaseUiArg();
            }
        );

    static void PlayTwoWeeks()
    {
        // One score per day, oldest first. The day is advanced before each use, so the first of
        // the 14 scores falls 13 days ago and the last, 12480, falls today.
        int[] scores = [7200, 1500, 0, 11800, 640, 3900, 26400, 17100, 0, 0, 2100, 9300, 6800, 12480];
        var day = App.Current.Clock.Now.AddDays(-scores.Length);
        TotalScoreManager.Instance.GetData().firstCountOaDay = day.GetOADate();
        foreach (var score in scores)
        {
            day = day.AddDays(1);
            TotalScoreManager.Instance.AddScore(score, day);
            var today = TodayScoreManager.Instance;
            // Days with a score of 0 still enter the totals but get no trophy record, which leaves
            // gaps in the calendar.
            if (score > 0)
                today.UpdateDailyTrophyRecord(day.Year, day.Month, day.Day, today.GetStepByScore(score));
        }
    }

    static void UseAllExchanges()
    {
        // The home page must be open here. It is, because the sample names no mode and so SetScene
        // does not close it.
        var home = UIManager.Instance.GetBaseUI(UIType.HomePage)!.Node;
        // The keys come first, since the exchanges that follow use up the whole limit.
        HolderManager.Instance.AddKeyForDebug(1040);
        for (var i = 0; i < KeyExchangeManager.ExchangeTimesLimit; i++)
            KeyExchangeManager.Instance.DoExchange();
        // Stops the home page's exchange animation, so that it does not play on behind the screen.
        home.Find<KeyExchangeParent>()!.StopAnimation();
    }

    static Node Chest()
    {
        var chest = new ExchangeAnimation();
        return GalleryPage.Layout().With(chest, new RunOnStart(() => chest.Init(12, 17)));
    }
}
