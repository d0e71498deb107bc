/*
 * Checks GameGridHandler in two ways: random boards are compared with a slow, plain calculation,
 * and small written boards pin single rules. A cell holds the number of clears it still needs, so
 * 0 is empty and 3 goes after three cleared lines. Boards are indexed row first. The random tests
 * use fixed seeds, so a failure comes back on the next run with the same board.
 */
using Dev.Benchmarks.Solver;
using Game.Board.Grid;
using Game.Board.Pieces;

namespace Tests.Board.Grid;

public sealed class GridTests
{
    static GameGridHandler Grid(params string[] rows)
    {
        var grid = new GameGridHandler(10);
        grid.SetGridData(TestBoards.Read(rows));
        return grid;
    }

    static FillResult Result() => new();

    [Fact]
    public void Every_move_ends_as_the_plain_rules_say()
    {
        // One result object serves all the games, so a value left over from an earlier fill would
        // show up as a difference.
        var chance = new Random(7);
        var result = Result();
        for (var game = 0; game < 5000; game++)
        {
            // The upper bound of Next is exclusive: sizes run from 5 to 10.
            var size = chance.Next(5, 11);
            var cells = TestBoards.Random(chance, size);
            var grid = new GameGridHandler(size);
            grid.SetGridData(cells);
            var plain = new NaiveBoard(cells);
            // The anchor lies on the board, but the cells reach from -1 to 3 around it, so some
            // pieces stick out and have to be refused.
            var block = TestBoards.Piece(chance).At(new(chance.Next(size), chance.Next(size)));
            // The number of lines the piece clears, or a negative number when it doesn't fit; 0 is
            // a legal move without a clear.
            var lines = plain.Try(block);

            Assert.Equal(lines, grid.Fill(block, false, false));
            Assert.Equal(lines >= 0, grid.TryFill(block, ref result));
            // Both calls above are trials and must leave the board as it was.
            Assert.Equal(cells, grid.GetBoardData());
            if (lines >= 0)
                Check(cells);

            Assert.Equal(lines >= 0, grid.Fill(block, ref result));
            Assert.Equal(lines >= 0 ? plain.After : cells, grid.GetBoardData());
            // Counts cells, not their values: a cell of 3 counts once.
            Assert.Equal(grid.GetBoardData().Cast<int>().Count(c => c > 0), grid.FillCount());
            if (lines < 0)
                continue;
            Check(plain.After);
            Assert.Equal(block.Length, result.PieceCells.Count(cell => cells[cell.x, cell.y] == 0));
            grid.RestoreFormTemp();
            Assert.Equal(cells, grid.GetBoardData());

            // Called after the trial with the old board and after the real fill with the new one:
            // TryFill leaves GridData as it was before the move, Fill as it is afterwards. The
            // flags are cut to the board's size before they are compared.
            void Check(int[,] board)
            {
                Assert.Equal(lines, result.ClearCount);
                Assert.Equal(board, result.GridData);
                Assert.Equal(plain.FullRows, result.Efx[..size]);
                Assert.Equal(plain.FullColumns, result.Efy[..size]);
            }
        }
    }

    [Fact]
    public void A_cell_on_two_cleared_lines_loses_two_clears()
    {
        // The dot completes row 0 and column 4. The other cells of these lines lose one, so 2
        // becomes 1 and 3 becomes 2, while the dot lies on both lines and is gone.
        var grid = Grid("2222.22222", "....2", "....3", "....1", "....1", "....1", "....1", "....1", "....1", "....1");
        var result = Result();
        Assert.True(grid.Fill(new Block("0:0").At(new(0, 4)), ref result));
        Assert.Equal(2, result.ClearCount);
        Assert.Equal(TestBoards.Read("1111.11111", "....1", "....2"), result.GridData);

        // Here the 2 at row 0, column 4 is the crossing. Row 0 is already full and the dot
        // completes the column, so the 2 loses both its clears in one move and nothing remains.
        grid = Grid("1111211111", "....1", "....1", "....1", "....1", "....1", "....1", "....1", "....1");
        grid.Fill(new Block("0:0").At(new(9, 4)), ref result);
        Assert.True(grid.IsClear());
    }

    [Fact]
    public void A_full_row_of_wood_is_cleared_again_by_the_next_piece_anywhere()
    {
        var grid = Grid("3333333333");
        var result = Result();
        for (var clears = 1; clears <= 3; clears++)
        {
            Assert.True(grid.Fill(new Block("0:0").At(new(9, clears)), ref result));
            Assert.Equal((1, 3 - clears), (result.ClearCount, grid.GetChessValue(0, 5)));
        }
        // What is left are the three dots in row 9, at columns 1 to 3.
        Assert.Equal(3, grid.FillCount());
    }

    /// <summary>
    /// A stroke is a straight run of border between filled and empty cells; the rim of the board
    /// doesn't count. That is why a cell in the corner has 2 strokes and a free-standing one 4. The
    /// two diagonal cells make 8, because a run ends where the filled side changes.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1, "1111111111")]
    [InlineData(2, "1")]
    [InlineData(4, "", ".1")]
    [InlineData(4, "", "..11", "..11")]
    [InlineData(8, "", "..1", "...1")]
    public void The_outline_is_counted_in_strokes(int strokes, params string[] rows) =>
        Assert.Equal(strokes, Grid(rows).LineCount());

    [Fact]
    public void The_outline_count_matches_a_cell_by_cell_walk()
    {
        var chance = new Random(3);
        for (var i = 0; i < 2000; i++)
        {
            var size = chance.Next(2, 11);
            var cells = TestBoards.Random(chance, size);
            var grid = new GameGridHandler(size);
            grid.SetGridData(cells);
            // The difference is 1 or -1 where a border runs and 0 where both cells are alike; its
            // sign tells which side is filled.
            var strokes =
                Walk((line, row) => Filled(row, line) - Filled(row, line + 1))
                + Walk((line, column) => Filled(line, column) - Filled(line + 1, column));
            Assert.Equal(strokes, grid.LineCount());

            int Filled(int row, int column) => Math.Min(1, cells[row, column]);
            int Walk(Func<int, int, int> edge)
            {
                var begun = 0;
                // Stops before the last line, which has no neighbour. The loop's step stores the
                // edge just looked at in last before moving on, so a stroke is counted where the
                // edge is not 0 and differs from the one before.
                for (var line = 0; line < size - 1; line++)
                for (int step = 0, last = 0; step < size; last = edge(line, step++))
                    if (edge(line, step) is not 0 and var side && side != last)
                        begun++;
                return begun;
            }
        }
    }

    [Theory]
    [InlineData(0, 0, .017986f)]
    [InlineData(10, 1, .461614f)]
    [InlineData(5, .5f, .123301f)]
    public void Fill_rate_and_complexity_follow_the_board(int fullRows, float rate, float complexity)
    {
        var grid = Grid([.. Enumerable.Repeat("1111111111", fullRows)]);
        Assert.Equal(rate, grid.FillRate());
        Assert.Equal(complexity, grid.ComplexValue(), 1e-6f);
    }

    [Fact]
    public void The_magnet_result_leads_from_the_old_board_to_the_new()
    {
        var chance = new Random(11);
        var cleared = 0;
        for (var i = 0; i < 2000; i++)
        {
            var grid = Grid();
            grid.SetGridData(TestBoards.Random(chance));
            // A copy, since the reported steps are replayed on this array and must not touch the
            // grid's own.
            var before = (int[,])grid.GetBoardData().Clone();
            var wouldFall = grid.IsFit(PropType.Magnet);
            var result = (MagnetResult)grid.ResponseToProp(PropType.Magnet)!;

            Assert.Equal(before, result.GridSnapshot);
            Assert.Equal(wouldFall, result.DownByMagnet.Count > 0);
            Assert.False(grid.IsFit(PropType.Magnet));
            Move(result.DownByMagnet);
            // Full rows are expected from the bottom up, ending at the first gap: a full row above
            // a broken one is not cleared.
            Assert.Equal(
                Enumerable
                    .Range(0, 10)
                    .Reverse()
                    .TakeWhile(row => Enumerable.Range(0, 10).All(column => before[row, column] > 0)),
                result.ClearRows
            );
            foreach (var row in result.ClearRows)
                for (var column = 0; column < 10; column++)
                    before[row, column] = 0;
            Move(result.DownAfterClear);
            Assert.Equal(before, grid.GetBoardData());
            cleared += result.ClearRows.Count;

            void Move(Dictionary<(int, int), (int, int)> steps)
            {
                // Lower rows go first. With 8 to 9 and 7 to 8, the cell in row 8 has to leave
                // before the one from row 7 lands there, or it would be overwritten.
                foreach (var ((row, column), (toRow, toColumn)) in steps.OrderByDescending(s => s.Key))
                    (before[toRow, toColumn], before[row, column]) = (before[row, column], 0);
            }
        }
        // Makes sure that the random boards did reach the clearing half of the test.
        Assert.NotEqual(0, cleared);
    }

    [Fact]
    public void The_magnet_clears_the_bottom_row_that_it_fills()
    {
        // In column 9 the cell of row 8 drops into the gap of row 9. Row 9 is then full and is
        // cleared, and the nine cells left in row 8 fall into its place.
        var grid = Grid("", "", "", "", "", "", "", "", "1111111111", "111111111.");
        Assert.Equal([9], grid.MagnetTheBlocks().ClearRows);
        Assert.Equal(TestBoards.Read("", "", "", "", "", "", "", "", "", "111111111."), grid.GetBoardData());
    }
}
