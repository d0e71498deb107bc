/*
 * Draws effects on a TestCanvas and checks single pixels and live counts. Each test shows one
 * node, sets a progress or lets game time run, draws, and then reads the picture back. The
 * expected values follow from speed, lifetime and node size, so a change to those numbers must be
 * carried into the assertions.
 */
namespace Tests.Drawing;

public sealed class EffectTests : IDisposable
{
    static readonly Sprite dot = Dot();
    readonly TestCanvas canvas = new();

    public void Dispose() => canvas.Dispose();

    static Sprite Dot()
    {
        using var bitmap = new SKBitmap(16, 16);
        bitmap.Erase(SKColors.White);
        return Sprite.Of(SKImage.FromBitmap(bitmap));
    }

    [Fact]
    public void A_sheen_lights_only_what_its_node_draws()
    {
        var sheen = new Sheen(SKColors.White);
        canvas.Show(new Box(SKColors.Navy) { Size = new(400, 100) }.With(sheen));
        // Samples the left, middle and right of the box and a point 10 above it, since its height
        // of 100 ends at 50.
        SKColor[] At(float progress)
        {
            sheen.Progress = progress;
            canvas.Draw();
            return [canvas.ColorAt(-190, 0), canvas.ColorAt(0, 0), canvas.ColorAt(190, 0), canvas.ColorAt(0, 60)];
        }
        SKColor dark = SKColors.Navy,
            none = default;
        Assert.Equal([dark, dark, dark, none], At(0));
        Assert.Equal([dark, dark, dark, none], At(1));
        var half = At(.5f);
        Assert.Equal([dark, dark, none], [half[0], half[2], half[3]]);
        Assert.InRange(half[1].Red, 240, 255);
    }

    [Fact]
    public void What_dissolves_is_whole_at_first_and_gone_in_the_end()
    {
        var dissolve = new Dissolve();
        canvas.Show(new Box(SKColors.Navy) { Size = new(300) }.With(dissolve));
        // Takes the share of the box that is left as the mean alpha of a 30 by 30 grid with points
        // 10 apart; i = 31 gives (-135, -135).
        float Left(float amount)
        {
            dissolve.Amount = amount;
            canvas.Draw();
            var sum = 0;
            for (var i = 0; i < 900; i++)
                sum += canvas.ColorAt(i % 30 * 10 - 145, i / 30 * 10 - 145).Alpha;
            return sum / 900f / 255;
        }
        Assert.Equal(1, Left(0));
        Assert.InRange(Left(.05f), .95f, 1);
        Assert.InRange(Left(.5f), .25f, .75f);
        Assert.Equal(0, Left(1));
    }

    [Fact]
    public void Particles_fly_out_and_are_gone_after_their_life()
    {
        var particles = canvas.Show(
            new Particles(
                new(dot)
                {
                    Life = .5f,
                    Speed = 400,
                    Direction = 0,
                    Width = 16,
                    Angle = 0,
                    Colors = [SKColors.Lime],
                },
                capacity: 40
            )
        );
        particles.Burst(30);
        canvas.Game.Run(.25f);
        canvas.Draw();
        Assert.Equal(30, particles.Count);
        var ink = canvas.DrawnBounds();
        // Speed 400 for .25 s brings them 100 to the right.
        Assert.Equal(100, ink.Center.X, 10f);
        Assert.Equal(new(0xff00ff00), canvas.ColorAt(ink.Center.X, 0));

        particles.Burst(30); // more than there is room for
        Assert.Equal(40, particles.Count);
        // Longer than the life of .5 s, so both bursts have ended.
        canvas.Game.Run(.6f);
        canvas.Draw();
        Assert.Equal((0, 0), (particles.Count, canvas.ColorAt(100, 0).Alpha));

        particles.Rate = 60;
        canvas.Game.Run(2);
        // At 60 a second and a life of .5 s about 30 are alive, spread from 0 to 200, which puts
        // the centre at 100 again.
        Assert.InRange(particles.Count, 28, 32);
        canvas.Draw();
        Assert.Equal(100, canvas.DrawnBounds().Center.X, 10f); // also after the first of them are gone
    }
}
