/*
 * Plays levels through the real GameController, with a headless board and tray that record what
 * would be shown. Start loads a level row, a map and one designed round; Play makes a move, and
 * Drag hovers without dropping. The tests then read level.Data, State and Outcome, or what board
 * and tray have recorded. Positions are x and then y here, with x running along a row. Rotation
 * items and rotate mode live in the shared RotateManager, so tests that depend on them set them
 * first.
 */
using Dev.Bricks;
using Game.BrickBoard.Control;
using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Control.States;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;
using Game.Props.Rotate;
using Game.Shell.Dialogs;
using static Tests.BrickBoard.Pond;

namespace Tests.BrickBoard;

public sealed class BrickControllerTests : StartedGame
{
    const int Dot = 101;
    const int Domino = 102;
    const int UprightDomino = 103;
    const int Square = 110;
    /// <summary>
    /// A slot number, not a piece id like the constants above: the tray has slots 0 to 2 and the
    /// holder comes after them.
    /// </summary>
    const int Holder = 3;

    readonly HeadlessBoard board = new();
    readonly HeadlessTray tray = new();
    readonly HeadlessLevel level;

    public BrickControllerTests() => level = new(board, tray);

    GameController Controller => level.Controller;

    /// <summary>No line is full, and only single cells are free.</summary>
    static IEnumerable<BlockInfo> Checkerboard => Cover((x, y) => (x + y) % 2 == 0);

    /// <summary>The free cells lie in pairs, one above the other.</summary>
    static IEnumerable<BlockInfo> UprightPairs => Cover((x, y) => (x + y / 2) % 2 == 0);

    /// <summary>
    /// The default goal of 1000 is far above what the few moves of a test can score, so the level
    /// isn't won by accident.
    /// </summary>
    static ActivityLevelConfig Row(int type = 0, string score = "1000", string collection = "") =>
        new()
        {
            id = 1,
            type = type,
            score = score,
            collection = collection,
            levelId = "pond",
            difficult = 1,
        };

    /// <summary>
    /// Asserts that the level was accepted, so a broken setup fails here and not in a later check.
    /// </summary>
    void Start(ActivityLevelConfig row, int[] pieces, params IEnumerable<BlockInfo> entities) =>
        Assert.True(level.Start(row, new() { Blocks = [.. entities], GenerateBlocks = [new() { block_id = pieces }] }));

    /// <summary>
    /// Finds the first slot with the piece; IndexOf gives -1 when there is none, so a piece must
    /// still be on offer when a test asks for it.
    /// </summary>
    int SlotOf(int piece) => Controller.SlotHandler.GetSlots().Select(slot => slot.Id).ToList().IndexOf(piece);

    void Put(int piece, int x, int y) => level.Play(new(SlotOf(piece), new(x, y)));

    void Drag(int slot, IntVector2 to)
    {
        // TryFill is followed by one Tick, after which the tests read the preview from the board.
        Controller.TryFill(slot, to, to);
        Controller.Tick();
    }

    [Fact]
    public void A_drop_that_misses_flies_back_and_the_holder_takes_one_piece()
    {
        Start(Row(), [Dot, Dot, Dot], At(4, 4, Slab));
        // Taken by the slab, so the piece goes back; the next target lies outside the board. A
        // null target means the holder, which accepts slot 1, then refuses slot 2 because it is
        // full, and refuses its own piece.
        level.Play(new(0, new(4, 4)));
        level.Play(new(0, new(-1, 3)));
        level.Play(new(1, null));
        level.Play(new(2, null));
        level.Play(new(Holder, null));
        Assert.Equal([0, 0, 2, Holder], tray.SentBack);
        // -1 marks the emptied slot; the holder is appended as the fourth entry.
        Assert.Equal([Dot, -1, Dot, Dot], level.Data.Slots.Append(level.Data.Holder).Select(slot => slot.OrignId));

        level.Play(new(Holder, new(0, 0)));
        // The move into the holder counts as a fill, so there are 2, while the refused moves don't
        // count. The score is 1, for the one cell placed.
        Assert.Equal((true, 2, 1), (level.Data.Holder.IsEmpty, level.Data.FillCount, level.Data.Score));
    }

    [Fact]
    public void A_last_piece_that_fits_nowhere_is_parked_but_two_lose_the_level()
    {
        // The 0 leaves the third slot empty. Once the dot is placed, the square is the last piece
        // and the holder is free, so the player is guided there instead of losing. Parking it
        // empties the tray and starts round 2.
        Start(Row(), [Dot, Square, 0], Checkerboard);
        Put(Dot, 1, 0);
        Assert.Equal((EGameState.Idle, true), (level.State, tray.IsGuiding));
        level.Play(new(SlotOf(Square), null));
        Assert.Equal(2, level.Data.RoundData.Round);

        // With two squares left, the holder could take just one of them, so the level is lost.
        Start(Row(), [Dot, Square, Square], Checkerboard);
        Put(Dot, 1, 0);
        Assert.Equal((EGameState.Failure, EFailureReason.NoFill), (level.State, Controller.GameRecord.FailureReason));
    }

    [Theory]
    [InlineData("500,27,29", EGameState.Idle, 29)]
    [InlineData("500,27,30", EGameState.Failure, 30)]
    [InlineData("30,27,30", EGameState.Success, 0)]
    public void The_catcher_gains_at_the_end_of_a_round(string goal, EGameState state, int catcher)
    {
        // The goal text holds the score to reach, the player's head start and the catcher's gain.
        // The three dots add 3 to the 27, giving 30, and end the round. A gain of 29 leaves the
        // catcher behind, 30 draws level and loses. With a goal of 30 the win comes first, so the
        // catcher still has 0.
        Start(Row(3, goal), [Dot, Dot, Dot]);
        for (var x = 0; x < 3; x++)
            Put(Dot, x, 0);
        Assert.Equal((state, 30, catcher), (level.State, level.Data.Score, level.Data.CatchScore));
    }

    [Fact]
    public void After_a_win_a_dragged_piece_flies_back_and_the_dialog_waits_for_the_board()
    {
        Start(Row(score: "1"), [Dot, Dot, Dot]);
        // Holds the outcome back: the level is won by the next move, but Outcome stays null while
        // the board reports an animation.
        board.IsAnimating = true;
        level.Play(new(0, new(0, 0)));
        RotateManager.Instance.EnterRotateMode();
        Drag(1, new(5, 5));
        level.Play(new(1, new(5, 5)));
        Assert.Equal([1], tray.SentBack);
        Assert.Equal((1, null), (level.Data.FillCount, level.Outcome));

        // The back click doesn't wait: the outcome is there although IsAnimating is still true.
        Controller.OnBackClick();
        Assert.Equal(1, level.Outcome!.Score);
    }

    [Fact]
    public void A_drag_shows_the_cells_the_lines_and_the_only_place_without_allocating()
    {
        // Row 0 lacks its last two cells, and in the other rows no two free cells lie side by
        // side. So (8, 0) is the one place for the flat domino, and filling it completes the row.
        Start(Row(), [Domino, Dot, Dot], Cover((x, y) => y == 0 ? x < 8 : (x + y) % 2 == 1));
        var slot = SlotOf(Domino);
        Drag(slot, new(8, 0));
        Assert.Equal([new(8, 0), new(9, 0)], board.CanPut);
        Assert.Equal(board.CanPut, board.Tip);
        // The eight cells already in row 0, without the two under the piece.
        Assert.Equal(8, board.Hinted.Count);

        Drag(slot, HeadlessTray.Holder);
        // Over the holder, the preview and the line hints vanish, but the two cells of the only
        // place stay marked.
        Assert.Equal((true, 0, 0, 2), (tray.IsHolderLit, board.CanPut.Count, board.Hinted.Count, board.Tip.Count));
        // The drags above have already been through this code, so work done on first use isn't
        // measured.
        var bytes = Allocations.Measure(() =>
        {
            for (var x = 0; x < 10; x++)
                Drag(slot, new(x, 0));
        });
        Assert.Equal(0, bytes);

        Controller.ExitFill(slot);
        Controller.Tick();
        Assert.Empty(board.Tip);
    }

    [Fact]
    public void A_turned_piece_takes_its_item_along_costs_a_rotation_and_is_saved_unturned()
    {
        const int Item = 5;
        Start(Row(2, collection: "5:9"), [Domino, Domino, Domino]);
        var slots = Controller.SlotHandler;
        // Puts the item on the first cell of the pieces in slots 0 and 1, in place of whatever the
        // round dealt.
        slots.UpdateSlots([Domino, Domino, Domino], [Item, Item, 0]);
        RotateManager.Instance.SetItemCount(1);
        RotateManager.Instance.EnterRotateMode();
        // Slot 0 is turned twice and lies flat again with its ends swapped; slot 1 is turned once
        // and stands upright.
        foreach (var slot in new[] { 0, 0, 1 })
            Controller.UpdateSlot(slot, SlotHandler.UpdateMethod.Rotate);

        level.Play(new(2, new(5, 5)));
        // Playing the unturned piece costs nothing, even in rotate mode.
        Assert.Equal(1, RotateManager.Instance.ItemCount);
        // Slot 1 stands upright on the tray, but is saved as the flat domino with its item back on
        // the first cell.
        Assert.Equal("""{"OrignId":102,"Elements":{"x:0,y:0":5}}""", Json.Text(level.Data.Slots[1]));

        level.Play(new(0, new(0, 0)));
        // After the half turn the item lies on the second cell, hence x is 1. The piece looks
        // unturned but still costs the item, and with none left slot 1 falls back to the flat
        // domino.
        Assert.Equal(Item, Controller.BoardHandler.Board.GetBrick(1, 0)!.CfgId);
        Assert.Equal((0, Domino), (RotateManager.Instance.ItemCount, slots.GetSlot(1)!.Id));
    }

    [Theory]
    [InlineData(1, EGameState.Idle)]
    [InlineData(0, EGameState.Failure)]
    public void A_level_whose_pieces_fit_only_turned_is_resumed_in_rotate_mode(int items, EGameState state)
    {
        RotateManager.Instance.SetItemCount(1);
        RotateManager.Instance.EnterRotateMode();
        // The free cells form upright pairs, so the flat dominoes fit only after a turn; with an
        // item at hand the level goes on.
        Start(Row(), [Domino, Domino, Domino], UprightPairs);
        Assert.Equal(EGameState.Idle, level.State);

        RotateManager.Instance.ExitRotateMode(); // as a restart does
        RotateManager.Instance.SetItemCount(items);
        level.Start(Row(), Map(UprightPairs), level.Data);
        Assert.Equal((state, items > 0), (level.State, RotateManager.Instance.InRotateMode));
    }

    [Fact]
    public void Rotate_mode_switches_on_while_only_a_turned_piece_fits_and_an_item_is_left()
    {
        var rotate = RotateManager.Instance;
        rotate.SetItemCount(1);
        // Nothing here enters rotate mode: the start does so by itself, because a turned piece
        // would fit and there is an item to pay for it.
        Start(Row(), [Domino, Domino, Domino], UprightPairs);
        Assert.Equal((EGameState.Idle, true), (level.State, rotate.InRotateMode));

        Controller.UpdateSlot(SlotOf(Domino), SlotHandler.UpdateMethod.Rotate);
        rotate.ExitRotateMode();
        // The level notices again that only a turn helps. Leaving the mode has undone the turn
        // made before, so all three pieces are flat once more.
        level.Settle();
        Assert.Equal((EGameState.Idle, true), (level.State, rotate.InRotateMode));
        Assert.Equal(3, Controller.SlotHandler.GetSlots().Count(static slot => slot.Id == Domino));

        Controller.UpdateSlot(SlotOf(Domino), SlotHandler.UpdateMethod.Rotate);
        Put(UprightDomino, 3, 0);
        // The move used up the last item. Two flat dominoes remain, which no longer have a place,
        // so the mode ends and the level is lost.
        Assert.Equal((EGameState.Failure, false, 0), (level.State, rotate.InRotateMode, rotate.ItemCount));
    }

    [Fact]
    public void A_command_that_throws_is_logged_and_the_next_one_runs()
    {
        Start(Row(), [Dot, Dot, Dot]);
        // An item id without a table row makes the placing of this piece throw.
        Controller.SlotHandler.GetSlot(0)!.Elements[new(0, 0)] = 999;
        // Drop doesn't wait for the move to be carried out, so the failing command and the next
        // one go through one after the other.
        level.Drop(new(0, new(0, 0)));
        level.Play(new(1, new(1, 1)));
        Assert.Contains("no row 999", Assert.Single(game.TakeErrors()));
        Assert.Equal(1, level.Data.Score);
    }

    [Fact]
    public void A_restart_brings_the_map_back_and_forgets_the_score_the_holder_and_a_waiting_drop()
    {
        Start(Row(), [Dot, Dot, Dot], At(4, 4, Slab));
        level.Play(new(0, new(0, 0)));
        level.Play(new(1, null));
        // Still waiting when Restart is called, unlike the two moves before it, which Play has
        // finished.
        level.Drop(new(2, new(1, 1)));
        Controller.Restart();
        Assert.Equal(Slab, Assert.Single(Controller.BoardHandler.GetAllBrick().Values).CfgId);
        Assert.Equal((EGameState.Idle, 0), (level.State, level.Data.Score));
        Assert.Equal(
            (3, true),
            (Controller.SlotHandler.GetActiveSlotCount(), Controller.SlotHandler.GetHolder().IsEmpty)
        );
    }

    [Fact]
    public void A_reload_gives_a_clam_its_pearl_back()
    {
        var clam = At(0, 0, Clam);
        clam.State = 1;
        // Row 0 holds the clam and the cells from x = 2 on, so the dot at x = 1 completes it and
        // the clear takes the pearl.
        Start(Row(), [Dot, Dot, Dot], [clam, .. Cover((x, y) => y == 0 && x > 1)]);
        Put(Dot, 1, 0);
        Assert.False(ClamOnBoard().HasPearl);
        level.Start(Row(), Map(clam), level.Data);
        // The score survives the reload: 1 for the dot and 10 that came with the cleared row.
        Assert.Equal((true, false, 11), (ClamOnBoard().HasPearl, ClamOnBoard().IsLocked, level.Data.Score));

        EternalShellBrick ClamOnBoard() => (EternalShellBrick)Controller.BoardHandler.Board.GetBrick(0, 0)!;
    }

    /// <summary>
    /// A map that loads, so that the cases using it are refused for their level row.
    /// </summary>
    const string OneBrick = """{"Blocks":[{"CfgId":1,"BlockType":1}]}""";

    /// <summary>
    /// Most rows break a single thing, and the message has to name it. In type 3 a goal without a
    /// head start leaves player and catcher level at once; in type 1 the second target, "4", has no
    /// count.
    /// </summary>
    [Theory]
    [InlineData(4, "", "19", "{}", "has no map")]
    [InlineData(7, "100", "", OneBrick, "has unknown level type 7")]
    [InlineData(0, "lots", "", OneBrick, "has no score to reach")]
    [InlineData(3, "500", "", OneBrick, "starts with the player already caught")]
    [InlineData(1, "", "3:2,4", OneBrick, "has a target without id or count")]
    [InlineData(2, "", "19:2", OneBrick, "has a target that no piece can carry")]
    [InlineData(4, "", "19", OneBrick, "has nothing to clear")]
    [InlineData(0, "9", "", """{"Blocks":[{"CfgId":23,"BlockType":1,"PosX":9}]}""", "has no room for entity 23")]
    [InlineData(0, "9", "", """{"Blocks":[{"CfgId":11,"BlockType":2}]}""", "has no room for entity 11")]
    [InlineData(0, "9", "", """{"Blocks":[{"CfgId":999,"BlockType":1}]}""", "has an entity 999")]
    [InlineData(0, "9", "", """{"GenerateBlocks":[{"block_id":[7]}]}""", "has a designed round")]
    public void A_broken_level_is_refused_with_a_message(int type, string score, string targets, string map, string why)
    {
        Assert.False(level.Start(Row(type, score, targets), Json.Read<LevelMapCfg>(map)!));
        Assert.StartsWith("Level:pond " + why, Assert.Single(game.TakeErrors()));
        // Refused before anything was set up: there is neither a state nor an outcome to act on.
        Assert.Equal((null, null), (level.State, level.Outcome));
        // The player's message shows up only after the game has run for a moment.
        game.Run(seconds: .1f);
        Assert.NotNull(game.One<ToastUI>());
    }

    [Fact]
    public void A_saved_attempt_that_lost_its_targets_starts_again_instead_of_winning()
    {
        var row = Row(1, collection: "24:1");
        Start(row, [Dot, Dot, Dot], At(0, 0, Koi));
        Put(Dot, 5, 5);
        // An empty target list could pass for one with all targets reached. On loading, the list
        // is filled again from the level row, the level stays Idle and the one move made is still
        // counted.
        level.Data.Collections.Clear();
        level.Start(row, Map(At(0, 0, Koi)), level.Data);
        Assert.Equal((EGameState.Idle, 1, 1), (level.State, level.Data.FillCount, level.Data.Collections.Count));
    }
}
