/*
 * Tests the keys a player earns for every 500 points within one game, from the counting to the
 * gift dialog and its collection. The fixture starts a game on the home page with the gift
 * experiment switched on; most tests then set the counter to 499 so that the next cleared row wins
 * a gift. The keys must arrive exactly once, whether the dialog is used, skipped or cut off by a
 * kill.
 */
using Game.Ads;
using Game.Ads.Offers;
using Game.Analytics.Experiments;
using Game.Home;
using Game.Modes;
using Game.Progression.Today;
using Game.Props.Holder;
using Tests.Ads;
using Tests.Modes;
using Vorlet;

namespace Tests.Progression.Today;

public sealed class SingleGameGiftTests : PlayedGame
{
    static SingleGameScoreManager Gifts => SingleGameScoreManager.Instance;
    static int Keys => HolderManager.Instance.GetKeyCount();
    static bool DialogIsOpen => UIManager.Instance.IsUIOpened(UIType.GiftReward);

    protected override HeadlessGame Begin()
    {
        var begun = Launched();
        Env.FirstLaunchVersion = "3.1.3";
        begun.Launch();
        // The experiment's answer has to be registered before the home page appears and the game
        // is started.
        begun.App.Phone.Class(ABTestAndroid.AndroidClassName)["getAbTestData"] = () => """{"treasure_inter_test":2}""";
        begun.RunUntil(() => begun.All<HomePageUI>().Count > 0);
        begun.Run(seconds: 1);
        begun.Tap(begun.One<HomePageUI>().Start);
        begun.Run(seconds: 1.5f);
        return begun;
    }

    /// <summary>Leaves the counter one point short of a gift, without the one-time gift on the way.</summary>
    static void NearlyWin() => Game.Records.GameInfo.Instance.todayScoreData.gameScore = 499;

    /// <summary>
    /// From 480, 50 more points make 530: one gift of 20 keys with 30 left over. 1000 points at
    /// once earn two gifts and leave 0.
    /// </summary>
    [Theory]
    [InlineData(480, 50, 20, 30)]
    [InlineData(0, 1000, 40, 0)]
    [InlineData(100, 150, 0, 250)]
    public void Every_five_hundred_points_of_a_game_earn_keys(int before, int added, int keys, int left)
    {
        Gifts.AddScore(EGameMode.Tradition, before, out _);
        Gifts.AddScore(EGameMode.Tradition, added, out var result);
        Assert.Equal((keys, left), (result.KeyGetCount, Gifts.GetCurScore(EGameMode.Tradition)));
        // The keys reported by the second call are not yet in the holder. Only the one-time gift
        // is there, when the first call had already reached 300. Other modes keep their own
        // counter.
        Assert.Equal((before >= 300 ? 20 : 0, 0), (Keys, Gifts.GetCurScore(EGameMode.Hell)));

        Restart.CurrentGame(EGameMode.Tradition);
        Assert.Equal(0, Gifts.GetCurScore(EGameMode.Tradition));
    }

    [Fact]
    public void A_gift_tapped_many_times_gives_its_keys_once_and_asks_for_one_ad()
    {
        GameAdManager.Instance.SetAdProtect(false);
        NearlyWin();
        ClearRows(1);
        game.Run(seconds: .5f);
        game.Back();
        // The back key does not dismiss the gift, and no key is credited before it is collected.
        Assert.Equal((true, 0), (DialogIsOpen, Keys));

        var collect = game.One<RewardGiftUI>().Collect;
        for (var taps = 0; taps < 3; taps++)
            game.Tap(collect);
        game.One<RewardGiftLogic>().OnGetRewardClick(); // a click that the button's own cool-down lets through
        game.Run(seconds: 3);

        // Three taps and a direct click still lead to one ad request and 20 keys.
        Assert.Equal(["trophy_get_inter"], SentEvents.Of("act_adtry_interstitial", "position"));
        Assert.Equal((false, 20, "20"), (DialogIsOpen, Keys, game.One<HolderUI>().Find<Badge>()!.Value));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, .7f)]
    [InlineData(true, 2)]
    public void A_kill_neither_loses_nor_doubles_the_gift(bool collected, float seconds)
    {
        NearlyWin();
        ClearRows(1);
        if (collected)
            game.Tap(game.One<RewardGiftUI>().Collect);
        game.Run(seconds);

        KillAndStart();
        // The second restart would expose a pending gift that is paid out again at each start.
        KillAndStart();

        // The cleared row took the counter from 499 to 514, so 14 points remain after the gift.
        Assert.Equal((20, 14), (Keys, Gifts.GetCurScore(EGameMode.Tradition)));
    }

    [Fact]
    public void Keys_won_by_a_move_that_brings_the_purse_are_added_without_the_dialog()
    {
        Env.ModifyLivingDay(7);
        game.Run(0);
        KillAndStart(); // the page asks for the purse's video when it opens
        game.OfferVideo();
        NearlyWin();
        ClearRows(3);
        game.Run(seconds: 3);

        Assert.True(game.One<PurseTicket>().ActiveInTree);
        Assert.Equal((false, 20, "20"), (DialogIsOpen, Keys, game.One<HolderUI>().Find<Badge>()!.Value));
    }

    [Fact]
    public void Keys_won_by_the_last_move_are_added_without_the_dialog()
    {
        SetBoard([101, 118, 118], stripes);
        NearlyWin();
        game.Player.Put(0, new(0, 1));

        // No frame runs after the move, so the keys are credited within the move that ends the
        // game.
        Assert.Equal((true, false, 20), (Classic.IsEnding, DialogIsOpen, Keys));
    }
}
