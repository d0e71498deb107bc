/*
 * Fills two headless games, one after the other, with a grid of animated nodes, and has FrameCost
 * report each under its label.
 */
using Engine.Hosting;
using Game;

namespace Dev.Benchmarks;

/// <summary>Measures frames with many tweens and with many skeletons.</summary>
sealed class TimingBench : IBenchmark
{
    public void Run(string folder)
    {
        Tweens(folder);
        Bees(folder);
    }

    static void Tweens(string folder)
    {
        using var game = new HeadlessHost(new(new() { DataFolder = folder }));
        // A grid of 10 by 10, from -450 to 450: box 37 stands at (250, -150). Each box gets three
        // endless animations, which makes the 300 of the label.
        for (var i = 0; i < 100; i++)
        {
            var position = new Vector2(i % 10 * 100 - 450, i / 10 * 100 - 450);
            var box = game.App.Root.Add(new Box(new SKColor(0xff447a88), 12) { Position = position, Size = new(44) });
            box.MoveXTo(box.Position.X + 40, 1, Ease.InOutSine).Loop(-1, yoyo: true);
            box.RotateTo(360, 2).Loop(-1);
            // The two scalings run in turn, so the sequence counts as one running tween.
            new Sequence(box).Append(box.ScaleTo(1.2f, .5f)).Append(box.ScaleTo(1, .5f, Ease.OutBounce)).Loop(-1);
        }
        FrameCost.Report("300 running tweens", game);
    }

    /// <summary>An event board holds at most 64 skeletons.</summary>
    static void Bees(string folder)
    {
        using var game = new HeadlessHost(new(new() { DataFolder = folder }));
        // A grid of 8 by 8, 120 apart, from -420 to 420 both ways.
        for (var i = 0; i < 64; i++)
        {
            var position = new Vector2(i % 8 * 120 - 420, i / 8 * 120 - 420);
            var bee = game.App.Root.Add(new SkeletonView(Skeletons.Bee) { Position = position, Scale = new(.5f) });
            bee.Animator.Play("bee_move");
        }
        FrameCost.Report("64 flying bees", game);
    }
}
