/*
 * Plays battles for several seats through the pointer and compares the rules, the running player
 * and the picture with what is expected. A test calls Start for a battle type, sets the board and
 * the pieces with Arrange or by hand, then makes moves with Put, Play, Pass or Cut, which come
 * from the base class along with Battle, Players and Page. Arranging comes before the move that it
 * is meant for, since the result hangs on which pieces fit at that moment.
 */
using Game;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Views;
using Game.Legacy.Battle;
using Game.Legacy.Battle.States;
using Tests.BrickBoard;

namespace Tests.Legacy.Battle;

public sealed class BattleRulesTests : BattleGame
{
    static readonly int[] squares = [Square, Square, Square];

    /// <summary>
    /// The loser is stuck with squares on a chequered board and passes, and from then on may not
    /// appear among the recorded turns.
    /// </summary>
    [Theory]
    [InlineData(1, new[] { 2, 3 })]
    [InlineData(3, new[] { 1, 2 })]
    public void Rounds_run_from_the_first_living_player_to_the_last(int loser, int[] living)
    {
        Start(EBattleType.Survival, players: 3);
        while (Players.RunningPlayerId < loser)
            PlayTurn();
        Arrange(squares, Chequers);
        Pass();
        List<(int, int)> turns = [];
        for (var turn = 0; turn < 4; turn++)
        {
            turns.Add((Battle.Record.Round, Players.RunningPlayerId));
            PlayTurn();
        }
        // Player 3 ends round 1 by passing, so the survivors are first seen in round 2. Player 1
        // opens it, so players 2 and 3 still finish round 1.
        var round = loser == 3 ? 2 : 1;
        Assert.Equal([(round, living[0]), (round, living[1]), (round + 1, living[0]), (round + 1, living[1])], turns);

        void PlayTurn()
        {
            var player = Players.RunningPlayerId;
            Arrange([Dot, Dot, Dot]);
            Play(moves: 3);
            Assert.NotEqual(player, Players.RunningPlayerId);
        }
    }

    [Fact]
    public void Equal_pieces_that_fit_nowhere_end_the_game_and_the_earlier_seat_wins_a_tie()
    {
        Start(EBattleType.CollectBestScore, players: 2);
        Arrange(squares, Chequers);
        Pass();
        Assert.True(TakeStalemate());
        Assert.Equal(1, Battle.WinnerId);
    }

    [Fact]
    public void A_player_who_passed_moves_again_when_another_clears_a_line()
    {
        Start(EBattleType.CollectBestScore, players: 2);
        // Row 0 lacks only its last cell, and the chequers below leave no two free cells side by
        // side, so no domino fits until that row is cleared.
        Arrange([Domino, Domino, Domino], Pond.Cover((x, y) => y == 0 ? x < 9 : (x + y) % 2 == 0));
        // Only player 2 gets a dot, the piece that can fill (9, 0). The seats and the battle state
        // are refreshed after the change, so that picture and rules follow the new pieces.
        Players.FillPlayer(2, [Dot, Square, Square]);
        Page.PlayerView.FillPlayer(Players.PlayerList);
        Battle.UpdateState(updateAll: true);
        Pass();
        Put(0, new(9, 0));
        Pass();
        Assert.Equal(1, Players.RunningPlayerId);
    }

    [Fact]
    public void The_razor_costs_a_rabbit_when_it_hits_and_makes_room_at_once()
    {
        Start(EBattleType.CollectTargetRabbit, players: 2);
        Assert.False(Seat.Stat.Rabbit.CanBeGrabbed);
        Arrange(
            [Dot, Square, Square],
            [.. Pond.Cover((x, y) => y == 0 && x > 1), Pond.At(1, 0, Pond.Rabbit), Pond.At(5, 5, Pond.Rabbit)]
        );
        // The dot fills the row that holds one rabbit, which gives the player the single rabbit
        // that the razor can cost.
        Put(0, new(0, 0));
        // The full row of slabs is only cleared by the passes that follow the cut.
        Arrange(squares, [.. Chequers.Where(cell => cell.PosY < 9), .. Pond.Cover((_, y) => y == 9, Pond.Slab)]);
        Assert.True(Seat.Stat.SkipButton.Active);
        var score = Players.RunningPlayer.Score;

        game.Hold(Seat.Stat.Rabbit.WorldCenter, PointOf(new(3, 4)));
        Assert.True(ShowsTrail());
        // Losing the focus in the middle of a drag has to end it, so the trail must be gone
        // although the pointer was not let go over a cell.
        Array.ForEach([false, true], game.App.Focus);
        AwaitTurn();
        Assert.False(ShowsTrail());
        // Row -1 is off the board, so this cut misses and the count stays at 1.
        Cut(new(3, -1));
        Wait(.3f);
        Assert.Equal(1, Players.RunningPlayer.CollectCount);
        Cut(new(3, 4));
        Assert.Equal((0, score), (Players.RunningPlayer.CollectCount, Players.RunningPlayer.Score));
        Assert.False(Seat.Stat.Rabbit.CanBeGrabbed);
        Assert.False(Seat.Stat.SkipButton.Active);
        Assert.Null(Battle.BoardHandler.Board.GetBrick(3, 9));
        AssertBoardShowsModel();

        bool ShowsTrail() => game.All<Image>().Exists(image => image.Sprite == Sprites.RazorTrail);
    }

    [Fact]
    public void A_hint_returns_when_the_piece_comes_back_to_the_same_cell()
    {
        Start(EBattleType.Survival, players: 2);
        Arrange([Dot, Dot, Dot]);
        Hold(0, new(4, 4));
        // The pointer first leaves the board, which must remove the mark, and then returns to the
        // cell where it began. A hint that is renewed only for a changed cell would fail the
        // second step.
        foreach (var (row, marks) in (ReadOnlySpan<(int, int)>)[(-2, 0), (4, 1)])
        {
            game.App.Pointer.Move(PointOf(new(4, row)));
            Wait(.3f);
            Assert.Equal(marks, game.All<ChessBoardEffect>().Count);
        }
    }

    [Fact]
    public void A_boat_goes_to_the_player_who_hits_it_and_pays_them_at_the_end_of_the_round()
    {
        Start(EBattleType.NeutralResource, players: 2);
        var boats = Battle.BoardHandler.GetAllBrick().Values.OfType<NeutralResource>().ToList();
        Assert.Equal([6, 6], boats.CountBy(boat => boat.Owner).Select(share => share.Value));
        Assert.Equal(6, game.All<Image>().Count(image => image.Sprite == Sprites.Boat2));

        // The boat must be alone in its row, because the loop below puts bricks on the other cells
        // and a second boat there would be hit as well. First throws if the board has no such row.
        var prize = boats.First(boat => boat.Owner == 2 && boats.Count(other => other.PosY == boat.PosY) == 1);
        var gap = prize.PosX == 0 ? 1 : 0;
        for (var x = 0; x < BattleController.BoardSize; x++)
            if (x != gap && x != prize.PosX)
                Battle.BoardHandler.AddBrick(x, prize.PosY, (Brick)Block.Create(Pond.Plain));
        Players.FillPlayers([
            [Dot, Dot, Dot],
            [Dot, Dot, Dot],
        ]);
        Page.PlayerView.FillPlayer(Players.PlayerList);
        Battle.UpdateState(updateAll: true);
        AwaitTurn();
        Put(0, new(gap, prize.PosY));
        // One dot is already placed, so five more complete the round of two players with three
        // pieces each. One boat has changed hands by then: 6 + 1 = 7 and 6 - 1 = 5.
        Play(moves: 5);

        Assert.Equal(EBattleState.PlayerDrag, Battle.State);
        Assert.Equal(7, game.All<Image>().Count(image => image.Sprite == Sprites.Boat1));
        Assert.Equal(
            ["7", "5"],
            Players.PlayerList.Select(player => Page.PlayerView.SeatOf(player.Id).Stat.Score.Value)
        );
    }
}
