/*
 * Draws small node trees on a test canvas and reads single pixels back, to check merged pictures,
 * masks and the coming and going of a dialog. Points are counted from the middle of the canvas.
 * After a change the canvas must be drawn again before ColorAt can tell anything new. The two
 * plain sprites are shared by the tests, while the canvas is disposed after each.
 */
using Game.Shell.Dialogs;
using Game.Shell.Widgets.Pictures;
using Tests.Drawing;

namespace Tests.Shell.Widgets;

public sealed class PictureTests : IDisposable
{
    static readonly Sprite red = Plain(SKColors.Red);
    static readonly Sprite blue = Plain(SKColors.Blue);
    readonly TestCanvas easel = new();

    public void Dispose() => easel.Dispose();

    static Sprite Plain(SKColor color)
    {
        using var bitmap = new SKBitmap(16, 16);
        bitmap.Erase(color);
        return Sprite.Of(SKImage.FromBitmap(bitmap));
    }

    [Fact]
    public void Pictures_painted_into_one_look_the_same_and_one_that_is_lifted_out_shows_itself()
    {
        BatchAttach lower = new() { depth = 1 },
            upper = new() { depth = 2 };
        var below = new Image(red) { Size = new(200) }.With(lower);
        var above = new Image(blue) { Size = new(200), Position = new(100, 100) }.With(upper);
        // The attachments are handed over in the reverse of their depth, so the pictures only look
        // the same if depth decides which lies on top.
        var batch = new BatchRawImage(upper, lower);
        easel.Show(new Node { Anchor = Anchor.Fill }.With(below, above, batch));
        // The four points lie on the lower picture alone, on both, on the upper alone and on
        // neither.
        SKColor[] Seen()
        {
            easel.Draw();
            return [easel.ColorAt(-50, -50), easel.ColorAt(50, 50), easel.ColorAt(150, 150), easel.ColorAt(-50, 150)];
        }
        var apart = Seen();
        Assert.Equal([SKColors.Red, SKColors.Blue, SKColors.Blue, default], apart);
        batch.Apply();
        Assert.Equal(apart, Seen());

        above.Position = new(-100, 100); // what is painted stays where it was
        Assert.Equal(apart, Seen());
        // Lifted out, the upper picture draws itself at its new place, x from -200 to 0 and y from
        // 0 to 200, which covers the fourth point.
        upper.OnRaiserAdd();
        Assert.Equal(SKColors.Blue, Seen()[3]);
        upper.OnRaiserRemove();
        batch.DisApply();
        // Seen must come first in the list, because it draws the canvas that the other points are
        // read from.
        Assert.Equal(
            [SKColors.Red, SKColors.Red, default, SKColors.Blue],
            [.. Seen()[..1], easel.ColorAt(50, -50), easel.ColorAt(150, 150), easel.ColorAt(-150, 150)]
        );
    }

    [Fact]
    public void A_picture_may_be_seen_beyond_the_mask_around_it()
    {
        var picture = new OptionalMaskableImage(red) { Size = new(200) };
        easel.Show(new Node { Size = new(100) }.With(new Mask(), picture));
        // The picture reaches 100 units from the middle and the mask 50, so 80 lies outside the
        // mask and 40 inside.
        Assert.Equal(SKColors.Red, easel.ColorAt(80, 0));
        picture.SetMaskState(canBeMasked: true);
        easel.Draw();
        Assert.Equal((default, SKColors.Red), (easel.ColorAt(80, 0), easel.ColorAt(40, 0)));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void A_dialog_without_a_screen_comes_in_and_is_gone_once_it_has_gone_out(bool motions, bool content)
    {
        var view = new Box(SKColors.Black);
        if (content)
            view.Add(new Node { Name = "Content" });
        if (motions)
            view.With(
                new Motion("in", static n => n.FadeTo(1, .2f, from: 0)),
                new Motion("out", static n => n.FadeTo(0, .2f))
            );
        var dialog = view.Add(new BaseDialog());
        easel.Show(view);
        easel.Game.Run(.4f);
        // Without a Content node there is no scale to look at, and the 1 put in its place lets the
        // check pass.
        Assert.Equal((1, 1), (view.Alpha, view.FindByPath("Content")?.Scale.X ?? 1));
        Assert.Equal(128, view.Color.Alpha);
        dialog.Close();
        // With neither motions nor content there is nothing to wait for, and Close destroys the
        // view at once. Otherwise it goes within 0.3 seconds, its backdrop below half of 128 after
        // the first 0.15.
        Assert.Equal(!motions && !content, view.Destroyed);
        easel.Game.Run(.15f);
        Assert.True(view.Destroyed || view.Color.Alpha < 64);
        easel.Game.Run(.15f);
        Assert.True(view.Destroyed);
    }
}
