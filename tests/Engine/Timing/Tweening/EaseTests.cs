/*
 * Checks eases and curves as plain functions of time, without a running game. All collects the
 * public static fields of Ease by reflection, so an ease added there is tested for its ends and
 * for jumps without a change here, while the known values are looked up by field name.
 */
using System.Reflection;

namespace Tests.Timing.Tweening;

public sealed class EaseTests
{
    static IEnumerable<(string name, Ease ease)> All =>
        typeof(Ease)
            .GetFields(BindingFlags.Static | BindingFlags.Public)
            .Select(f => (f.Name, (Ease)f.GetValue(null)!));

    [Fact]
    public void Every_ease_goes_from_0_to_1_without_a_jump()
    {
        foreach (var (name, ease) in All)
        {
            Assert.True(Math.Abs(ease.At(0)) < .002f && Math.Abs(ease.At(1) - 1) < .002f, name);
            for (var i = 0; i < 1000; i++)
                Assert.True(Math.Abs(ease.At((i + 1) / 1000f) - ease.At(i / 1000f)) < .1f, $"{name} jumps at {i}");
        }
    }

    /// <summary>
    /// The values follow from the formulas, rounded to four digits: InCubic gives .5 cubed, .125,
    /// and OutQuart 1 less .5 to the fourth, .9375.
    /// </summary>
    [Theory]
    [InlineData("InSine", .2929f)]
    [InlineData("OutQuad", .75f)]
    [InlineData("InCubic", .125f)]
    [InlineData("OutQuart", .9375f)]
    [InlineData("InQuint", .03125f)]
    [InlineData("OutExpo", .96875f)]
    [InlineData("InCirc", .134f)]
    [InlineData("OutBack", 1.0877f)]
    [InlineData("InBounce", .2344f)]
    [InlineData("InOutElastic", .5f)]
    [InlineData("InFlash", .25f)]
    public void Each_ease_has_its_known_value_half_way(string name, float half) =>
        Assert.Equal(half, All.Single(e => e.name == name).ease.At(.5f), .0002f);

    [Fact]
    public void A_flash_goes_there_and_back_as_often_as_told()
    {
        // Three passes, up, down and up, take a third of the time each.
        var ease = Ease.Flash.With(3);
        float[] times = [0, 1 / 6f, 1 / 3f, .5f, 2 / 3f, 5 / 6f, 1];
        Assert.Equal([0, .5f, 1, .5f, 0, .5f, 1], times.Select(t => MathF.Round(ease.At(t), 3)));
    }

    [Fact]
    public void A_curve_passes_its_points_and_never_overshoots()
    {
        var curve = new Curve(new(0, 0), new(1, 10), new(2, 10), new(3, 0, Ease.Linear), new(5, 100));
        // Outside its points the curve holds the first or last value. The ease of a point shapes
        // the way to the next one, so time 4 lies at 50.
        Assert.Equal([0, 0, 10, 10, 0, 50, 100, 100], new[] { -1f, 0, 1, 2, 3, 4, 5, 9 }.Select(t => curve.At(t).X));
        for (var t = 0f; t <= 3; t += .01f)
            Assert.InRange(curve.At(t).X, 0, 10);
        Assert.Equal(10, curve.At(1.5f).X);
        // Two points at the same time make a step, and neither side bends towards the other.
        var jump = new Curve(new(0, 0), new(1, 5), new(1, 20), new(2, 30));
        Assert.InRange(jump.At(.99f).X, 4, 5);
        Assert.InRange(jump.At(1.01f).X, 20, 21);
        Assert.Equal(.2f, Ease.Through(new(0, 0), new(.5f, .2f), new(1, 1)).At(.5f), .001f);
    }
}
