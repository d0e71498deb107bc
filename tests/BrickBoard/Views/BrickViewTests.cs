/*
 * Compares the brick board's view with its model in cases that random play seldom isolates: moving
 * attachments, console commands, sound limits, combos and the mapping of points to cells. Some
 * tests act through the controller and let the animations settle. Others hand a FillResult made by
 * hand straight to the view, which reacts to it without any move having been played.
 */
using Game.BrickBoard.Control;
using Game.BrickBoard.Elements;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;
using Game.BrickBoard.Views;
using static Tests.BrickBoard.Pond;

namespace Tests.BrickBoard.Views;

public sealed class BrickViewTests : PondGame
{
    [Theory]
    [InlineData(Ice)]
    [InlineData(Moss)]
    [InlineData(Ladybird)]
    public void An_attachment_rides_along_on_a_brick_that_moves(int attachment)
    {
        // The attachment shares its cell with a brick that moves at the end of a round, so forcing
        // the next round must change the position of both.
        Start([Dot, Dot, Dot], At(4, 4, Koi), At(4, 4, attachment));
        Controller.ForceToNextRound();
        Settle();
        var rider = Assert.Single(Controller.BoardHandler.GetAllBrickAttaches().Values);
        Assert.NotEqual(new(4, 4), rider.Pos);
        Assert.Equal(page.View.GetLocalPositionInBoard(rider.Pos), page.Board.GetCube(rider.Id)!.CubeObj.Position);
    }

    [Fact]
    public void The_console_adds_entities_ends_the_round_and_empties_the_board_in_model_and_view()
    {
        Start([Dot, Dot, Dot], At(0, 0, Plain));
        var board = Controller.BoardHandler.Board;
        Controller.AddBlock(3, 3, Turtle);
        Controller.AddBlock(5, 5, Ice);
        // The cell is taken, so this must add nothing and report an error that names it.
        Controller.AddBlock(0, 0, Slab);
        Assert.EndsWith("0-0", Assert.Single(TakeErrors()));
        // An attachment needs a brick to sit on, so adding ice to an empty cell also creates a
        // plain brick under it.
        Assert.Equal((Plain, Ice), (board.GetBrick(5, 5)!.CfgId, board.GetBlockAttach(5, 5)!.CfgId));
        Assert.Equal(board.GetAllBlocks().Select(block => block.Id).Order(), page.Board.CubeIds.Order());

        Controller.ForceToNextRound();
        Settle();
        Assert.Equal((2, false), (Controller.GameRecord.Round, ((IShell)board.GetBrick(3, 3)!).IsLocked));

        Controller.ClearBoard();
        // The dot is played without waiting for the clearing to settle. One block and one cube
        // with the same id show that nothing old was left behind.
        Put(0, new(5, 5));
        Settle();
        Assert.Equal(Assert.Single(board.GetAllBlocks()).Id, Assert.Single(page.Board.CubeIds));
    }

    [Fact]
    public void Only_five_hurts_of_one_kind_have_sound_and_tasks_outlive_their_result()
    {
        var template = new Template("Recorder", () => new TaskRecorder());
        var result = new FillResult { ClearLineY = { 8, 3, 5, 4 } };
        // The sixth plain brick is the one that must stay silent. The slab comes last and is
        // heard, because each kind has its own count.
        foreach (var cfgId in new[] { Plain, Plain, Plain, Plain, Plain, Plain, Slab })
        {
            var block = Block.Create(cfgId);
            page.View.AddCube2ChessBoard(block, template);
            result.SnapshotBefore(block);
        }
        page.View.PlayFillAnim(result);
        // The tasks are fetched before the result is recycled, since its hurts are the way to find
        // them.
        var tasks = result.BlockHurts.Keys.Select(id => ((TaskRecorder)page.View.GetAniController(id)!).Task!).ToList();
        // Neighbouring lines join into one effect, given as start and length: 8, 3, 5, 4 becomes
        // three lines from 3 and one from 8.
        Assert.Equal([new(3, 3), new(8, 1)], ChessBoard.CheckClearEffectInfo(result.ClearLineY));
        result.OnRecycle();

        Assert.Equal([true, true, true, true, true, false, true], tasks.Select(task => task.withAudio));
        // Recycling the result must not reach into the tasks, so a task needs its own list of
        // lines.
        Assert.Equal([8, 3, 5, 4], tasks[0].ClearLineY);
    }

    [Theory]
    [InlineData(EActivityLevelType.Score, 2, 0)]
    [InlineData(EActivityLevelType.Score, 3, 1)]
    [InlineData(EActivityLevelType.Collect, 3, 0)]
    public void Three_lines_are_a_combo_where_the_score_counts(EActivityLevelType type, int lines, int combos)
    {
        var row = new ActivityLevelConfig
        {
            id = 1,
            type = (int)type,
            score = "1000",
            collection = "3:1",
            difficult = 1,
        };
        page.Level.Start(row, Map(At(0, 0, 3)));
        var result = new FillResult();
        result.ClearLineX.AddRange(Enumerable.Range(2, lines));
        page.View.PlayFillAnim(result);
        Assert.Equal(combos, page.Combos);
    }

    /// <summary>
    /// Halves go to the even neighbour, so 4.5 becomes 4 and 5.5 becomes 6. Points beside the board
    /// are not pulled onto it: -1.2 gives -1 and 10.4 gives 10.
    /// </summary>
    [Theory]
    [InlineData(4.5f, 4)]
    [InlineData(5.5f, 6)]
    [InlineData(-1.2f, -1)]
    [InlineData(10.4f, 10)]
    public void A_point_belongs_to_the_nearest_cell_also_beside_the_board(float at, int cell)
    {
        var point = page.Board.ToWorld(page.Board.GetLocalPosWithRowColForEffect(new(at)));
        Assert.Equal(new(cell, cell), page.Board.GetRowColWithWorldPos(point));
    }

    /// <summary>
    /// Stands in for a cube's figure and keeps the last task it was given. It reports no animation,
    /// so it never holds up a wait for the board to be still.
    /// </summary>
    sealed class TaskRecorder : Node, ICubeAniController
    {
        public CubeAniTask? Task { get; private set; }

        public void SetState(CubeAniTask aniTask) => Task = aniTask;

        public void Init(Block block, IBoardView boardView) { }

        public void Clear() { }

        public bool CheckHasAnim() => false;

        public void SetGray(bool isShowGray, float delayTime) { }
    }
}
