/*
 * Measures frames with many animations running at once, first tweens and then skeletons. Each case
 * has a host of its own, disposed before the next begins, so that neither weighs on the other's
 * figures, and hands it to Bench.Report once the scene is filled.
 */
using Engine.Hosting;
using Game;

namespace Vorlet.Benchmarks;

static class TimingBench
{
    public static void Run(string folder)
    {
        Tweens(folder);
        Figures(folder);
    }

    static void Tweens(string folder)
    {
        using var game = new HeadlessHost(new(new() { DataFolder = folder }));
        // A hundred boxes with three animations each, a move, a turn and a sequence of scalings,
        // make the 300 in the report.
        for (var i = 0; i < 100; i++)
        {
            var box = game.App.Root.Add(
                new Box(new SKColor(0xff447a88), 12)
                {
                    Position = new(i % 10 * 100 - 450, i / 10 * 100 - 450),
                    Size = new(44),
                }
            );
            // The animations have to repeat, because Report runs four passes of ten game seconds
            // each, far longer than one round.
            box.MoveXTo(box.Position.X + 40, 1, Ease.InOutSine).Loop(-1, yoyo: true);
            box.RotateTo(360, 2).Loop(-1);
            new Sequence(box).Append(box.ScaleTo(1.2f, .5f)).Append(box.ScaleTo(1, .5f, Ease.OutBounce)).Loop(-1);
        }
        Bench.Report("300 running tweens", game, 540, 960);
    }

    /// <summary>As many as an event board may hold.</summary>
    static void Figures(string folder)
    {
        using var game = new HeadlessHost(new(new() { DataFolder = folder }));
        for (var i = 0; i < 64; i++)
            game.App.Root.Add(
                    new SkeletonView(Skeletons.Bee)
                    {
                        Position = new(i % 8 * 120 - 420, i / 8 * 120 - 420),
                        Scale = new(.5f),
                    }
                )
                .Animator.Play("bee_move");
        Bench.Report("64 flying bees", game, 540, 960);
    }
}
