/*
 * Checks the analytics events that play sends: the whole sequence of one round, and the growth
 * events of a third game. Sent events pile up in the service's list, so each check remembers the
 * length first and reads only what follows.
 */
using Device.Analytics;
using Game.Analytics.Actions;
using Game.Analytics.Counters;
using Game.Analytics.Growth;
using Game.Modes;
using Game.Props.Rotate;

namespace Tests.Modes.Classic;

public sealed class MoveAnalyticsTests : PlayedGame
{
    [Fact]
    public void A_round_sends_its_events_in_order()
    {
        SetBoard([104, 110, 101], "XXXXXXXXX.", "XXXXXXXXX.", "XXXXXXXXX.");
        // SetBoard has replaced the pieces, so the round's record is started again from the tray
        // as it now is.
        RoundStepInfo.OnRoundStart(Tray.Slots, Tray.Holder);
        var before = AnalyticsService.Instance.Sent.Count;
        game.Tap(game.One<RotatePropPanel>());
        game.Tap(Classic.GetSlotsContainer().GetSlotView(0));
        game.Run(seconds: 1);
        game.Player.Put(0, new(0, 9));
        game.Run(seconds: 1);
        game.Drag(
            Classic.GetSlotsContainer().GetSlotView(1).WorldCenter,
            Classic.GetSlotsContainer().GetHolderRect()!.WorldCenter - new Vector2(0, 100)
        );
        game.Player.Put(2, new(5, 5));
        // Turned 104 becomes 105, whose three cells clear three rows: (3 + 30) * 2 = 66, and the
        // single cell adds 1, giving 67. The fill rate falls from .27 to .01, as only that cell is
        // left. The lists give the three slots and then the holder.
        Assert.Equal(
            [
                "sw_click sw_name=rotate_sw state=on source=main_scr",
                "grt_1r_combo3_1 count=0",
                "row_crush crush_num=3 round_type=common",
                "prop_use prop_name=rotate source=main_scr prop_num=1 prop_left=4 post_block_id=105 pre_block_id=104 crush_num=3",
                "prop_get prop_name=rotate source=15 prop_num=1 prop_left=5",
                "holder_in block_id=110",
                "round_end score=67 round_type=common block_id_holder=110 fill_rate=0.01 round_score=67 round_result=next"
                    + " place_num=1,2,3,0 crush_row=3,0,0,-1 fill_rate2=0.27,0,0,-1 pre_block_id=104,110,101,0 post_block_id=105,0,101,110"
                    + " gray_block=0,0,0,-1 line_num=2,0,0,-1 complexity=0.0612,0.018,0.018,-1",
            ],
            AnalyticsService.Instance.Sent.Skip(before).Select(Format)
        );
    }

    [Fact]
    public void A_third_game_that_goes_better_than_the_first_is_reported()
    {
        var growth = Analyze.Get<ActionFirstDay>();
        // The first game's 1000 is the measure; the second game's 2000 must not be.
        growth.OnScoreChange(1000);
        Restart.CurrentGame(EGameMode.Tradition);
        growth.OnScoreChange(2000);
        Restart.CurrentGame(EGameMode.Tradition);
        string EventsAt(int score)
        {
            var before = AnalyticsService.Instance.Sent.Count;
            growth.OnScoreChange(score);
            return string.Join(' ', AnalyticsService.Instance.Sent.Skip(before).Select(static sent => sent.Name));
        }
        // The first event comes just above 1000, the second at 1200, a fifth more. The empty
        // strings show that neither is repeated. The scores must run in this order, as each call
        // changes the state.
        Assert.Equal(
            ["", "grt_30r_score_3_1_1", "", "grt_30r_score_3_1_1_2", ""],
            new[] { 1000, 1001, 1199, 1200, 1300 }.Select(EventsAt)
        );
    }

    /// <summary>
    /// Leaves out the game's id and the time taken, which differ from run to run, so that the rest
    /// can be compared as text.
    /// </summary>
    static string Format(AnalyticsEvent sent) =>
        string.Join(
            ' ',
            sent.Pairs.Where(static pair => pair.key is not ("game_id" or "cost_time"))
                .Select(static pair => $"{pair.key}={pair.value}")
                .Prepend(sent.Name)
        );
}
