/*
 * Plays battles through their page and checks rules, result and restarts. Start fills in the open
 * choice dialog and waits for a turn, Play lets a bot move until the end or the limit, and
 * confirming the result opens the choice again, which lets one test play several battles in a row.
 * Final scores are read from the seats on the screen, so the display is checked along with the
 * rules.
 */
using Game.BrickBoard.Rules.Entities;
using Game.Legacy.Battle;
using Game.Legacy.Battle.Pages;
using Game.Legacy.Battle.States;
using Tests.BrickBoard;
using static Game.Legacy.Battle.EBattleType;

namespace Tests.Legacy.Battle;

public sealed class BattlePlayTests : BattleGame
{
    /// <summary>
    /// A target of one more, 21, cannot be reached from the map, so that case ends once the rabbits
    /// are gone or nobody can move.
    /// </summary>
    const int RabbitsOnMap = 20;

    [Theory]
    [InlineData(Survival, null, 4)]
    [InlineData(CollectBestScore, null, 4)]
    [InlineData(CollectTargetScore, 60, 4)]
    [InlineData(CollectTargetRabbit, 5, 4)]
    [InlineData(CollectTargetRabbit, RabbitsOnMap + 1, 2)]
    [InlineData(CollectTargetPearl, 2, 4)]
    [InlineData(LightLampBulb, null, 2)]
    [InlineData(EBattleType.NeutralResource, 10, 4)]
    public void Bots_play_to_a_winner_with_each_number_of_players(EBattleType type, int? target, int mostPlayers)
    {
        for (var players = 2; players <= mostPlayers; players++)
        {
            Start(type, players, target);
            Play(moves: 300);
            Assert.Equal(EBattleState.GameEnd, Battle.State);
            // Taken once and kept, as the call removes the logged error.
            var stuck = TakeStalemate();
            var shown = Players
                .PlayerList.Select(player => int.Parse(Page.PlayerView.SeatOf(player.Id).Stat.Score.Value))
                .ToList();
            if (type == Survival)
                Assert.Equal(Assert.Single(Players.PlayerList, player => !player.IsDead).Id, Battle.WinnerId);
            else if (type == LightLampBulb)
                Assert.Equal(Battle.WinnerId == 1 ? 1 : 0, Page.BattleBar.Value);
            else
            {
                // IndexOf finds the first maximum, so a tie goes to the earlier player: 7, 9, 9
                // gives index 1 and winner 2.
                Assert.Equal(shown.IndexOf(shown.Max()) + 1, Battle.WinnerId);
                var allPassed = type == CollectBestScore && Players.PlayerList.All(player => player.HasPassed);
                var allCollected =
                    type == CollectTargetRabbit
                    && Battle.BoardHandler.GetAllBrick().Values.All(brick => brick.CfgId != Pond.Rabbit);
                // Without a target the comparison with null is false, so CollectBestScore must
                // have ended by stalemate or by all passing.
                Assert.True(stuck || allPassed || allCollected || shown.Max() >= target);
            }
            AssertBoardShowsModel();
            var result = game.One<BattleNotifyUI>().ContentGo;
            Assert.Equal($"玩家：{Battle.WinnerId} 获得胜利，点击确认重新开始游戏！", result.Content.Value);
            game.Tap(result.SureBtn);
            var rematch = game.One<BattleChooseUI>();
            Assert.Equal(((int)type, $"{players}"), (rematch.BattleTypeDrop.Value, rematch.PlayerCountTxt.Text.Value));
        }
    }

    [Fact]
    public void A_restart_or_exit_at_any_moment_leaves_nothing_of_the_old_game()
    {
        // The fixed seed repeats the same choice of moments in each run.
        var chance = new Random(5);
        Choose(CollectTargetScore, "2", "1");
        for (var attempt = 0; attempt < 16; attempt++)
        {
            // The moments lie in the round's notice, in a turn, before the result and with a drop in the queue.
            if (chance.Next(4) > 0)
            {
                AwaitTurn();
                Play(chance.Next(3));
                // Leaves a drop waiting in the queue of a finished battle for the restart or exit
                // to cope with.
                if (Battle.State == EBattleState.GameEnd)
                    Battle.AddCommand(new FillCommand(1, 1, PointOf(new(4, 4)), default));
            }
            Wait(chance.NextSingle());
            if (attempt % 2 == 0)
                game.Tap(Page.RestartBtn);
            else
            {
                if (chance.Next(2) == 0)
                    game.Tap(Page.BackBtn);
                else
                    game.Back();
                Wait(3);
                Assert.True(IsOpen(UIType.HomePage));
                Assert.DoesNotContain([UIType.BattlePlayPage, UIType.BattleNotify, UIType.BattleChoose], IsOpen);
                Enter();
            }
            Choose(CollectTargetScore, $"{chance.Next(2, 5)}", "1");
            // Skips the check now and then, so that the next round interrupts a battle just
            // chosen.
            if (chance.Next(3) == 0)
                continue;
            AwaitTurn();
            Assert.False(IsOpen(UIType.BattleNotify));
            Assert.Equal((1, 0, 0), (Players.RunningPlayerId, Players.GetTotalScore(), Page.Board.CubeIds.Count));
        }
    }

    /// <summary>
    /// Two to four players are allowed, so 1 and 5 fall just outside; the target must be a whole
    /// number. State stays null because no battle begins.
    /// </summary>
    [Theory]
    [InlineData("two", "5")]
    [InlineData("1", "5")]
    [InlineData("5", "5")]
    [InlineData("2", "")]
    [InlineData("2", "1.5")]
    public void The_choice_refuses_what_is_no_number_of_players_or_no_target(string players, string target)
    {
        Choose(CollectTargetScore, players, target);
        Assert.True(game.One<BattleChooseUI>().Refusal.Active);
        Assert.Null(Battle.State);
    }

    [Fact]
    public void Escape_and_a_click_beside_it_fold_the_list_of_battles_and_leave_the_dialog_open()
    {
        Wait(.4f);
        var form = game.One<BattleChooseUI>();
        foreach (var dismiss in (Action[])[game.Back, () => game.Tap(form.Close)])
        {
            game.Tap(form.BattleTypeDrop);
            // Proves that the list was open, or the check for no rows would say nothing.
            Assert.Equal(7, form.BattleTypeDrop.Rows.Count);
            dismiss();
            Wait(.4f);
            Assert.Empty(form.BattleTypeDrop.Rows);
            Assert.True(IsOpen(UIType.BattleChoose));
        }
    }

    [Fact]
    public void Lamps_take_two_players_and_their_bar_gives_way_to_the_fourth_seat_afterwards()
    {
        // Four players are asked for, yet this battle seats two.
        Start(LightLampBulb, players: 4);
        Assert.Equal(2, Players.PlayerCount);
        Assert.True(Page.BattleBar.Active);
        game.Tap(Page.RestartBtn);
        // The next battle on the same page must find neither the bar nor a bulb left on the board.
        Start(Survival, players: 4);
        Assert.False(Page.BattleBar.Active);
        Assert.Empty(Battle.BoardHandler.GetAllBrick().Values.OfType<LampBulb>());
    }
}
