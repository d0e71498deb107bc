/*
 * Compares the members of Sprites and TextString with the content they stand for, and a picture
 * drawn two ways at several window sizes. The first test starts no game; the others start one on a
 * temporary folder, which is disposed after the game because using declarations end in reverse
 * order. Grid serves the last test, drawing one sprite through a SpriteBatch beside an Image of
 * the same tile.
 */
using System.Text.Json;
using Game;

namespace Tests.Generators;

public sealed class GeneratedMemberTests
{
    [Fact]
    public void Every_picture_has_its_member_and_every_member_its_picture()
    {
        var members = typeof(Sprites)
            .GetFields()
            .Where(f => f.FieldType == typeof(Sprite))
            .Select(f => (Sprite)f.GetValue(null)!);
        Assert.Equal(Sprites.All.Names.Select(n => Sprites.All[n]).ToHashSet(), members.ToHashSet());
        Assert.Same(Sprites.Cover3, Sprites.Cover[3]);
    }

    [Fact]
    public void Every_term_has_a_property_that_reads_it_in_the_language_of_the_running_game()
    {
        using var folder = new TempFolder();
        using var game = new App(
            new() { DataFolder = folder.Path, Settings = Settings.Defaults.With("device.language=de") }
        );
        var german = JsonSerializer.Deserialize<Dictionary<string, string>>(
            File.ReadAllBytes(Path.Combine(game.Setup.ContentFolder, "texts", "de.json"))
        )!;
        // The comparison is by position, so the properties must come in the order of the terms in
        // de.json.
        Assert.Equal(german.Values, typeof(TextString).GetProperties().Select(p => (string)p.GetValue(null)!));
        // A space becomes an underscore, and a C# keyword gets one at its end.
        Assert.Equal((german["Privacy Policy"], german["continue"]), (TextString.Privacy_Policy, TextString.continue_));
    }

    [Fact]
    public void A_large_window_sees_the_finer_picture_at_the_same_place()
    {
        using var folder = new TempFolder();
        using var game = new HeadlessHost(new(new() { DataFolder = folder.Path }));
        var grid = new Grid { Size = new(96) };
        game.App.Root.Add(grid);
        game.App.Root.Add(new Image(Sprites.TileClassic[3]) { Size = new(96), Position = new(96, 0) });
        // The width grows and then shrinks within one game, so a size must not be drawn with
        // leftovers of the one before.
        foreach (var width in (int[])[540, 2160, 1080])
        {
            using var bitmap = new SKBitmap(width, width);
            using var canvas = new SKCanvas(bitmap);
            game.App.Resize(width, width);
            game.Run(0);
            game.App.Stage.Draw(canvas);
            var center = width / 2;
            var tile = game.App.Stage.Viewport.Scale * 96;
            // Nine points from -.4 to .4 of a tile's width stay clear of its edges; the bound .45
            // absorbs float rounding.
            for (var x = -.4f; x < .45f; x += .1f)
            {
                var one = bitmap.GetPixel((int)(center + x * tile), center);
                var other = bitmap.GetPixel((int)(center + (x + 1) * tile), center);
                // Two blank pixels would match as well, so the picture must be there first.
                Assert.Equal(255, one.Alpha);
                Assert.InRange(
                    Math.Abs(one.Red - other.Red) + Math.Abs(one.Green - other.Green) + Math.Abs(one.Blue - other.Blue),
                    0,
                    12
                );
            }
        }
    }

    sealed class Grid : Graphic
    {
        readonly SpriteBatch sprites = new(1);

        protected override void OnWake() => sprites.Set(0, Sprites.TileClassic3, default, 96);

        protected override void Draw(Painter on, SKRect r) => sprites.Draw(on);
    }
}
