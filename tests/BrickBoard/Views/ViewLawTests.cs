/*
 * Plays random levels and checks that, once the animations have ended, the view shows exactly what
 * the model holds. Moves go straight to the controller, often while earlier animations still run,
 * to find views left in a wrong state. Each entity is compared with a reference: a fresh view of
 * an entity in the same condition, watched through its idle motion and kept for reuse. A Witness
 * sits between controller and real view and remembers the few things that the view shows but the
 * model does not tell.
 */
using Dev.Bricks;
using Game;
using Game.BrickBoard.Control;
using Game.BrickBoard.Control.States;
using Game.BrickBoard.Elements;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;
using Game.BrickBoard.Views;
using Game.BrickBoard.Views.Tray;
using static Tests.BrickBoard.Pond;

namespace Tests.BrickBoard.Views;

public sealed class ViewLawTests : PondGame
{
    /// <summary>An entity at rest. Only plain bricks differ from cell to cell.</summary>
    readonly record struct Look(int CfgId, int Hp, bool IsLocked, bool IsEmptied, IntVector2 Cell);

    /// <summary>What a new view shows all through its idle motion, and what it shows at some moment of it.</summary>
    sealed record Pictures(HashSet<Sprite> Always, HashSet<Sprite> Ever, string? Clip);

    /// <summary>
    /// Filled on demand and shared by all seeds, since entities with equal looks must show the same
    /// pictures.
    /// </summary>
    readonly Dictionary<Look, Pictures> references = [];
    readonly Witness witness;

    public ViewLawTests()
    {
        witness = new(page.View);
        // The controller is connected again so that its results pass through the witness, which
        // must happen before a level starts.
        Controller.InitUI(witness, page.Tray, page.Level);
    }

    [Fact]
    public void When_the_animations_have_ended_the_view_shows_exactly_the_model()
    {
        for (var seed = 0; seed < 2000; seed++)
        {
            var (row, map) = RandomLevel.Make(seed);
            page.Level.Start(row, map);
            // A seed plays from one to eleven moves and stops early when the level is no longer
            // idle.
            for (var move = 0; move <= seed % 11 && page.Level.State == EGameState.Idle; move++)
            {
                // Most moves come while the animations of the last are still playing.
                var (slot, cell) = SimplePlayer.Choose(Controller)!.Value;
                // A choice without a cell is passed as (-1, -1) with the centre of the holder as
                // the drop point.
                Controller.Fill(slot, cell ?? new(-1, -1), Slot(Holder).WorldCenter);
                page.Level.Settle();
                if (seed % 4 > 0)
                    App.Frame(seed % 4 * .1f);
            }
            // One seed in 25 settles in short frames. The rest take steps of a second, which saves
            // time and also tries the animations with large jumps.
            Settle(frameSeconds: seed % 25 == 0 ? .1f : 1);
            AssertShowsModel(seed);
        }
        // Proves that the random levels covered each configured entity at least once. A new entity
        // that they never produce makes this fail.
        Assert.Equal(
            Config<BlockEntityCfg>.Instance.GetDataList().Count,
            references.Keys.CountBy(look => look.CfgId).Count()
        );
    }

    void AssertShowsModel(int seed)
    {
        var blocks = Controller.BoardHandler.Board.GetAllBlocks();
        // Comparing ids first finds cubes that are missing or left over, so each GetCube below has
        // something to return.
        Assert.Equal(blocks.Select(block => block.Id).Order(), page.Board.CubeIds.Order());
        foreach (var block in blocks)
            if (FindDifference(block, page.Board.GetCube(block.Id)!) is { } difference)
                Assert.Fail($"Seed {seed}: {block} {difference}");

        foreach (var widget in page.Tray.GetBlocks())
        {
            var slot = Controller.SlotHandler.GetSlot(widget.Index)!;
            Assert.Equal(slot.IsEmpty, widget.State == BlockState.None);
            Assert.True(slot.IsEmpty || widget.Piece.Cells.SequenceEqual(Pieces.Cells(slot.Id)));
        }
        Assert.Equal(page.Level.Data.Score, page.ShownScore);
        foreach (var target in page.Level.Data.Collections)
            Assert.Equal(target.Collected, page.Arrived.GetValueOrDefault(target.Id));
    }

    /// <summary>
    /// Returns the first difference in words, or null if the cube matches. Place and greyness come
    /// first because the reference says nothing about them.
    /// </summary>
    string? FindDifference(Block block, ChessBoard.GameBoardCubeData cube)
    {
        var place = page.Board.GetLocalPosWithRowCol(block.Pos, new(block.SizeX, block.SizeY));
        if (cube.Pos != block.Pos || Vector2.Distance(cube.CubeObj.Position, place) > .1f)
            return "is shown elsewhere";
        if (cube.CubeObj.Get<Greyscale>()!.Amount != (page.Level.State == EGameState.Failure ? 1 : 0))
            return "is grey on a running level, or not grey on a lost one";

        var look = LookOf(block);
        if (!references.TryGetValue(look, out var expected))
            references[look] = expected = WatchNewView(look);
        HashSet<Sprite> shown = [];
        AddPictures(cube.CubeObj, shown);
        if (witness.Grown.Contains(block.Id))
            shown.Remove(Sprites.MossCurl); // marks new moss, which the model does not tell from old
        // Idle motion changes pictures, so no exact set can be demanded at one moment. What the
        // reference shows throughout must be there, and nothing that it never shows may be. With
        // Always {a} and Ever {a, b}, both {a} and {a, b} pass, but {b} and {a, c} fail.
        return ClipOf(cube.CubeObj) != expected.Clip ? $"plays {ClipOf(cube.CubeObj)} instead of {expected.Clip}"
            : !shown.IsSupersetOf(expected.Always) ? "lacks a picture"
            : !shown.IsSubsetOf(expected.Ever) ? "has a picture too many"
            : null;
    }

    Look LookOf(Block block)
    {
        var (cell, hp, isLocked) = ResultLedger.Entity.Of(block);
        // The cell is kept for plain bricks and set to the default for others, so that those share
        // one reference wherever they lie.
        var look = new Look(block.CfgId, hp, isLocked, IsEmptied: false, block.CfgId == Plain ? cell : default);
        return block switch
        {
            // A lantern's switch reaches its view only in a battle.
            LampBulb => look with { IsLocked = witness.LockedAtStart.Contains(block.Id) },
            // Any hit shows a clam open and empty, even a shut one.
            EternalShellBrick clam when !clam.HasPearl || witness.HitThisRound.Contains(clam.Id) => look with
            {
                IsLocked = false,
                IsEmptied = true,
            },
            _ => look,
        };
    }

    /// <summary>
    /// Builds the entity as if loaded from a save, puts it on a board of its own and samples it
    /// while it idles. Always starts with the first pictures and shrinks to those seen in each
    /// frame, while Ever grows with each frame.
    /// </summary>
    Pictures WatchNewView(Look look)
    {
        var saved = At(look.Cell.x, look.Cell.y, look.CfgId);
        (saved.Hp, saved.State) = (look.Hp, look.IsLocked ? 0 : 1);
        var block = Block.Create(saved, isFromStore: true);
        // The flag must be set before the cube is added, because the view is built from the block
        // as it is then.
        block.IsOutBoard = look.IsLocked && block is GopherBrickAttach;
        // Being emptied cannot be put into the saved entry here, so the block is hit once before
        // its view is made.
        if (look.IsEmptied)
            ((Brick)block).Hurt(updateCount: 1, new());

        var board = App.Root.Add(new ChessBoard());
        board.AddCube(block, ElementTemplates.For(look.CfgId), page.View);
        var view = board.GetCube(block.Id)!.CubeObj;
        var pictures = new Pictures([], [], ClipOf(view));
        AddPictures(view, pictures.Always);
        // The longest idle motion takes five seconds; a plain brick has none.
        for (var frame = 0; frame < (pictures.Clip == null ? 1 : 30); frame++)
        {
            // Thirty frames of .2 seconds cover six seconds, more than the longest idle motion.
            App.Frame(.2f);
            HashSet<Sprite> shown = [];
            AddPictures(view, shown);
            pictures.Always.IntersectWith(shown);
            pictures.Ever.UnionWith(shown);
        }
        board.Destroy();
        return pictures;
    }

    static string? ClipOf(Node view) => (view as FigureController)?.Ske.CurrentClip;

    static void AddPictures(Node node, HashSet<Sprite> pictures)
    {
        // Whatever hides a node hides its children too, so the whole branch is skipped. A scale of
        // zero on one axis is enough.
        if (!node.Active || node.Alpha == 0 || node.Scale.X * node.Scale.Y == 0)
            return;
        if (node is Image { Sprite: { } sprite })
            pictures.Add(sprite);
        foreach (var child in node.Children)
            AddPictures(child, pictures);
    }

    /// <summary>Passes the results on to the real view, and notes what that shows although the model does not keep it.</summary>
    sealed class Witness(BoardView view) : HeadlessBoard
    {
        /// <summary>
        /// Taken anew at each Init, as switches thrown later in the level do not show.
        /// </summary>
        public HashSet<int> LockedAtStart { get; private set; } = [];
        /// <summary>
        /// Collects the hits since the last behaviour result, which clears it.
        /// </summary>
        public HashSet<int> HitThisRound { get; } = [];
        public HashSet<int> Grown { get; } = [];

        public override void Init(
            Dictionary<int, Brick> bricks,
            Dictionary<int, BrickAttach> brickAttaches,
            Dictionary<int, Block> outBoardBlocks,
            GameRecord gameRecord,
            IActivityPlayer player
        )
        {
            // Noted from the bricks as the level begins, before any move can change their locks.
            LockedAtStart = [.. bricks.Keys.Where(id => bricks[id] is IShell { IsLocked: true })];
            view.Init(bricks, brickAttaches, outBoardBlocks, gameRecord, player);
        }

        public override void PlayFillAnim(FillResult ret)
        {
            HitThisRound.UnionWith(ret.BlockHurts.Keys);
            view.PlayFillAnim(ret);
        }

        public override void PlayBehaviorResult(BehaviorResult ret)
        {
            // The behaviour of the entities ends a round, and after it a clam is again shown as
            // the model has it.
            HitThisRound.Clear();
            Grown.UnionWith(ret.AddList.Select(block => block.Id));
            view.PlayBehaviorResult(ret);
        }

        public override void SetBlocksGray() => view.SetBlocksGray();

        public override void ClearBoard() => view.ClearBoard();
    }
}
