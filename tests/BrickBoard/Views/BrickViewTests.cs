using Dev.Bricks;
using Game;
using Game.BrickBoard.Control;
using Game.BrickBoard.Control.States;
using Game.BrickBoard.Elements;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;
using Game.BrickBoard.Views;
using static Tests.BrickBoard.Pond;

namespace Tests.BrickBoard.Views;

public sealed class BrickViewTests : PondGame
{
    [Fact]
    public void When_the_animations_have_ended_the_view_shows_exactly_the_model()
    {
        var fresh = App.Root.Add(new PondPage { Touchable = false });
        for (var seed = 0; seed < 40; seed++)
        {
            // Lanterns and boats change only in a battle.
            var (row, map) = RandomLevel.Make(seed, entity => entity.id is not (Lantern or Boat));
            page.Level.Start(row, map);
            for (var moves = 1; moves <= 18 && page.Level.State == EGameState.Idle; moves++)
            {
                // Most moves come while the animations of the last are still playing.
                DropAtOnce(SimplePlayer.Choose(Controller)!.Value);
                App.Frame(seed % 4 * .1f);
                if (moves % 6 != 0 && page.Level.State == EGameState.Idle)
                    continue;
                ShowModelOn(fresh);
                Settle();
                AssertShowsModel(fresh.Board, $"Seed {seed}, move {moves}");
            }
        }
    }

    void DropAtOnce(BrickMove move)
    {
        var point = move.Cell is { } cell
            ? page.Board.ToWorld(page.View.GetLocalPositionInBoard(cell))
            : Slot(Holder).WorldCenter;
        Controller.Fill(move.SlotIndex, point, point);
        page.Level.Settle();
    }

    void ShowModelOn(PondPage other)
    {
        var board = Controller.BoardHandler;
        other.View.ClearBoard();
        other.View.Init(
            board.GetAllBrick(),
            board.GetAllBrickAttaches(),
            board.GetAllOutBoardBlocks(),
            Controller.GameRecord,
            page.Level
        );
    }

    /// <param name="fresh">A board that was given the model as it is now, and has played nothing.</param>
    void AssertShowsModel(ChessBoard fresh, string when)
    {
        var blocks = Controller.BoardHandler.Board.GetAllBlocks();
        Assert.Equal(blocks.Select(block => block.Id).Order(), page.Board.CubeIds.Order());
        foreach (var block in blocks)
        {
            var (played, expected) = (page.Board.GetCube(block.Id)!, fresh.GetCube(block.Id)!);
            var isInPlace = Vector2.Distance(played.CubeObj.Position, expected.CubeObj.Position) < .1f;
            Assert.True(isInPlace && played.Pos == block.Pos, $"{when}: {block} is shown elsewhere");
            // A lost level is grey, and a hit on a shut clam shows it open and empty.
            if (page.Level.State != EGameState.Failure && block.CfgId != Clam)
                Assert.True(
                    PicturesOf(played.CubeObj).ToHashSet().SetEquals(PicturesOf(expected.CubeObj)),
                    $"{when}: {block} does not look like a new view of it"
                );
        }
        var data = page.Level.Data;
        Assert.Equal(data.Score, page.ShownScore);
        Assert.All(
            data.Collections,
            target => Assert.Equal(target.Collected, page.Arrived.GetValueOrDefault(target.Id))
        );
    }

    /// <summary>What comes and goes on a figure at rest.</summary>
    static readonly Sprite[] passing = [Sprites.Sparkle, Sprites.OtterBubbles, Sprites.MossCurl];

    static IEnumerable<Sprite> PicturesOf(Node node)
    {
        if (!node.Active || node.Alpha == 0 || node.WorldScale == 0)
            return [];
        var below = node.SelectMany(PicturesOf);
        return node is Image { Sprite: { } sprite } && !passing.Contains(sprite) ? below.Append(sprite) : below;
    }

    [Theory]
    [InlineData(Ice)]
    [InlineData(Moss)]
    [InlineData(Ladybird)]
    public void An_attachment_rides_along_on_a_brick_that_moves(int attachment)
    {
        Start([Dot, Dot, Dot], At(4, 4, Koi), At(4, 4, attachment));
        Controller.ForceToNextRound();
        Settle();
        var rider = Assert.Single(Controller.BoardHandler.GetAllBrickAttaches().Values);
        Assert.NotEqual(new(4, 4), rider.Pos);
        Assert.Equal(page.View.GetLocalPositionInBoard(rider.Pos), page.Board.GetCube(rider.Id)!.CubeObj.Position);
    }

    [Fact]
    public void Only_five_hurts_of_one_kind_have_sound_and_tasks_outlive_their_result()
    {
        var template = new Template("Recorder", () => new TaskRecorder());
        var result = new FillResult { ClearLineY = { 8, 3, 5, 4 } };
        foreach (var cfgId in new[] { Plain, Plain, Plain, Plain, Plain, Plain, Slab })
        {
            var block = Block.Create(cfgId);
            page.View.AddCube2ChessBoard(block, template);
            result.SnapshotBefore(block);
        }
        page.View.PlayFillAnim(result);
        var tasks = result.BlockHurts.Keys.Select(id => ((TaskRecorder)page.View.GetAniController(id)!).Task!).ToList();
        Assert.Equal([new(3, 3), new(8, 1)], ChessBoard.CheckClearEffectInfo(result.ClearLineY));
        result.OnRecycle();

        Assert.Equal([true, true, true, true, true, false, true], tasks.Select(task => task.withAudio));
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
