/*
 * Keeps the wanted look of each cell and repaints only the cells whose look has changed. Callers
 * write values into BoardData and marks, landings and bobs into per-cell arrays; none of these
 * calls paints. Once per frame OnLateUpdate gathers them into a CellState, moves the fades on,
 * compares the result with what was last painted and calls Paint where they differ. Paint turns
 * the state into sprites in the batch, one slot per cell and layer, and Draw then sends the whole
 * batch out.
 */
using Game.Modes.Boards.Effects;

namespace Game.Modes.Boards;

/// <summary>
/// Draws all cells of a board in one call: tiles, highlights, shadows, markers and wooden covers.
/// Values are addressed by (row, column), marks by (column, row).
/// </summary>
public sealed class BoardImage : Graphic, IBoardMarks
{
    public const int CellsPerSide = 10;
    const float LightInSeconds = .09f;
    const float LightOutSeconds = .06f;
    const float BobSeconds = .3f;

    /// <summary>
    /// The numeric value of a layer is its index in the batch, and the batch is sized by the number
    /// of names here, so a new layer needs no other count changed.
    /// </summary>
    enum CellLayer
    {
        Tile,
        Fill,
        Light,
        Marker,
        Cover,
    }

    /// <summary>All that decides how a cell looks. A cell is repainted only when this changes.</summary>
    record struct CellState(
        int Value,
        BoardMark Marks,
        Sprite? Light,
        float LightAlpha,
        float Swell,
        PieceLanding? Landing
    );

    /// <summary>
    /// Start is a time on the app clock, not a delay. The default value has height 0, so a cell
    /// that never bobbed does not swell.
    /// </summary>
    record struct Bob(double Start, float Height);

    readonly SpriteBatch batch = new(CellsPerSide * CellsPerSide, Enum.GetValues<CellLayer>().Length);
    readonly CellState[] cells = new CellState[CellsPerSide * CellsPerSide];
    /// <summary>
    /// The state each cell had when it was last painted. It must be written only together with a
    /// call of Paint, or a change would be missed.
    /// </summary>
    readonly CellState[] drawn = new CellState[CellsPerSide * CellsPerSide];
    readonly Bob[] bobs = new Bob[CellsPerSide * CellsPerSide];
    readonly BoardTheme theme;
    readonly float cellSize;

    public BoardImage(BoardTheme theme, float cellSize)
    {
        this.theme = theme;
        this.cellSize = cellSize;
        Size = new(CellsPerSide * cellSize);
        BlocksPointer = false;
    }

    internal int[,] BoardData { get; } = new int[CellsPerSide, CellsPerSide];

    /// <summary>The centre of a cell, measured in cells from the centre of the board.</summary>
    public static Vector2 CellCenter(float row, float column) =>
        new(column - (CellsPerSide - 1) / 2f, (CellsPerSide - 1) / 2f - row);

    /// <summary>0 is empty, 1 is a tile, and a higher value is a covered tile that needs that many clears.</summary>
    public void SetValue(int row, int column, int value) => BoardData[row, column] = value;

    public int GetValue(int row, int column) => BoardData[row, column];

    /// <summary>
    /// Marks are flags and add up, so showing one leaves the others on the cell. The column comes
    /// first here, but the index is still row * 10 + column: column 3, row 2 is cell 23.
    /// </summary>
    public void Show(BoardMark mark, int column, int row) => cells[row * CellsPerSide + column].Marks |= mark;

    public void Clear(BoardMark mark, int column, int row) => cells[row * CellsPerSide + column].Marks &= ~mark;

    public void Clear(BoardMark mark)
    {
        // The loop variable is a reference into the array; CellState is a struct, and changing a
        // copy would leave the cell as it was.
        foreach (ref var cell in cells.AsSpan())
            cell.Marks &= ~mark;
    }

    /// <summary>Removes one marker from a cell; a second marker on the same cell stays.</summary>
    public void RemoveItem(int column, int row)
    {
        // A number ANDed with its negative keeps only the lowest set bit. Flower and Star together
        // are 16 + 128 = 144, and 144 & -144 is 16, so the flower goes first and the star stays.
        // Without markers the result is 0 and nothing is cleared. Egg is not in Collected and is
        // left alone.
        var markers = (int)(cells[row * CellsPerSide + column].Marks & BoardMark.Collected);
        Clear((BoardMark)(markers & -markers), column, row);
    }

    internal void Land(PieceLanding landing, int row, int column) =>
        cells[row * CellsPerSide + column].Landing = landing;

    /// <summary>Makes the cell swell and shrink once, as if it floated on a wave.</summary>
    public void StartBob(int row, int column, float delay, float height) =>
        bobs[row * CellsPerSide + column] = new(App.Clock.Time + delay, height);

    float BobAt(in Bob bob)
    {
        // Half a sine wave: 0 before the start, the full height after .15 seconds, and 0 again
        // from .3 seconds on. A height of .14 widens the cell to 1.14 of its size at the peak.
        var t = (float)(App.Clock.Time - bob.Start) / BobSeconds;
        return t is > 0 and < 1 ? bob.Height * MathF.Sin(t * MathF.PI) : 0;
    }

    protected override void OnLateUpdate()
    {
        for (var i = 0; i < cells.Length; i++)
        {
            ref var cell = ref cells[i];
            cell.Value = BoardData[i / CellsPerSide, i % CellsPerSide];
            if (LightOf(cell.Marks) is { } light)
            {
                // The sprite is stored and not reset when the mark goes, so that the fade-out
                // below still has something to draw.
                cell.Light = light;
                // A full fade takes .09 seconds whatever the frame rate: at 60 frames a second
                // each adds about .19, and the sixth reaches the limit of 1.
                cell.LightAlpha = Math.Min(1, cell.LightAlpha + App.Clock.Delta / LightInSeconds);
            }
            else
                cell.LightAlpha = Math.Max(0, cell.LightAlpha - App.Clock.Delta / LightOutSeconds);
            cell.Swell = BobAt(bobs[i]);
            if (cell.Landing?.IsOver(App.Clock.Time) == true)
                cell.Landing = null;
            // A landing moves with the clock while its state stays equal, so it is painted in
            // every frame. When it ends, the drawn state still holds it and differs, which brings
            // one last paint with the tile at rest.
            if (drawn[i] == cell && cell.Landing == null)
                continue;
            drawn[i] = cell;
            Paint(i, cell);
        }
    }

    void Paint(int i, in CellState cell)
    {
        var row = i / CellsPerSide;
        var column = i % CellsPerSide;
        // A cleared cell has value 0 already; the Clearing mark adds 1, so its tile stays visible.
        // A value of 3 without the mark gives a tile under Cover[2].
        var clears = cell.Value + (cell.Marks.HasFlag(BoardMark.Clearing) ? 1 : 0);
        var width = cellSize * (1 + cell.Swell);
        var tile = clears > 0 ? theme.Tile(row, column) : null;
        if (cell.Landing != null && tile != null)
            PaintLanding(i, cell.Landing, tile);
        else
        {
            // Both layers are set on either path, since the batch keeps what a slot held before;
            // the fill left by a landing would otherwise stay.
            Put(CellLayer.Tile, tile);
            Put(CellLayer.Fill, null);
        }
        Put(CellLayer.Light, cell.LightAlpha > 0 ? cell.Light : null, cell.LightAlpha);
        Put(CellLayer.Marker, MarkerOf(cell.Marks));
        Put(CellLayer.Cover, clears > 1 && clears <= Sprites.Cover.Last + 1 ? Sprites.Cover[clears - 1] : null);

        void Put(CellLayer layer, Sprite? sprite, float alpha = 1)
        {
            if (sprite == null)
                batch.Hide(i, (int)layer);
            else
                batch.Set(i, sprite, CellCenter(row, column) * cellSize, width, alpha: alpha, layer: (int)layer);
        }
    }

    void PaintLanding(int i, PieceLanding landing, Sprite tile)
    {
        var center = CellCenter(i / CellsPerSide, i % CellsPerSide) * cellSize;
        var now = App.Clock.Time;
        var transform = landing.TransformAt(center, cellSize, now);
        var fill = landing.FillAt(center, cellSize, now);
        batch.SetTransformed(i, Sprites.TilePorcelain, transform, SKColors.White, (int)CellLayer.Tile);
        // The scale is applied before the landing's own transform, so the coloured tile grows from
        // .3 to full size about its own centre.
        var fillTransform = Matrix3x2.CreateScale(float.Lerp(.3f, 1, fill)) * transform;
        // Opacity rises four times as fast as the fill: a fill of .1 gives 102, and from .25 on
        // the tile is opaque.
        var fillTint = SKColors.White.WithAlpha((byte)(255 * Math.Min(1, 4 * fill)));
        batch.SetTransformed(i, tile, fillTransform, fillTint, (int)CellLayer.Fill);
    }

    // This runs for every cell in every frame, and HasFlag allocates until the runtime has optimised its caller.
    static Sprite? LightOf(BoardMark marks) =>
        (marks & BoardMark.Hint) != 0 ? Sprites.TileHint
        : (marks & BoardMark.OnlyFit) != 0 ? Sprites.TileOnly
        : (marks & BoardMark.Shadow) != 0 ? Sprites.TileShadow
        : null;

    /// <summary>
    /// Only one marker is drawn per cell, the first match in this order. The others keep their
    /// marks and appear once those before them are removed.
    /// </summary>
    static Sprite? MarkerOf(BoardMark marks) =>
        marks.HasFlag(BoardMark.Hammer) ? Sprites.MarkHammer
        : marks.HasFlag(BoardMark.Egg) ? Sprites.MarkEgg
        : marks.HasFlag(BoardMark.Key) ? Sprites.MarkKey
        : marks.HasFlag(BoardMark.Flower) ? Sprites.MarkFlower
        : marks.HasFlag(BoardMark.Star) ? Sprites.MarkStar
        : marks.HasFlag(BoardMark.RotateItem) ? Sprites.MarkRotate
        : null;

    protected override void Draw(Painter on, SKRect r) => DrawCells(on);

    internal void DrawCells(Painter on) => batch.Draw(on);
}
