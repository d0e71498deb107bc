/*
 * Drives BlockSlotHandler over a tray of three slots and a holder: loading, turning, parking, the
 * check for a stuck tray and the guided mode of tutorials. Grid, slots and solver are shared by
 * the handler and the tests, so a test can change the board behind the handler's back. Where a
 * test loads pieces and then asks whether they fit, it calls solver.UpdateBlockState first,
 * because the answers come from that update.
 */
using Game.Analytics.Experiments;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Board.Solving;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Tutorials;

namespace Tests.Board.Pieces;

public sealed class SlotTests : RunningGame
{
    readonly GameGridHandler grid = new(10);
    readonly BlockSlotDataManager slots = new(3);
    readonly BlockStateHandler solver;
    readonly BlockSlotHandler handler;

    /// <summary>
    /// xUnit builds the class anew for each test, so grid and slots start out empty. The tables and
    /// managers are reached through shared instances and are therefore set up here, before the
    /// solver and the handler are built on them.
    /// </summary>
    public SlotTests()
    {
        TestTables.SetTurningPieces();
        RotateManager.Instance.SetItemCount(0);
        HolderManager.Create();
        GuideManager.Create();
        solver = new(grid, slots, [], []);
        handler = new(slots, solver);
    }

    BlockSlot Slot(int index) => slots.Slots[index];

    [Fact]
    public void A_saved_piece_that_no_longer_exists_leaves_its_place_free()
    {
        // 9999 has no row in the test tables, so it is dropped from the tray and from the holder
        // alike, while 101 is kept.
        handler.Load([9999, 101], holder: 9999);
        Assert.Equal((101, true), (Assert.Single(slots.GetSlotBlocks()), slots.IsHolderEmpty()));
    }

    [Fact]
    public void A_piece_turns_through_its_cycle_and_back_home()
    {
        var heard = new List<object?>();
        EventBus.Register(this, RefactoringTempEventDef.BlockSlotHandlerOnBlockRotated, heard.Add);
        handler.Load([101, 111], holder: 104);

        handler.RotateBlock(Slot(1));
        Assert.Equal(111, Slot(1).BlockId); // nothing to pay with
        RotateManager.Instance.SetItemCount(1);
        List<int> seen = [];
        // A single item is enough for all these turns. After four of them the piece is home again:
        // IsRotated is false although RotateCount stands at 4.
        for (var i = 0; i < 4; i++)
        {
            handler.RotateBlock(Slot(1));
            seen.Add(Slot(1).BlockId);
        }
        Assert.Equal([114, 113, 112, 111], seen);
        Assert.Equal((false, 4), (Slot(1).IsRotated, Slot(1).RotateCount));

        handler.RotateBlock(Slot(0)); // a single cell and an empty slot have no turn
        handler.RotateBlock(Slot(2));
        handler.RotateBlock(slots.Holder);
        // Four turns of slot 1 and one of the holder. The turn that could not be paid for, the
        // single cell and the empty slot raise no event.
        Assert.Equal([Slot(1), Slot(1), Slot(1), Slot(1), slots.Holder], heard);
        // This fifth turn makes the piece 114, but the snapshot still names 111, the piece as it
        // was dealt.
        handler.RotateBlock(Slot(1));
        Assert.Equal([101, 111, 0], slots.Snapshot());
        handler.ResetAllBlockRotate();
        Assert.Equal([101, 111], slots.GetSlotBlocks());
        Assert.Equal((104, 0), (slots.Holder.BlockId, slots.Holder.RotateCount));
    }

    [Fact]
    public void The_tray_is_stuck_when_no_piece_fits_unless_a_turn_helps()
    {
        Assert.False(handler.CheckAllSlotsCanNotPut()); // empty, so not stuck
        // Column 9 is the free part of the board, one cell wide and ten high. The flat bar 104
        // fits nowhere, its turn 105 does.
        grid.SetGridData(TestBoards.Read([.. Enumerable.Repeat("111111111.", 10)]));
        handler.Load([104, 0, 104], holder: 105);
        solver.UpdateBlockState(false);
        // Stuck even though the bar in the holder would fit: the holder is asked separately.
        Assert.True(handler.CheckAllSlotsCanNotPut());
        Assert.True(handler.IsHolderCanFill());
        Assert.Equal(2, handler.GetOriginGraySlotCount());

        RotateManager.Instance.EnterRotateMode();
        Assert.False(handler.CheckAllSlotsCanNotPut());
        // Still 2, since this count looks at the pieces as they were dealt and not at their turns.
        Assert.Equal(2, handler.GetOriginGraySlotCount());
    }

    [Fact]
    public void The_holder_takes_one_piece_as_it_lies()
    {
        RotateManager.Instance.SetItemCount(1);
        handler.Load([111, 101], holder: 0);
        handler.RotateBlock(Slot(0));
        // Slot 2 is empty, so there is nothing to move. Further down, slot 1 is refused because
        // the holder is taken, and the holder cannot be moved into itself.
        Assert.False(handler.MoveSlotToHolder(Slot(2)));
        Assert.True(handler.MoveSlotToHolder(Slot(0)));
        Assert.Equal((114, 111, 1), (slots.Holder.BlockId, slots.Holder.OriginBlockId, slots.Holder.RotateCount));
        Assert.False(handler.MoveSlotToHolder(Slot(1)));
        Assert.False(handler.MoveSlotToHolder(slots.Holder));
        Assert.Equal([101], slots.GetSlotBlocks());
    }

    [Fact]
    public void Players_without_a_holder_keep_their_pieces_in_the_tray()
    {
        Env.FirstLaunchVersion = "2.4.8";
        App.Phone.Class(ABTestAndroid.AndroidClassName)["getAbTestData"] = () => """{"limit_value_start":1}""";
        // Init is started on the root and gets a tenth of a second of game time, so that the faked
        // answer has arrived before the holder is tried.
        App.Root.Run(GameABTest.Init(false));
        Game.Run(.1f);
        handler.Load([111], holder: 0);
        Assert.False(handler.MoveSlotToHolder(Slot(0)));
        Assert.Equal([111], slots.GetSlotBlocks());
    }

    [Fact]
    public void A_tutorial_offers_its_pieces_and_leaves_one_cell_open()
    {
        // The first three pieces go to the tray and the fourth to the holder; the fifth turns up
        // in neither.
        handler.SetGuideMode([104, 105, 101, 111, 112], targetIndex: 0, new(4, 5));
        Assert.Equal([104, 105, 101], slots.GetSlotBlocks());
        Assert.Equal(111, slots.GetHolderBlock());
        Assert.True(handler.SlotCanFillBoard(Slot(0)));

        // From (4, 5) the bar 104 covers columns 5 to 7 of row 4, and column 7 is now taken. It
        // would fit in many other places, but the target slot is tied to its cell.
        grid.SetGridData(TestBoards.Read("", "", "", "", ".......1"));
        handler.SetGuideMode(null, targetIndex: 0, new(4, 5));
        Assert.False(handler.SlotCanFillBoard(Slot(0)));
        Assert.True(handler.SlotCanFillBoard(Slot(1)));

        // Loading ends the guided mode, so the bar may go anywhere again.
        handler.Load([104], holder: 0);
        solver.UpdateBlockState(false);
        Assert.True(handler.SlotCanFillBoard(Slot(0)));
        Assert.Equal([104, 0, 0], slots.Snapshot());
    }

    [Fact]
    public void What_sits_on_a_cell_follows_the_turning_piece()
    {
        var map = BlockRotateRelationships.Create();
        map.Init();
        // Cells are given column first, as in the shape text. One turn takes the end of the flat
        // bar from 2:0 to 0:2 of the upright one; a second turn takes it to 0:0, the other end. An
        // unknown piece yields zero.
        Assert.Equal(new IntVector2(0, 2), map.GetRotatePos(104, 1, 2, 0));
        Assert.Equal(new IntVector2(0, 0), map.GetRotatePos(104, 2, 2, 0));
        Assert.Equal(IntVector2.zero, map.GetRotatePos(999, 1, 2, 0));
        Assert.False(map.RelationshipMap.ContainsKey(map.GetKey(104, 1, 0, 2)));

        foreach (var row in Config<BlockShapeConfig>.Instance.GetDataList())
        {
            var chain = Config<BlockRotateChainConfig>.Instance.GetData(row.id)!.chain;
            for (var turns = 0; turns < 4; turns++)
            {
                // Chains are as long as the piece has different turns, hence the remainder: the
                // bar's chain has two entries, so three turns lead to entry 1, the upright bar.
                var turned = Config<BlockShapeConfig>.Instance.GetData(chain[turns % chain.Count])!;
                Assert.Equal(
                    turned.GetShape().Order(),
                    row.GetShape()
                        .Select(c => map.GetRotatePos(row.id, turns, c.x, c.y))
                        .Select(c => (c.x, c.y))
                        .Order()
                );
            }
        }
    }
}
