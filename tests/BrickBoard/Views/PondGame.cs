using Dev.Bricks;
using Game.BrickBoard.Control;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Views.Tray;
using BlockRotateRelationships = Game.Board.Pieces.BlockRotateRelationships;

namespace Tests.BrickBoard.Views;

/// <summary>A fixture with the brick board and its tray on a page of their own.</summary>
public abstract class PondGame : RunningGame
{
    protected const int Dot = 101;
    protected const int Domino = 102;
    protected const int UprightDomino = 103;
    protected const int Bar = 104;
    protected const int Square = 110;
    protected const int Holder = 3;

    protected readonly PondPage page;

    protected PondGame()
    {
        BlockRotateRelationships.Instance.Init();
        page = App.Root.Add(new PondPage());
    }

    protected GameController Controller => page.Level.Controller;

    protected DraggableBlock Slot(int index) => page.Tray.GetBlocks()[index];

    /// <summary>Starts a score level with these pieces in the slots, and waits until they can be taken.</summary>
    protected void Start(int[] pieces, params IEnumerable<BlockInfo> entities)
    {
        var row = new ActivityLevelConfig
        {
            id = 1,
            score = "1000",
            difficult = 1,
        };
        Assert.True(
            page.Level.Start(row, new() { Blocks = [.. entities], GenerateBlocks = [new() { block_id = pieces }] })
        );
        Controller.SlotHandler.UpdateSlots(pieces);
        Settle();
    }

    protected void Hold(int slot, IntVector2 cell) =>
        Game.Hold(Slot(slot).WorldCenter, page.PointerFor(slot, cell), seconds: .05f);

    protected void Put(int slot, IntVector2 cell)
    {
        Hold(slot, cell);
        Game.Release();
    }

    /// <summary>Runs long frames until the board and the tray are still.</summary>
    protected void Settle(float frameSeconds = .1f)
    {
        var stillFrames = 0;
        for (var frame = 0; frame < 3000; frame++)
        {
            App.Frame(frameSeconds);
            var trayRests = page.Tray.GetBlocks().All(slot => slot.State is BlockState.Idle or BlockState.None);
            stillFrames = trayRests && page.View.CheckAllBlockAnimFinish() ? stillFrames + 1 : 0;
            // Figures take a moment more to fade into their rest.
            if (stillFrames > Math.Max(1, .5f / frameSeconds))
                return;
        }
        Assert.Fail("The animations do not end.");
    }
}
