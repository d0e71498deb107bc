/*
 * Checks that reward markers follow their pieces from the tray to the board, and that their saved
 * text survives damage. Solver and tray work on the same slots, so a piece loaded or turned
 * through the tray is the one the markers are asked about. The markers get their data through
 * Init, marked by hand or dealt by rules, and are then told of parking and placing by direct
 * calls. The parsing tests use none of these objects and compare a text with what is written after
 * reading it.
 */
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Board.Solving;
using Game.Props.Markers;
using Game.Records;
using Tests.Board;

namespace Tests.Props.Markers;

public sealed class MarkerTests : RunningGame
{
    readonly BlockSlotDataManager slots = new(3);
    readonly GameGridHandler grid = new(10);
    readonly BlockItemRewardManager markers = new();
    readonly BlockStateHandler solver;
    readonly BlockSlotHandler tray;

    public MarkerTests()
    {
        // Solver and tray take other instance fields, which a field initializer cannot read, so
        // they are built here, after the piece tables and turns are set.
        TestTables.SetTurningPieces();
        BlockRotateRelationships.Instance.Init();
        solver = new(grid, slots, [], []);
        tray = new(slots, solver);
    }

    /// <summary>Pieces that are marked by hand.</summary>
    sealed class Marked() : AbstractBlockItemData(slotCount: 3)
    {
        public void Mark(int slot, int column, int row, int kind) => Slots[slot].SetBlockItem(column, row, kind);
    }

    /// <summary>
    /// The mark is given for the unturned piece, which is then placed at row 2, column 7. On the
    /// bar, column 2 lands at 7 + 2 = 9. One clockwise turn moves the mark to column 0, row 2,
    /// hence board row 4, column 7, and five turns equal one.
    /// </summary>
    [Theory]
    [InlineData(104, 2, 0, 0, false, 2, 9)] // the right end of a bar
    [InlineData(104, 2, 0, 1, false, 4, 7)]
    [InlineData(104, 2, 0, 2, false, 2, 7)]
    [InlineData(104, 2, 0, 5, false, 4, 7)]
    [InlineData(104, 2, 0, 1, true, 4, 7)]
    [InlineData(111, 1, 0, 0, true, 2, 8)] // the upper right of a corner
    [InlineData(111, 1, 0, 1, false, 3, 8)]
    [InlineData(111, 1, 0, 3, true, 2, 7)]
    public void A_marker_goes_where_its_piece_goes(
        int piece,
        int markedColumn,
        int markedRow,
        int turns,
        bool parked,
        int row,
        int column
    )
    {
        var data = new Marked();
        markers.Init(data);
        tray.Load([101, piece], holder: 0);
        data.Mark(1, markedColumn, markedRow, BlockItemRewardManager.Star);
        var slot = slots.Slots[1];
        while (turns-- > 0)
            tray.RotateBlock(slot);
        if (parked)
        {
            tray.MoveSlotToHolder(slot);
            markers.OnPutHolder(slot);
            slot = slots.Holder;
        }

        // Slot 0 holds a piece without a mark, so placing it must bring nothing to the board.
        Assert.False(markers.OnFill(new(slots.Slots[0], new(9, 9), FillResult: 0, Modify: true)));
        Assert.True(markers.OnFill(new(slot, new(2, 7), FillResult: 0, Modify: true)));
        // Tuple members are evaluated from left to right, so the position is read before
        // CheckExist takes the marker away.
        Assert.Equal(
            (new IntVector2(row, column), BlockItemRewardManager.Star),
            (Assert.Single(markers.GetBlockItemGridData()).Key, markers.CheckExist(row, column, take: true))
        );
        Assert.Equal(BlockItemRewardManager.None, markers.CheckExist(row, column, take: true));
        // The marker left the piece with the first placing, so the same slot has none to give
        // again.
        Assert.False(markers.OnFill(new(slot, new(2, 7), FillResult: 0, Modify: true)));
    }

    [Fact]
    public void A_new_set_brings_one_marker_on_a_piece_that_fits_while_there_is_room()
    {
        TestTables.Set(
            new BlockStarRulesConfig
            {
                id = 1,
                min = 0,
                max = -1,
                star_rate_512 = 1,
                star_rate_1024 = 0,
                star_rate_2048 = 0,
                star_rate = 0,
                item_rate = .5f,
            }
        );
        markers.Init(new TraditionBlockItemData(slots, solver, new GameDataHandler()));
        // Columns 4 and 9 are free and one cell wide, so only the upright bar 105 in slot 1 fits.
        grid.SetGridData(TestBoards.Read([.. Enumerable.Repeat("1111.1111.", 10)]));
        tray.Load([111, 105, 104], holder: 0);
        solver.UpdateBlockState(false);
        var cells = new HashSet<string>();
        for (var deal = 0; deal < 100; deal++)
        {
            markers.OnGenBlocks(gen: true, blankRate: .31f);
            cells.Add(App.Prefs.GetText("block_item_slot_key"));
        }
        // An entry is the slot followed by column, row and kind. The set drops repeats, which
        // leaves the bar's three cells times two kinds, with slots 0 and 2 empty.
        Assert.Equal(
            [
                "0,;1,0,0,1;2,;200,",
                "0,;1,0,0,2;2,;200,",
                "0,;1,0,1,1;2,;200,",
                "0,;1,0,1,2;2,;200,",
                "0,;1,0,2,1;2,;200,",
                "0,;1,0,2,2;2,;200,",
            ],
            cells.Order()
        );

        // The rate is passed in, not counted from the board. At .3 no marker is dealt, and the one
        // from the deal before must be gone too.
        markers.OnGenBlocks(gen: true, blankRate: .3f);
        Assert.False(markers.OnFill(new(slots.Slots[1], new(0, 4), FillResult: 0, Modify: true)));
    }

    /// <summary>
    /// Empty entries are skipped silently, and numbers after the third are ignored. An entry that
    /// is too short or overflows an int is dropped with an error. Of two markers on one cell the
    /// later stays.
    /// </summary>
    [Theory]
    [InlineData(null, "", 0)]
    [InlineData("2,7,1;0,0,5", "2,7,1;0,0,5", 0)]
    [InlineData("1,2,3;;4,5,6;", "1,2,3;4,5,6", 0)]
    [InlineData("1,2;1,2,3,x; -1 ,+2,3", "1,2,3;-1,2,3", 1)]
    [InlineData("3,3,1;3,3,2;3,99999999999,1", "3,3,2", 1)]
    public void Markers_on_a_board_are_read_as_far_as_they_make_sense(string? text, string read, int errors)
    {
        Assert.Equal(read, BlockSerializedData.SerializeGrid(BlockSerializedData.DeSerializeGrid(text)));
        Assert.Equal(errors, TakeErrors().Count(static error => error.StartsWith("ParseGridStarData Error:")));
    }

    /// <summary>
    /// Here an entry may hold several markers, so 0,1,2,1,3,4,2 puts two on slot 0. A remainder of
    /// fewer than three numbers is dropped without an error, and the later of two entries for slot
    /// 2 stays.
    /// </summary>
    [Theory]
    [InlineData(null, "", 0)]
    [InlineData("0,;1,0,2,1;2,;200,", "0,;1,0,2,1;2,;200,", 0)]
    [InlineData("0,1,2,1,3,4,2;1,1,2,1,3;200", "0,1,2,1,3,4,2;1,1,2,1;200,", 0)]
    [InlineData("a,1,2,3;;1,1,x,1;2,5,5,1;2,6,6,1", "2,6,6,1", 3)]
    public void Markers_on_pieces_are_read_as_far_as_they_make_sense(string? text, string read, int errors)
    {
        Assert.Equal(read, BlockSerializedData.SerializeSlot(BlockSerializedData.DeSerializeSlot(text)));
        Assert.Equal(errors, TakeErrors().Count(static error => error.StartsWith("ParseSlotStarData Failed:")));
    }
}
