/*
 * Compares BlockStateHandler with a search that tries each piece everywhere, then pins single
 * rules on small boards. The solver reads the shared grid and slots, but its answers change with
 * UpdateBlockState: true covers all pieces, false the offered ones and their turns. So a test sets
 * up board and slots, updates, and then asks. Tests that use BlockAhaPlus rows fill that table
 * before they build the solver.
 */
using Dev.Benchmarks.Solver;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Board.Solving;

namespace Tests.Board.Solving;

public sealed class SolverTests : RunningGame
{
    readonly GameGridHandler grid = new(10);
    readonly BlockSlotDataManager slots = new(3);

    public SolverTests() => TestTables.SetTurningPieces();

    BlockStateHandler Solver(params NormalBlockConfig[] rows) => new(grid, slots, rows, rows);

    /// <summary>
    /// Offsets hold row and column, and shape text wants the column first, so y is written before
    /// x.
    /// </summary>
    static string Text(Block block) => string.Join(',', block.Offsets.Select(cell => $"{cell.y}:{cell.x}"));

    [Fact]
    public void Every_piece_is_answered_as_by_trying_it_everywhere()
    {
        var chance = new Random(5);
        // Shapes that the random pieces cannot reach, as those have at most six cells within five
        // rows. The last one is seven rows high and can clear seven lines at once.
        string[] large =
        [
            "0:0,1:0,2:0,0:1,1:1,2:1,0:2,1:2,2:2",
            "0:0,1:0,2:0,3:0,4:0,0:1,1:1,2:1,3:1,4:1",
            "0:0,0:1,0:2,0:3,0:4,-1:5,0:5,-1:6,0:6",
        ];
        NormalBlockConfig[] rows =
        [
            .. Enumerable
                .Range(1, 40)
                .Select(id =>
                    TestTables.Piece(id, id <= large.Length ? large[id - 1] : Text(TestBoards.Piece(chance)))
                ),
        ];
        // The odd ids count as combined pieces, so both kinds meet the same boards.
        TestTables.Set(
            rows.Where(row => row.id % 2 == 1)
                .Select(row => new BlockAhaPlus { id = row.id, block_id = "1;2" })
                .ToArray()
        );
        var solver = Solver(rows);
        var search = new NaiveSearch();
        var combosSeen = 0;

        for (var i = 0; i < 2000; i++)
        {
            var cells = TestBoards.Random(chance);
            grid.SetGridData(cells);
            solver.UpdateBlockState(true);
            var plain = new NaiveBoard(cells);
            List<int> combos = [],
                combined = [],
                nowhere = [];
            foreach (var row in rows)
            {
                search.Run(cells, plain, new Block(row.shape));
                // The order of the anchors is compared as well, not just the set.
                Assert.Equal(search.Anchors, solver.GetPossible(row.id));
                Assert.Equal(
                    (search.Anchors.Count, search.ClearSum, search.Best, search.BestAnchor),
                    (
                        solver.GetPossibleCount(row.id),
                        solver.GetPossibleClearCount(row.id),
                        solver.FindBestFillStatus(row.id),
                        solver.FindBestSolution(row.id)
                    )
                );
                // A piece is listed once for each different number of lines from 3 up, with 7 and
                // more taken as one. Lines of 3, 3, 4, 8 and 9 become 3, 4 and 7, so the id
                // appears three times.
                combos.AddRange(
                    search
                        .Lines.Where(lines => lines >= 3)
                        .Select(lines => Math.Min(lines, 7))
                        .Distinct()
                        .Select(_ => row.id)
                );
                // Not reduced like the list above: each placement with three or more lines adds
                // the id, so 3, 3 and 4 add it three times.
                if (row.id % 2 == 1)
                    combined.AddRange(search.Lines.Where(lines => lines >= 3).Select(_ => row.id));
                if (search.Anchors.Count == 0)
                    nowhere.Add(row.id);
            }
            Assert.Equal(combos, solver.GetComboBlockList());
            // Here an id appears once, and its position is left open, so both sides are sorted.
            Assert.Equal(combos.Distinct().Order(), solver.GetComboBlockListMoreThan3().Order());
            Assert.Equal(combined, solver.GetAhaPlusComboBlockList());
            Assert.Equal(nowhere, solver.GetNoFillBlockList());
            combosSeen += combos.Count;
        }
        // Keeps the test from passing on boards where combos hardly occur.
        Assert.True(combosSeen > 1000);
    }

    [Fact]
    public void A_partial_update_knows_the_offered_pieces_and_their_turns_only()
    {
        var solver = Solver(TestTables.Piece(101, "0:0"), TestTables.Piece(104, "0:0,1:0,2:0"));
        slots.UpdateSlot(1, 104);
        // Columns 0 to 7 of row 0 are the free cells. The flat bar 104 can start at columns 0 to
        // 5, which makes 6 places; the upright 105 has none, and its clear count is then -1.
        grid.SetGridData(
            TestBoards.Read(
                "........11",
                "1111111111",
                "1111111111",
                "1111111111",
                "1111111111",
                "1111111111",
                "1111111111",
                "1111111111",
                "1111111111",
                "1111111111"
            )
        );
        solver.UpdateBlockState(false);

        Assert.Equal(
            (6, 0, -1),
            (solver.GetPossibleCount(104), solver.GetPossibleCount(105), solver.GetPossibleClearCount(105))
        );
        // 101 would fit, but it is not on offer and so was not looked at by this update.
        Assert.False(solver.IsPossibleFill(101));
        Assert.Empty(solver.GetNoFillBlockList());
        // 105 is only a turn: it has no row of its own.
        Assert.Equal((104, 101), (solver.GetConfigById(104).id, solver.GetConfigById(105).id));

        // Nine full rows are cleared by any piece; asking for the combos looks at all pieces first.
        Assert.Equal([101, 104], solver.GetComboBlockList());
        Assert.True(solver.IsPossibleFill(101));
    }

    [Fact]
    public void A_guided_piece_fits_at_its_cell_or_nowhere()
    {
        var solver = Solver(TestTables.Piece(104, "0:0,1:0,2:0"));
        slots.UpdateSlot(0, 104);
        solver.UpdateBlockState(false);
        // From column 7 the bar reaches column 9 and just fits. From column 8, below, it would
        // need a column 10, so the list is empty.
        slots.SetGuideMode(0, new(2, 7));
        Assert.Equal([new(2, 7)], solver.GetPossible(104));
        slots.SetGuideMode(0, new(7, 8));
        Assert.Empty(solver.GetPossible(104));
        // The count ignores the guide: 10 rows with 8 starting columns each. The list returns to
        // these 80 after the cancel without another update.
        Assert.Equal(80, solver.GetPossibleCount(104));
        slots.CancelGuideMode();
        Assert.Equal(80, solver.GetPossible(104).Count);
    }

    [Fact]
    public void A_combined_piece_is_found_in_every_update_and_stands_for_two()
    {
        TestTables.Set(new BlockAhaPlus { id = 201, block_id = "101;104" });
        var solver = Solver(
            TestTables.Piece(101, "0:0"),
            TestTables.Piece(104, "0:0,1:0,2:0"),
            TestTables.Piece(201, "0:0,0:1,0:2", BlockType.OnlyAhaPlus)
        );
        // The upright bar 201 fills column 9 of the three rows and clears them all. That makes it
        // a combo, yet its type keeps it out of the ordinary combo list.
        grid.SetGridData(TestBoards.Read("111111111.", "111111111.", "111111111."));
        solver.UpdateBlockState(true);
        Assert.Equal([201], solver.GetAhaPlusComboBlockList());
        Assert.Empty(solver.GetComboBlockList());
        Assert.Equal([101, 104], solver.GetSubBlock(201).Select(row => row.id));
        // 104 has no BlockAhaPlus row and gets 101 twice instead of parts of its own.
        Assert.Equal([101, 101], solver.GetSubBlock(104).Select(row => row.id));
    }

    [Fact]
    public void A_piece_is_measured_from_its_outermost_cells()
    {
        // The cells span rows 4 to 7 and columns -1 to 2. The bounds name both minima and then
        // both maxima, the offsets are the midpoints 5.5 and .5, and the size is 4 by 4. The
        // anchor itself is no cell and doesn't widen the bounds.
        var pieces = new BlockDataManager(Solver(TestTables.Piece(102, "2:7,-1:4")));
        Assert.Equal((4, -1, 7, 2), pieces.GetBlockBound(102));
        Assert.Equal((5.5f, .5f), pieces.GetBlockOffsetInfo(102));
        Assert.Equal((4, 4), pieces.GetBlockVisualSize(102));
    }

    [Fact]
    public void A_piece_without_a_shape_is_reported()
    {
        // An unknown id yields an empty block and one logged error, not an exception.
        Assert.Equal(0, Solver(TestTables.Piece(101, "0:0")).GetBlockById(999).Length);
        Assert.Equal(["id:999 has no shape None"], TakeErrors());
    }

    [Fact]
    public void An_update_allocates_nothing()
    {
        var solver = Solver(TestTables.Piece(101, "0:0"), TestTables.Piece(104, "0:0,1:0,2:0"));
        // 111 has four different turns, which gives the partial update some to visit.
        slots.UpdateSlot(0, 111);
        grid.SetGridData(TestBoards.Random(new(1)));
        // This first update runs outside the measurement, so buffers made on first use don't
        // count.
        solver.UpdateBlockState(true);
        Assert.Equal(
            0,
            Allocations.Measure(() =>
            {
                solver.UpdateBlockState(true);
                solver.UpdateBlockState(false);
            })
        );
    }
}
