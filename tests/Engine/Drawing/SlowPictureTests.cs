/*
 * Checks what is on the screen while a sheet is still being decoded. Slow makes a loader that
 * blocks on the event decoded; a test first looks at the stage in that state, then
 * DecodeAndDrawUntil sets the event and draws until the expected colour appears. The event stays
 * set, so decoding can be held back only before that call.
 */
using Engine.Drawing.Repainting;

namespace Tests.Drawing;

/// <summary>Draws as the window does, with pictures that take as long to decode as the test wants.</summary>
public sealed class SlowPictureTests : IDisposable
{
    readonly TestCanvas canvas = new();
    readonly ManualResetEventSlim decoded = new();

    public SlowPictureTests() => canvas.Game.App.Stage.WaitsForPictures = false;

    public void Dispose()
    {
        // Lets a loader that still waits go on before the canvas is disposed.
        decoded.Set();
        canvas.Dispose();
    }

    [Fact]
    public void A_sprite_is_left_out_until_its_sheet_is_decoded()
    {
        canvas.Show(new Image(SpriteOf(new SpriteSheet(Slow(SKColors.Red)))) { Size = new(100) });

        Assert.Equal(0, canvas.ColorAt(0, 0).Alpha);
        DecodeAndDrawUntil(SKColors.Red);
    }

    [Fact]
    public void In_an_enlarged_window_the_coarse_sheet_stands_in_for_the_fine_one()
    {
        var sheet = new SpriteSheet(() => Plain(SKColors.Red), Slow(SKColors.Blue));
        // Loads the coarse sheet now; the larger window below then asks for the fine one, which is
        // blocked.
        sheet.ImageAt(1);
        canvas.Game.App.Resize(1400, 2500);
        canvas.Show(new Image(SpriteOf(sheet) with { Source = SKRect.Create(4, 4) }) { Size = new(100) });

        Assert.Equal(SKColors.Red, canvas.ColorAt(0, 0));
        DecodeAndDrawUntil(SKColors.Blue);
    }

    [Fact]
    public void No_frame_shows_until_its_new_backdrop_is_ready_but_the_same_one_can_be_resized()
    {
        var repainter = new Repainter(canvas.Game.App.Stage);
        // The backdrop's first load is immediate and its second, caused by the resize, is blocked.
        var loads = new Queue<Func<SKImage>>([() => Plain(SKColors.Red), Slow(SKColors.Red)]);
        canvas.Show(new Backdrop(SpriteOf(new SpriteSheet(() => loads.Dequeue()()))));
        canvas.Game.App.Resize(1000, 1800);
        Assert.False(repainter.FindDamage().IsEmpty);

        canvas.Show(new Backdrop(SpriteOf(new SpriteSheet(Slow(SKColors.Blue)))));
        // Another backdrop has nothing to stand in for it, so no damage is reported until it is
        // decoded.
        Assert.True(repainter.FindDamage().IsEmpty);
        DecodeAndDrawUntil(SKColors.Blue);
        Assert.False(repainter.FindDamage().IsEmpty);
    }

    void DecodeAndDrawUntil(SKColor color)
    {
        decoded.Set();
        var repainter = new Repainter(canvas.Game.App.Stage);
        bool Shows()
        {
            repainter.FindDamage();
            canvas.Draw();
            return canvas.ColorAt(0, 0) == color;
        }
        // Decoding ends at an unknown moment, so the drawing is repeated until the colour shows or
        // two minutes have passed.
        Assert.True(SpinWait.SpinUntil(Shows, TimeSpan.FromMinutes(2)));
    }

    Func<SKImage> Slow(SKColor color) =>
        () =>
        {
            decoded.Wait(TimeSpan.FromMinutes(2));
            return Plain(color);
        };

    static Sprite SpriteOf(SpriteSheet sheet) => new(sheet, SKRect.Create(8, 8));

    static SKImage Plain(SKColor color)
    {
        using var bitmap = new SKBitmap(8, 8);
        bitmap.Erase(color);
        return SKImage.FromBitmap(bitmap);
    }
}
