/*
 * Counts how often a sprite sheet is loaded to tell whether IdleSheets freed it. Show loads it
 * once; a hidden image whose sheet may be freed needs a second load when it is shown again, while
 * a visible one or one with StaysLoaded does not.
 */
namespace Tests.Drawing;

public sealed class IdleSheetsTests
{
    [Theory]
    [InlineData(false, false, 2)]
    [InlineData(true, false, 1)]
    [InlineData(false, true, 1)]
    public void Only_a_sheet_out_of_sight_is_freed_and_it_comes_back(bool shown, bool staysLoaded, int expectedLoads)
    {
        using var canvas = new TestCanvas();
        var loads = 0;
        var sheet = new SpriteSheet(Load) { StaysLoaded = staysLoaded };
        var image = new Image(new Sprite(sheet, SKRect.Create(8, 8))) { Size = new(100) };
        var idleSheets = new IdleSheets(canvas.Game.App);
        canvas.Show(image);

        image.Active = shown;
        canvas.Game.Run(IdleSheets.IdleSeconds + 1);
        // Drawn after the wait, so that a visible image uses its sheet once more before Free is
        // called.
        canvas.Draw();
        idleSheets.Free();
        image.Active = true;
        canvas.Draw();

        Assert.Equal((SKColors.Red, expectedLoads), (canvas.ColorAt(0, 0), loads));

        SKImage Load()
        {
            loads++;
            using var bitmap = new SKBitmap(8, 8);
            bitmap.Erase(SKColors.Red);
            return SKImage.FromBitmap(bitmap);
        }
    }
}
