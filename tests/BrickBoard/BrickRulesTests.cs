/*
 * Checks single rules on small boards made by hand: scores, damage to each kind of entity, and
 * what entities do when a round ends. A test builds its board with BoardOf, then strikes lines
 * through Hit or ends a round through EndRound, and compares the records and the entities with
 * fixed values. Rounds pass only when a test ends them, so the order of its calls is the order of
 * play.
 */
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;
using static Tests.BrickBoard.Pond;

namespace Tests.BrickBoard;

public sealed class BrickRulesTests : RunningGame
{
    /// <summary>
    /// Names the cleared lines itself instead of placing a piece, so the lines need not be full.
    /// CheckBoardMatch then hurts what stands on them and writes that into the same result.
    /// </summary>
    static FillResult Hit(BoardHandler board, int[] columns, int[] rows)
    {
        var result = new FillResult();
        result.ClearLineX.AddRange(columns);
        result.ClearLineY.AddRange(rows);
        board.CheckBoardMatch(0, result);
        return result;
    }

    /// <summary>
    /// Returns only the behaviors. Hits that follow from them need the overload with a
    /// BehaviorResultTotal, as in the otter test.
    /// </summary>
    static List<BlockBehaviorRet> EndRound(BoardHandler board)
    {
        var result = new BehaviorResult();
        board.PlayBlockBehavior(result);
        return result.Behaviors;
    }

    /// <summary>
    /// Adds up all hurt entities whatever they are collected as, and gives 0 when nothing was hurt.
    /// </summary>
    static int Collected(FillResult result) => result.BlockHurts.Values.Sum(hurt => hurt.CollectCount);

    /// <summary>
    /// Piece 110 scores 4 without a line and 68 with two columns and a row, so those three lines
    /// are worth 64.
    /// </summary>
    [Theory]
    [InlineData(110, 0, 0, 4)]
    [InlineData(105, 1, 0, 13)]
    [InlineData(118, 1, 1, 25)]
    [InlineData(110, 2, 1, 68)]
    public void A_move_scores_its_cells_and_lines_and_more_from_three_lines_on(
        int piece,
        int columns,
        int rows,
        int score
    )
    {
        // The piece's own cells stay free, so it fits at (0, 0) and completes just the lines that
        // are asked for.
        var board = BoardOf(Cover((x, y) => (x < columns || y < rows) && !Pieces.Cells(piece).Contains((x, y))));
        var result = new FillResult();
        Assert.True(board.Fill(0, 0, new BlockSlot().SetShape(piece), result));
        Assert.Equal((score, columns, rows), (result.AddedScore, result.ClearLineX.Count, result.ClearLineY.Count));
    }

    // The brick stands at (0, 0), and the first columns and rows are cleared. -1 hit points mean that it is gone.
    [Theory]
    [InlineData(Slab, 0, 1, 1, 1, -1, 0)]
    [InlineData(WideSlab, 0, 2, 1, -1, -1, 1)]
    [InlineData(Slab, Ice, 1, 1, 2, -1, 0)]
    [InlineData(Plain, ThickIce, 1, 0, 1, 1, 0)]
    [InlineData(Slab, Ladybird, 1, 0, 2, 1, 0)]
    [InlineData(Plain, Ladybird, 1, 0, -1, -1, 1)]
    [InlineData(Jelly, 0, 1, 1, 1, -1, 0)]
    [InlineData(Jelly, 0, 2, 0, -1, -1, 1)]
    [InlineData(Turtle, Ice, 1, 1, 1, 1, 0)]
    [InlineData(Lotus, 0, 1, 1, 1, -1, 0)]
    [InlineData(Clam, 0, 1, 0, 1, -1, 0)]
    [InlineData(Hive, 0, 1, 1, 1, -1, 1)]
    public void Each_kind_takes_cleared_lines_in_its_own_way(
        int brick,
        int attach,
        int columns,
        int rows,
        int brickHp,
        int attachHp,
        int collected
    )
    {
        // The attachment is listed before its brick here but after it in the otter test, so
        // loading has to accept both orders.
        var board = attach == 0 ? BoardOf(At(0, 0, brick)) : BoardOf(At(0, 0, attach), At(0, 0, brick));
        // Each line is a hit of its own: one line leaves a slab with 2 points, and column 0
        // together with row 0 leaves it with 1.
        var result = Hit(board, [.. Enumerable.Range(0, columns)], [.. Enumerable.Range(0, rows)]);
        Assert.Equal(
            (brickHp, attachHp, collected),
            (board.Board.GetBrick(0, 0)?.Hp ?? -1, board.Board.GetBlockAttach(0, 0)?.Hp ?? -1, Collected(result))
        );
    }

    [Fact]
    public void A_lotus_gives_a_flower_for_every_three_points_of_damage()
    {
        var board = BoardOf(At(0, 0, Lotus));
        // Each step hits with a column and a row, which makes 2 points of damage. From 3 points
        // the lotus goes to 1, then passes zero and stands at 2, then reaches zero and starts
        // again at 3. Six points give two flowers. ToList runs the steps once and in order, and
        // each reads Hp after its hit.
        var steps = Enumerable
            .Range(0, 3)
            .Select(_ => (Collected(Hit(board, [0], [0])), board.Board.GetBrick(0, 0)!.Hp));
        Assert.Equal([(0, 1), (1, 2), (1, 3)], steps.ToList());
    }

    [Fact]
    public void Shells_open_every_other_round_and_a_clam_gives_one_pearl_each_time()
    {
        var board = BoardOf(At(0, 0, Clam), At(1, 1, Turtle));
        for (var round = 0; round < 4; round++)
        {
            var isLocked = round % 2 == 1;
            // Both start closed, so round 0 opens them and round 1 closes them again.
            Assert.Equal([isLocked, isLocked], EndRound(board).Cast<EntityLockRet>().Select(flip => flip.LockState));
            // The second hit in the same open round finds no pearl, and a closed clam gives none
            // at all.
            Assert.Equal((isLocked ? 0 : 1, 0), (Collected(Hit(board, [0], [])), Collected(Hit(board, [0], []))));
        }
        // The fifth flip opens the shells once more, and one hit on column 1 is then enough for
        // the turtle.
        EndRound(board);
        Assert.True(Hit(board, [1], []).BlockHurts.Values.Single().IsDead);
    }

    [Theory]
    [InlineData(Turtle, 0)]
    [InlineData(Slab, 1)] // the slab at the crossing dies first, which breaks the line
    [InlineData(Lantern, 5)]
    [InlineData(Boat, 5)]
    public void A_line_that_stays_full_is_hit_again_while_that_has_an_effect(int brick, int passivePasses)
    {
        var board = BoardOf(Cover((x, _) => x == 3, brick));
        // Both calls below write into this one total, so its lists hold the two hits together.
        var total = ObjectPool<FillResultTotal>.Get();
        Assert.False(board.HurtLine(3, 10, total));
        // Answers whether the hit led to passive passes. The lantern and the boat get five, while
        // the turtle gets none.
        Assert.Equal(passivePasses > 0, board.HurtLine(3, 4, total));
        Assert.Equal([3, 3], total.Main.ClearLineX);
        Assert.Equal(passivePasses, total.PassiveRets.Count);
    }

    [Fact]
    public void A_pooled_brick_is_hurt_on_its_next_board_in_a_pass_of_the_same_number()
    {
        var first = BoardOf(At(0, 0, Slab));
        var brick = first.Board.GetBrick(0, 0)!;
        Hit(first, [0], []);
        first.ClearBoard();

        var second = BoardOf(At(0, 0, Slab));
        // Without the same object from the pool the rest of the test would prove nothing. The
        // brick has to come back with full points and without any trace of the earlier hit, so
        // that one hit leaves 2 again.
        Assert.Same(brick, second.Board.GetBrick(0, 0));
        Hit(second, [0], []);
        Assert.Equal(2, brick.Hp);
    }

    [Theory]
    [InlineData(Koi, 5, 4, true)]
    [InlineData(Koi, 6, 6, false)]
    [InlineData(Rabbit, 9, 0, true)]
    public void A_brick_moves_to_a_free_cell_within_its_reach_with_its_attachment(
        int brick,
        int freeX,
        int freeY,
        bool moves
    )
    {
        // Fills the board except for one cell, so there is a single place to go. The mover's own
        // cell is left out because it is added separately.
        var others = Cover((x, y) => (x, y) != (5, 5) && (x, y) != (freeX, freeY));
        var board = BoardOf([At(5, 5, brick), At(5, 5, Ice), .. others]);
        var mover = board.Board.GetBrick(5, 5)!;
        BlockBehaviorRet[] expected = moves
            ? [new CommonMovementRet(mover.Id, brick, new(5, 5), new(freeX, freeY), mover.Attach!.Id)]
            : [];
        Assert.Equal(expected, EndRound(board));
        Assert.Equal(mover.Pos, mover.Attach!.Pos);
    }

    [Fact]
    public void An_otter_comes_back_to_its_brick_or_is_collected_when_that_is_gone()
    {
        var board = BoardOf(At(0, 0, Plain), At(0, 0, Otter));
        EndRound(board);
        Assert.Null(board.Board.GetBlockAttach(0, 0));
        EndRound(board);
        Assert.NotNull(board.Board.GetBlockAttach(0, 0));

        // The third round takes the otter off the board again, so the hit on column 0 removes only
        // the plain brick and collects nothing.
        EndRound(board);
        Assert.Equal(0, Collected(Hit(board, [0], [])));
        var total = ObjectPool<BehaviorResultTotal>.Get();
        // With its brick gone the otter comes up and is collected by a passive hit in the same
        // round.
        board.PlayBlockBehavior(total);
        Assert.True(total.BehaviorResult.Behaviors is [EntityLockRet { LockState: false }], "It comes up first.");
        Assert.Equal(1, Collected(total.Passives.Single()));
        Assert.Empty(board.Board.GetAllBlocks());
    }

    [Fact]
    public void Each_patch_of_moss_grows_onto_one_bare_neighbour_of_its_size()
    {
        var bricks = Cover((x, y) => y == 0 && x < 5 || y == 5 && x < 2);
        var moss = Cover((x, y) => y == 0 && x < 3 || (x, y) == (0, 5), Moss);
        var board = BoardOf([.. bricks, .. moss, At(0, 6, WideSlab)]);
        // The row of three grows to (3, 0) and the single moss to (1, 5), because the slab at (0,
        // 6) has another size. Next only (4, 0) is left, and then nothing.
        Assert.Equal([new(3, 0), new(1, 5)], Grown());
        Assert.Equal([new(4, 0)], Grown());
        Assert.Empty(Grown());

        // A bent chain in which (1, 3) and (3, 3) are joined only the long way round, through row
        // 5. Taken for two patches, it would grow twice.
        var hook = Cover(
            (x, y) => y == 5 && x is > 0 and < 6 || y is 3 or 4 && x is 1 or 5 || y == 3 && x is 3 or 4,
            Moss
        );
        board = BoardOf([.. Cover((_, _) => true), .. hook]);
        Assert.Single(Grown());

        IntVector2[] Grown() => [.. EndRound(board).Cast<CommonSpreadRet>().Select(spread => spread.SpreadBlock.Pos)];
    }

    [Theory]
    [InlineData(10, ThickIce, 2, 1)]
    [InlineData(0, Koi, 7, 7)]
    public void A_map_is_read_from_its_grid_unless_it_has_no_rows(int rows, int top, int x, int y)
    {
        var map = Json.Read<LevelMapCfg>(
            $$"""
            {"Row":{{rows}},"Column":10,"Blocks":[{"CfgId":24,"BlockType":1,"PosX":7,"PosY":7}],
             "Grid":[{"Index":12,"Element":1,"Obstacle":2},{"Index":13,"Obstacle":1},{"Index":105,"Element":1}]}
            """
        )!;
        // Index 12 is column 2 of row 1. Index 13 has no element and 105 lies past the last of the
        // 100 cells, so one brick is counted. With zero rows the grid is ignored and the koi comes
        // from Blocks.
        var board = BoardOf();
        board.LoadFromMap(map);
        var last = board.Board.GetAllBlocks()[^1];
        Assert.Equal((1, top, x, y, 2), (board.GetFillCount(), last.CfgId, last.PosX, last.PosY, last.Hp));
    }
}
