/*
 * Tests trading a hundred keys for a chest of rotations through the key card on the home page. A
 * tap on the card either opens an explanation or makes the exchange, depending on the key count
 * and on how many chests were opened that day. Counts are read afresh from the managers each time,
 * so they stay valid after the game is killed and started again.
 */
using Game.Progression.Keys;
using Game.Props.Holder;
using Game.Props.Rotate;

namespace Tests.Progression.Keys;

public sealed class KeyExchangeTests : StartedGame
{
    static int Keys => HolderManager.Instance.GetKeyCount();
    static int Rotations => RotateManager.Instance.ItemCount;
    keyExchangeWidget Card => game.One<keyExchangeWidget>();
    string Note => Card.Find<Caption>()!.Value;

    [Fact]
    public void The_hundredth_key_turns_the_explanation_into_an_exchange()
    {
        HolderManager.Instance.AddKeyForDebug(99);
        Assert.Equal("99 / 100", Note);
        game.Tap(Card);
        Assert.Equal("Chests left today: 10", game.One<KeyExchangeUI>().Remaining.Value);
        Assert.False(game.One<KeyExchangeUI>().Timer.Active);
        game.Back();
        game.Run(seconds: .5f);

        HolderManager.Instance.AddKeyForDebug(1);
        game.Tap(Card);
        // No frame runs after the tap, so the keys are deducted and the card updated within the
        // tap itself.
        Assert.Equal((0, "0 / 100"), (Keys, Note));
    }

    [Fact]
    public void Ten_chests_open_in_a_day_one_for_each_double_tap_and_more_after_midnight()
    {
        HolderManager.Instance.AddKeyForDebug(1150);
        for (var chest = 1; chest <= 10; chest++)
        {
            var before = Rotations;
            game.Tap(Card);
            // The second tap falls while the chest is opening and must not buy another, which is
            // why the keys drop by exactly 100 per round.
            game.Tap(Card);
            game.RunUntil(() => game.All<ExchangeAnimation>().Count == 0);
            Assert.InRange(Rotations - before, 8, 15);
            Assert.Equal(1150 - 100 * chest, Keys);
        }
        Assert.StartsWith("14:5", Note);

        KillAndStart();
        game.Tap(Card);
        var dialog = game.One<KeyExchangeUI>();
        // The 150 keys would pay for another chest, but the daily limit survived the restart, so
        // the tap opens the dialog with its timer instead.
        Assert.Equal((150, true), (Keys, dialog.Timer.Active));

        ((FrameTimeProvider)game.App.Clock.WallClock).Advance(TimeSpan.FromHours(15));
        // The card showed under 15 hours to go, so advancing 15 hours crosses midnight. The open
        // dialog must then refresh itself within this run, without being reopened.
        game.Run(seconds: 1.2f);
        Assert.Equal(
            ("Chests left today: 10", false, "150 / 100"),
            (dialog.Remaining.Value, dialog.Timer.Active, Note)
        );
    }

    [Fact]
    public void A_kill_while_the_chest_opens_keeps_the_exchange_whole()
    {
        HolderManager.Instance.AddKeyForDebug(130);
        game.Tap(Card);
        // Taken after the tap, while the chest is still opening. An equal count after the kill
        // shows that the rotations were credited at the tap, not when the animation ended.
        var rotations = Rotations;

        KillAndStart();

        Assert.Equal((30, rotations, 1), (Keys, Rotations, KeyExchangeManager.Instance.TodayExchangeTimes));
    }
}
