/*
 * Checks images and sprite batches by drawing a picture of four coloured squares and reading it
 * back. Raster turns the drawn box into rows of letters, so an expected string looks like the
 * picture from its upper left. Raster and ColorAt only read pixels, so a change to a node needs a
 * Draw before the next check.
 */
namespace Tests.Drawing;

public sealed class ImageTests : IDisposable
{
    static readonly SKColor red = new(0xffff0000);
    static readonly SKColor green = new(0xff00ff00);
    static readonly SKColor blue = new(0xff0000ff);
    static readonly SKColor white = new(0xffffffff);

    readonly TestCanvas canvas = new();

    public void Dispose() => canvas.Dispose();

    /// <summary>Four squares of 20: red and green above, blue and white below.</summary>
    static Sprite Squares(Vector4 border = default)
    {
        using var bitmap = new SKBitmap(40, 40);
        for (var y = 0; y < 40; y++)
        for (var x = 0; x < 40; x++)
            bitmap.SetPixel(
                x,
                y,
                (x < 20, y < 20) switch
                {
                    (true, true) => red,
                    (false, true) => green,
                    (true, false) => blue,
                    _ => white,
                }
            );
        return Sprite.Of(SKImage.FromBitmap(bitmap)) with { Border = border };
    }

    /// <summary>Samples a centred box on a grid from its upper left, one colour letter per sample.</summary>
    string Raster(Vector2 size, int columns, int rows)
    {
        // Samples the middle of each cell. The canvas has its origin in the centre and y upwards:
        // for 4 by 4 samples of an 80 box the first is at (-30, 30).
        var lines = new string[rows];
        for (var row = 0; row < rows; row++)
        for (var column = 0; column < columns; column++)
        {
            var color = canvas.ColorAt(((column + .5f) / columns - .5f) * size.X, (.5f - (row + .5f) / rows) * size.Y);
            // Colours must match exactly; a blend becomes '?' and fails the comparison.
            lines[row] +=
                color == red ? 'r'
                : color == green ? 'g'
                : color == blue ? 'b'
                : color == white ? 'w'
                : color.Alpha == 0 ? '.'
                : '?';
        }
        return string.Join(' ', lines);
    }

    /// <summary>
    /// Stretched over 80, each square covers 40, hence two letters. Mirrored horizontally, the
    /// picture fills the left half and its reflection the right; the inverse kinds turn the second
    /// half by 180 degrees instead. Tiles keep their 40, two each way, and with Mirror.Vertical the
    /// lower tile stands upright and the upper one is flipped.
    /// </summary>
    [Theory]
    [InlineData(ImageKind.Simple, Mirror.None, "rrgg rrgg bbww bbww")]
    [InlineData(ImageKind.Simple, Mirror.Horizontal, "rggr rggr bwwb bwwb")]
    [InlineData(ImageKind.Simple, Mirror.Vertical, "rrgg bbww bbww rrgg")]
    [InlineData(ImageKind.Simple, Mirror.Quarter, "rggr bwwb bwwb rggr")]
    [InlineData(ImageKind.Simple, Mirror.HorizontalInverse, "rgwb rgwb bwgr bwgr")]
    [InlineData(ImageKind.Simple, Mirror.VerticalInverse, "rrgg bbww wwbb ggrr")]
    [InlineData(ImageKind.Tiled, Mirror.None, "rgrg bwbw rgrg bwbw")]
    [InlineData(ImageKind.Tiled, Mirror.Horizontal, "rggr bwwb rggr bwwb")]
    [InlineData(ImageKind.Tiled, Mirror.Vertical, "bwbw rgrg rgrg bwbw")]
    [InlineData(ImageKind.Tiled, Mirror.VerticalInverse, "rgrg bwbw rgrg bwbw")]
    public void A_picture_is_stretched_tiled_and_mirrored(ImageKind kind, Mirror mirror, string seen)
    {
        canvas.Show(
            new Image(Squares())
            {
                Size = new(80),
                Kind = kind,
                Mirror = mirror,
            }
        );
        Assert.Equal(seen, Raster(new(80), 4, 4));
    }

    /// <summary>
    /// The border of 20 on the left and at the top keeps its size: in cells of 20, red fills one,
    /// green stretches along the top and blue down the side. A mirror reflects one sliced half onto
    /// the other.
    /// </summary>
    [Theory]
    [InlineData(Mirror.None, "rggggggg bwwwwwww bwwwwwww bwwwwwww")]
    [InlineData(Mirror.Horizontal, "rggggggr bwwwwwwb bwwwwwwb bwwwwwwb")]
    [InlineData(Mirror.Vertical, "rggggggg bwwwwwww bwwwwwww rggggggg")]
    public void A_sliced_picture_keeps_its_border(Mirror mirror, string seen)
    {
        canvas.Show(
            new Image(Squares(border: new(20, 0, 0, 20)))
            {
                Size = new(160, 80),
                Kind = ImageKind.Sliced,
                Mirror = mirror,
            }
        );
        Assert.Equal(seen, Raster(new(160, 80), 8, 4));
    }

    /// <summary>
    /// The amount is a share of the whole: .25 from the right leaves one column of four. The
    /// circular kinds start at the top, so a quarter clockwise is the upper right and half
    /// anticlockwise the left side.
    /// </summary>
    [Theory]
    [InlineData(FillFrom.Left, .5f, "rr.. rr.. bb.. bb..")]
    [InlineData(FillFrom.Right, .25f, "...g ...g ...w ...w")]
    [InlineData(FillFrom.Bottom, .75f, ".... rrgg bbww bbww")]
    [InlineData(FillFrom.Top, 0, ".... .... .... ....")]
    [InlineData(FillFrom.Clockwise, .25f, "..gg ..gg .... ....")]
    [InlineData(FillFrom.AntiClockwise, .5f, "rr.. rr.. bb.. bb..")]
    public void A_picture_can_be_filled_in_part(FillFrom from, float amount, string seen)
    {
        canvas.Show(
            new Image(Squares())
            {
                Size = new(80),
                FillFrom = from,
                FillAmount = amount,
            }
        );
        Assert.Equal(seen, Raster(new(80), 4, 4));
    }

    [Fact]
    public void Colour_alpha_and_grey_come_together()
    {
        var image = canvas.Show(new Node { new Image(Squares()) { Size = new(80) } }).Children[0] as Image;
        SKColor Red()
        {
            canvas.Draw();
            return canvas.ColorAt(-20, 20);
        }
        image!.Grey = 1;
        var grey = Red();
        Assert.True(grey.Red == grey.Green && grey.Green == grey.Blue && grey.Red is > 30 and < 90);
        image.Grey = .5f;
        // Half grey lies midway between 255 and the full grey.
        Assert.InRange(Red().Red, 127 + grey.Red / 2, 129 + grey.Red / 2);
        image.Grey = 0;
        // Grey is back at 0, so the grey now comes from the parent alone and must be the same.
        image.Parent!.Add(new Greyscale());
        Assert.Equal(grey, Red());
        image.Parent.Get<Greyscale>()!.Destroy();
        image.Alpha = .5f;
        image.Parent.Alpha = .5f;
        // The alphas multiply: .5 * .5 * 255 is about 64.
        Assert.Equal(new SKColor(255, 0, 0, 64), Red());
        image.Alpha = 1;
        image.Parent.Alpha = 1;
        // Color multiplies, so red 255 becomes 128, whereas Tint below replaces the colours of the
        // whole picture.
        image.Color = new(0xff808080);
        Assert.Equal(new SKColor(128, 0, 0), Red());
        image.Tint = blue;
        canvas.Draw();
        Assert.Equal("bbbb bbbb bbbb bbbb", Raster(new(80), 4, 4));
    }

    sealed class Grid : Graphic
    {
        public readonly SpriteBatch Cells = new(2, layers: 2);

        protected override void Draw(Painter on, SKRect r) => Cells.Draw(on);
    }

    [Fact]
    public void A_sprite_batch_draws_higher_layers_on_top_and_each_slot_its_own_way()
    {
        var grid = new Grid { Size = new(80) };
        var squares = Squares();
        grid.Cells.Set(0, squares, new(-20, 20), 40);
        grid.Cells.Set(1, squares, new(20, 20), 40, degrees: 90, layer: 1);
        // Slot 1 holds another sprite in layer 0: the unit square, scaled to 80 by 40 and moved
        // down 20, fills the lower half.
        grid.Cells.SetTransformed(
            1,
            squares,
            Matrix3x2.CreateScale(80, 40) * Matrix3x2.CreateTranslation(0, -20),
            red,
            layer: 0
        );
        canvas.Show(grid);
        Assert.StartsWith("rggw bwrb", Raster(new(80), 4, 4)); // rotated anticlockwise, the second shows its right side above
        Assert.Equal(red, canvas.ColorAt(-30, -10));
        Assert.Equal(new SKColor(0xff000000), canvas.ColorAt(30, -10)); // green under a red light

        // Replaces what slot 1 had in layer 1, so the upper right must be empty after the draw.
        grid.Cells.Set(1, squares, new(-20, 20), 40, alpha: .5f, layer: 1);
        grid.Cells.Hide(0);
        canvas.Draw();
        Assert.Equal((128, 0), (canvas.ColorAt(-30, 30).Alpha, canvas.ColorAt(30, 30).Alpha));
        // The same image through a new Sprite; the slot moves, so its old place must be cleared.
        grid.Cells.Set(1, Sprite.Of(squares.Sheet.ImageAt(1)), new(20, 20), 40, layer: 1);
        canvas.Draw();
        Assert.Equal((0, 255), (canvas.ColorAt(-30, 30).Alpha, canvas.ColorAt(30, 30).Alpha));
    }
}
