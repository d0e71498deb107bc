/*
 * Replays every puzzle's stored answer on a real grid, and checks which puzzles a draw by
 * difficulty may return. The replay takes board, targets and pieces from the puzzle's board data
 * and judges victory by the puzzle's type. The draw test narrows the static choice in PuzzleConfig
 * step by step, so its calls must stay in their order.
 */
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Records;

namespace Tests.Foundation.Config;

public sealed class PuzzleTableTests : RunningGame
{
    [Fact]
    public void Every_puzzle_is_won_by_its_answer_and_not_before_the_last_piece() =>
        Assert.All(
            PuzzleConfig.GetDataSet().Keys,
            static id =>
            {
                var puzzle = PuzzleConfig.Get(id)!;
                var board = puzzle.board_data!;
                var grid = new GameGridHandler(10);
                grid.SetGridData(DataAdapter.TransferToIntData([.. board.board.Select(static digit => digit - '0')]));
                var flowers = board.targets.Select(static at => new IntVector2(at.x, at.y)).ToList();
                // A target on an empty cell would count as collected after the first step,
                // whatever that step did.
                Assert.All(flowers, at => Assert.NotEqual(0, grid.GetBoardData()[at.x, at.y]));
                // Sorting both sides ignores the order of play, but each piece must be used
                // exactly as often as it is offered.
                Assert.Equal(board.shapes.Order(), board.answer.Select(static step => int.Parse(step.sid)).Order());
                foreach (var step in board.answer)
                {
                    Assert.False(Won());
                    var piece = new Block(Config<NormalBlockConfig>.Instance.GetData(int.Parse(step.sid))!.shape);
                    Assert.True(grid.Fill(piece.At(new(step.x, step.y)), false, true) >= 0);
                    // A target that was emptied once stays collected, even if a later piece covers
                    // its cell again.
                    flowers.RemoveAll(at => grid.GetBoardData()[at.x, at.y] == 0);
                }
                Assert.True(Won());

                bool Won() =>
                    puzzle.type == 1
                        ? grid.GetBoardData().Cast<int>().All(static cell => cell == 0)
                        : flowers.Count == 0;
            }
        );

    [Fact]
    public void A_puzzle_is_drawn_from_those_on_offer_then_from_its_group_then_from_all()
    {
        var row = Config<PuzzleDifficultConfig>.Instance.GetData(1)!;
        // With 300 draws, each candidate is all but certain to turn up, so the distinct ids show
        // the whole set.
        List<int> Drawn() =>
            [
                .. Enumerable
                    .Range(0, 300)
                    .Select(_ => PuzzleConfig.GetPuzzleByDiffConf(row, null)!.id)
                    .Distinct()
                    .Order(),
            ];
        List<int> Ids(Func<PuzzleConfig.PuzzleConfigData, bool> which) =>
            [.. PuzzleConfig.GetDataSet().Values.Where(which).Select(static p => p.id).Order()];

        var all = Ids(static p => p is { type: 1, difficulty: 1 });
        Assert.Equal(all, Drawn()); // nothing is on offer yet

        // The predicate names what to leave out: all[0] is not drawn from here on.
        PuzzleConfig.FilterPuzzle(id => id == all[0]);
        Assert.Equal(all[1..], Drawn());
        PuzzleConfig.RemoveFromUsingBucket(all[1]);
        Assert.Equal(all[2..], Drawn());
        // With difficulty 1 used up, the draw moves on to difficulties 2 and 3 and not back to the
        // removed ids.
        all.ForEach(PuzzleConfig.RemoveFromUsingBucket);
        Assert.Equal(Ids(static p => p is { type: 1, difficulty: 2 or 3 }), Drawn());
        Assert.Null(PuzzleConfig.GetPuzzleByDiffAndType(1, 1, static _ => false));
        Assert.Null(PuzzleConfig.Get(9999));
    }
}
