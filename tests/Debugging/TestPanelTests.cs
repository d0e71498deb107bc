/*
 * Checks the small panels that developers use to try out ads, image bundles, command dispatching,
 * vibration and grid effects. Each test puts a panel into a started game, works it by taps or lets
 * time pass, and then reads its texts, nodes or logged errors. Several panels report their results
 * as errors, so those lines are expected output here.
 */
using Game.BrickBoard.Views.Quads;
using Game.Debugging.Panels;
using Tests.Ads;

namespace Tests.Debugging;

public sealed class TestPanelTests : StartedGame
{
    T Open<T>(T panel)
        where T : Node
    {
        // The order near int.MaxValue draws the panel above the game's screens, so that taps reach
        // it.
        game.App.Root.Add(panel).Add(new Layer { Order = int.MaxValue - 2 });
        game.Run(0);
        return panel;
    }

    string[] TakeErrors()
    {
        // Waits a little first, since the panels may log some frames after they are started.
        game.Run(.3f);
        return game.TakeErrors();
    }

    [Fact]
    public void The_ad_panel_counts_what_a_video_reports_and_follows_its_placements()
    {
        game.OfferVideo();
        AdTestTool.AddPlacement("freeRotateVideo");
        AdTestTool.Show();
        game.Run(.2f);
        Assert.Contains(game.All<Text>(), static text => text.Value == "Valid");
        game.TapCaption("Show");
        game.WatchAd();
        game.Run(.2f);
        Assert.Matches(
            "Shown 1, clicked 0, .* closed 1, rewarded 1",
            string.Concat(game.All<Text>().Select(static text => text.Value))
        );

        AdTestTool.ClearPlacements();
        game.Run(0);
        Assert.Empty(game.All<AdTestElement>());
        game.TapCaption("Close");
        Assert.Empty(game.All<AdTestTool>());
    }

    [Fact]
    public void The_bundle_demo_loads_its_three_images()
    {
        Open(new AssetBundleDemo());
        game.TapCaption("Load the test images");
        // Only the first nine characters, the length of "Load End~", are compared, as the rest of
        // each line may vary.
        Assert.Equal(["Load End~", "Load End~", "Load End~"], TakeErrors().Select(static line => line[..9]));
    }

    [Fact]
    public void The_dispatcher_test_stops_at_the_first_executor_that_finishes()
    {
        game.App.Root.Add(new CommandDebugger());
        Assert.Equal(["Test1:5", "Test1:1", "Test2:2"], TakeErrors());
    }

    [Fact]
    public void The_vibration_sliders_follow_the_pointer()
    {
        var panel = Open(new VibrationTest());
        // A tap lands in the middle of a slider, so both show half of their range.
        game.Tap(panel.Times);
        game.Tap(panel.Interval);
        Assert.Equal(("5", "0.5"), (panel.TextTimes.Value, panel.TextInterval.Value));
    }

    [Fact]
    public void The_grid_test_shrinks_the_diagonal_cell_after_cell()
    {
        var grid = Open(new GridSprite { Size = new(300) });
        grid.SetSize(3, 4);
        grid.Add(new GridSpriteDebug(grid)).Test();
        // The cells shrink one after another: after 0.9 seconds the first is gone while the last
        // is still whole, and a second later that one has gone too. The cell at (0, 1) lies off
        // the diagonal and keeps its size.
        game.Run(.9f);
        Assert.Equal((0, 1, 1), (grid[0, 0]!.Scale.X, grid[2, 2]!.Scale.X, grid[0, 1]!.Scale.X));
        game.Run(1);
        Assert.Equal(0, grid[2, 2]!.Scale.X);
    }
}
