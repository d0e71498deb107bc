/*
 * Draws a grid of board cells as one sprite batch. Show places the map and rewrites the blocks
 * array, then Put copies each entry to the batch slot of the same index. Changing Color runs Put
 * again for the whole grid, which is how Blink animates the map.
 */
namespace Game.Shell.Widgets;

/// <summary>A small map of board cells.</summary>
public sealed class GridMinimap : Graphic, IColored
{
    readonly int rows;
    readonly int columns;
    readonly float cell;
    /// <summary>
    /// Row by row, so a cell's index is row * columns + column; null means that nothing is drawn
    /// there.
    /// </summary>
    readonly Sprite?[] blocks;
    readonly SpriteBatch grid;
    Tween? blink;

    public GridMinimap(int rows = 10, int columns = 10, float cell = 32)
    {
        this.rows = rows;
        this.columns = columns;
        this.cell = cell;
        Size = new(columns * cell, rows * cell);
        BlocksPointer = false;
        blocks = new Sprite?[rows * columns];
        grid = new(rows * columns);
    }

    /// <summary>
    /// The initial White goes straight to the backing field without running the setter, which would
    /// need blocks and grid before the constructor has made them.
    /// </summary>
    public SKColor Color
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < blocks.Length; i++)
                Put(i);
        }
    } = SKColors.White;

    public SKColor GetMapColor() => Color;

    public void SetMapColor(SKColor color) => Color = color;

    /// <summary>Shows the given (row, column) cells as taken.</summary>
    public void Show(Vector2 pivot, Vector2 worldPosition, IEnumerable<IntVector2> cells) =>
        Show(pivot, worldPosition, cells.Select(static cell => KeyValuePair.Create(cell, 1)));

    /// <summary>A cell is free (0), taken (1) or about to change (2).</summary>
    public void Show(Vector2 pivot, Vector2 worldPosition, IEnumerable<KeyValuePair<IntVector2, int>> cells)
    {
        Pivot = pivot;
        WorldPosition = worldPosition;
        Array.Clear(blocks);
        // Cells outside the map are dropped. Without the column check, column 10 of row 2 on a 10
        // by 10 map would become index 30, the first cell of row 3. If a cell comes twice, the
        // later state wins.
        foreach (var ((row, column), state) in cells)
            if (row >= 0 && row < rows && column >= 0 && column < columns)
                blocks[row * columns + column] = GetSpriteForGrid(state);
        for (var i = 0; i < blocks.Length; i++)
            Put(i);
    }

    public Sprite? GetSpriteForGrid(int code) =>
        code switch
        {
            0 => Sprites.WellClassic,
            1 => Sprites.TilePorcelain,
            2 => Sprites.TileHint,
            _ => null,
        };

    void Put(int i)
    {
        if (blocks[i] is not { } sprite)
            grid.Hide(i);
        else
        {
            // Row 0 gets the largest y. With 10 rows, 10 columns and cell 32, index 23 is row 2,
            // column 3, so its middle lies (3.5, 7.5) * 32 = (112, 240) from Rect.Min.
            var middle = Rect.Min + new Vector2(i % columns + .5f, rows - i / columns - .5f) * cell;
            grid.SetTransformed(i, sprite, Matrix3x2.CreateScale(cell) * Matrix3x2.CreateTranslation(middle), Color);
        }
    }

    public void Blink(float delay, float duration, float endValue, Ease ease)
    {
        Color = SKColors.White;
        // endValue is an alpha from 0 to 1; .5 becomes 127 of 255.
        blink = this.ColorTo(SKColors.White.WithAlpha((byte)(endValue * 255)), duration, ease)
            .After(delay)
            .Loop(-1, yoyo: true);
    }

    public void DisableBlink()
    {
        // Kill the tween before resetting the colour, or its next step would overwrite the white.
        blink?.Kill();
        blink = null;
        Color = SKColors.White;
    }

    protected override void Draw(Painter on, SKRect r) => grid.Draw(on);
}
