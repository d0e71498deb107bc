/*
 * Plays one game through three states and has FrameCost time each: at rest, with a piece held over
 * a gap, and with lines clearing again and again. The states build on each other, so their order
 * matters: the tap on Start opens the page, and the drag has to be released before the last part.
 * Two small components keep the scene moving while FrameCost runs the frames.
 */
using Game.Board.Pieces;
using Game.Home;
using Game.Modes.Classic;
using Vorlet;

namespace Dev.Benchmarks;

/// <summary>Measures the play page at rest, during a drag and while lines clear.</summary>
sealed class PlayBench : IBenchmark
{
    const int Bar = 107;
    /// <summary>
    /// Here x is the row and y the column.
    /// </summary>
    static readonly IntVector2 gap = new(5, 4);

    public void Run(string folder)
    {
        using var game = new HeadlessGame(new() { DataFolder = folder });
        game.Start();
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(seconds: 2);
        FrameCost.Report("play page at rest", game);

        FourLinesButOneCell();
        game.Run(seconds: .1f);
        game.Player.Carry(0, gap);
        var jitter = game.App.Root.Add(new JitteringPointer());
        FrameCost.Report("a drag over four lines that would clear", game);
        // The pointer still jitters, so the drag goes on in the larger window.
        FrameCost.Report("the same drag in a window of 1920 x 1080", game, 1920, 1080);
        jitter.Destroy();
        game.Release();

        game.App.Root.Add(new ClearEachSecond());
        FrameCost.Report("four lines clear each second", game);
    }

    /// <summary>
    /// Fills rows 5 to 8 except for column 4, so a bar at the gap completes all four. The single
    /// cell at 0, 0 lies outside those rows and stays when they clear.
    /// </summary>
    static void FourLinesButOneCell()
    {
        var cells = new int[10, 10];
        cells[0, 0] = 1;
        for (var row = gap.x; row < gap.x + 4; row++)
        for (var column = 0; column < 10; column++)
            cells[row, column] = column == gap.y ? 0 : 1;
        TraditionalManager.Instance.gameController!.NewTutorialGame(
            [Bar, Bar, Bar],
            -1,
            BlockSlotDataManager.InvalidPos,
            cells,
            false,
            null,
            false
        );
    }

    sealed class JitteringPointer : Component
    {
        Vector2 middle;

        protected override void OnWake() => middle = App.Pointer.Position;

        /// <summary>
        /// The offset runs from 0 to 15 across and 0 to 8 down, always from the position at waking,
        /// so the pointer never drifts away.
        /// </summary>
        protected override void OnUpdate() =>
            App.Pointer.Move(middle + new Vector2(App.Clock.Frame % 16, App.Clock.Frame % 9));
    }

    sealed class ClearEachSecond : Component
    {
        int frame;

        protected override void OnUpdate()
        {
            // The board is set at 0 and the bar placed one update later; 60 updates make a second.
            frame = (frame + 1) % 60;
            var game = TraditionalManager.Instance.gameController!;
            if (frame == 0)
                FourLinesButOneCell();
            else if (frame == 1)
                game.Fill(
                    game.GetSlotsContainer().GetSlotView(0),
                    game.GetBlockSlotDataManager().Slots[0],
                    game.GetBoardPanel().GetBlockWorldPosition(gap.x, gap.y)
                );
        }
    }
}
