/*
 * Checks the tweens of a grid cell and the ease functions behind them. Tweens are made on one
 * shared cell, begun with Start and moved on by the frames that Pass runs, after which the cell's
 * scale, position, rotation and alpha are compared with exact values. The eases are called
 * directly, without a cell.
 */
using Game.BrickBoard.Views.Quads;
using Game.Legacy.Tweens;

namespace Tests.Legacy;

public sealed class CellTweenTests : RunningGame
{
    readonly GridSpriteBlock cell = new(new GridSprite(), new(10, 0), 1, 1);

    /// <summary>
    /// With two components on the root, the expected values still assume that a tween advances once
    /// per frame.
    /// </summary>
    public CellTweenTests() => App.Root.With(new GridBlockAnimComponent(), new GridBlockAnimComponent());

    void Pass(float seconds)
    {
        // A sixteenth of a second is exact in binary, so the sum has no rounding error: Pass(.25f)
        // runs four frames.
        for (var passed = 0f; passed < seconds; passed += .0625f)
            App.Frame(.0625f);
    }

    [Fact]
    public void A_tween_waits_moves_and_tells_once_also_in_a_paused_game()
    {
        // A clock scale of 0 pauses the game, yet the tweens must go on.
        App.Clock.Scale = 0;
        List<string> told = [];
        cell.DoScale(.5f, 1, Vector2.Zero).OnComplete(() => told.Add("end")).Start(() => told.Add("start"));
        cell.DoLocalMove(.5f, 1, new(20, 40)).Start();
        cell.DoFade(.5f, 1, 0).SetEase(BlockAnimEase.InQuad).Start();
        cell.DoRotate(0, 1, 90); // never started
        Pass(.25f);
        Assert.Empty(told);
        Pass(.75f);
        // One second has passed, half of it as delay, so the tweens are halfway: (10, 0) to (20,
        // 40) gives (15, 20), and InQuad has faded by .5 * .5 = .25.
        Assert.Equal((new Vector2(.5f), new Vector2(15, 20), .75f), (cell.Scale, cell.Position, cell.Color.Alpha));
        Pass(1);
        Assert.Equal((Vector2.Zero, 0f), (cell.Scale, cell.Rotate));
        Assert.Equal(["start", "end"], told);
    }

    [Fact]
    public void A_pause_moves_the_end()
    {
        var tween = cell.DoRotate(0, 1, 100).Start();
        Pass(.5f);
        tween.Pause();
        Pass(2);
        tween.Resume();
        // The two paused seconds do not count: .5 + .25 of a one second turn to 100 gives 75.
        Pass(.25f);
        Assert.Equal((75, GridBlockAnimState.Process), (cell.Rotate, tween.State));
    }

    [Fact]
    public void A_failing_handler_is_a_warning_in_safe_mode_and_an_error_without()
    {
        List<LogLevel> logged = [];
        App.Log.Written += line => logged.Add(line.Level);
        cell.DoRotate(0, .25f, 90).Start(static () => throw new InvalidOperationException());
        Pass(.25f);
        Assert.Equal([LogLevel.Warning], logged);
        Assert.Equal(90, cell.Rotate);

        GridBlockAnimManager.SafeMode = false;
        cell.DoRotate(0, 1, 0).Start(static () => throw new InvalidOperationException());
        // Start itself does not run the handler. The update does, and without safe mode it lets
        // the exception through.
        Assert.Throws<InvalidOperationException>(GridBlockAnimManager.Update);
    }

    /// <summary>All last two seconds. The values are worked out by hand from the usual equations.</summary>
    [Theory]
    [InlineData(nameof(BlockAnimEase.InOutCubic), 1.5f, 0, 0, .9375f)]
    [InlineData(nameof(BlockAnimEase.OutBounce), 1, 0, 0, .765625f)]
    [InlineData(nameof(BlockAnimEase.InBack), 1, 3, 0, -.25f)]
    [InlineData(nameof(BlockAnimEase.InOutBack), .5f, 2, 0, -.128125f)]
    [InlineData(nameof(BlockAnimEase.OutExpo), 1.99995f, 0, 0, 1)]
    [InlineData(nameof(BlockAnimEase.InOutExpo), 1.99995f, 0, 0, 1)]
    [InlineData(nameof(BlockAnimEase.OutElastic), 1.9999f, 1, 0, 1)]
    [InlineData(nameof(BlockAnimEase.OutElastic), .2f, 1, .4f, 1.5f)]
    [InlineData(nameof(BlockAnimEase.InElastic), 1.4f, .5f, 0, .125f)]
    [InlineData(nameof(BlockAnimEase.Flash), 1.25f, 3.7f, 0, .125f)]
    [InlineData(nameof(BlockAnimEase.InFlash), .25f, 4, 1, .125f)]
    public void The_eases_take_seconds_and_snap_to_their_end(
        string name,
        float time,
        float amplitude,
        float period,
        float expected
    )
    {
        var ease = typeof(BlockAnimEase).GetMethod(name)!.CreateDelegate<Defines.EaseFunc>();
        // Flash with 3.7 counts three steps: 1.25 / 2 * 3 = 1.875, which is .875 into the second,
        // falling step and leaves .125. The cases just short of two seconds expect exactly 1,
        // which the bare exponential misses by about .001, more than the tolerance.
        Assert.Equal(expected, ease(time, 2, amplitude, period), tolerance: 1e-5f);
    }
}
