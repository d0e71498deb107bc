namespace Game.Modes.Boards;

/// <summary>
/// Everything that lies on the cells of a board, drawn in one call: tiles, lights and shadows, markers, wooden covers. Values are set
/// by (row, column); marks name a cell column first.
/// </summary>
public sealed class BoardImage : Graphic
{
    public const int CellsPerSide = 10;
    const float LightInSeconds = .09f;
    const float LightOutSeconds = .06f;
    const float BobSeconds = .3f;

    enum CellLayer
    {
        Tile,
        Colour,
        Light,
        Marker,
        Cover,
    }

    /// <summary>What the picture of a cell follows from.</summary>
    record struct CellState(int Value, BoardMark Marks, Sprite? Light, float Shine, float Swell, PieceLanding? Landing);

    record struct Bob(double Start, float Height);

    readonly SpriteBatch grid = new(CellsPerSide * CellsPerSide, Enum.GetValues<CellLayer>().Length);
    readonly CellState[] cells = new CellState[CellsPerSide * CellsPerSide];
    readonly CellState[] drawn = new CellState[CellsPerSide * CellsPerSide];
    readonly Bob[] bobs = new Bob[CellsPerSide * CellsPerSide];
    readonly BoardTheme theme;
    readonly float cellSize;

    public BoardImage(BoardTheme theme, float cell)
    {
        this.theme = theme;
        this.cellSize = cell;
        Size = new(CellsPerSide * cell);
        BlocksPointer = false;
    }

    /// <summary>The middle of a cell, counted in cells from that of the board.</summary>
    public static Vector2 CellCenter(float row, float column) =>
        new(column - (CellsPerSide - 1) / 2f, (CellsPerSide - 1) / 2f - row);

    /// <summary>0 is empty, 1 a tile, and above that a tile under wood that needs so many clears.</summary>
    public void SetValue(int row, int column, int value) => cells[row * CellsPerSide + column].Value = value;

    public int GetValue(int row, int column) => cells[row * CellsPerSide + column].Value;

    public void Show(BoardMark mark, int column, int row) => cells[row * CellsPerSide + column].Marks |= mark;

    public void Clear(BoardMark mark, int column, int row) => cells[row * CellsPerSide + column].Marks &= ~mark;

    public void Clear(BoardMark mark)
    {
        foreach (ref var face in cells.AsSpan())
            face.Marks &= ~mark;
    }

    /// <summary>Takes one marker away. Of two on the same cell the other stays.</summary>
    public void RemoveItem(int column, int row)
    {
        var markers = (int)(cells[row * CellsPerSide + column].Marks & BoardMark.Markers);
        Clear((BoardMark)(markers & -markers), column, row);
    }

    internal void Land(PieceLanding landing, int row, int column) =>
        cells[row * CellsPerSide + column].Landing = landing;

    /// <summary>What lies there rises and sinks once with the water.</summary>
    public void StartBob(int row, int column, float delay, float height) =>
        bobs[row * CellsPerSide + column] = new(App.Clock.Time + delay, height);

    float BobAt(in Bob bob)
    {
        var t = (float)(App.Clock.Time - bob.Start) / BobSeconds;
        return t is > 0 and < 1 ? bob.Height * MathF.Sin(t * MathF.PI) : 0;
    }

    protected override void OnLateUpdate()
    {
        for (var i = 0; i < cells.Length; i++)
        {
            ref var face = ref cells[i];
            if (LightOf(face.Marks) is { } light)
            {
                face.Light = light;
                face.Shine = Math.Min(1, face.Shine + App.Clock.Delta / LightInSeconds);
            }
            else
                face.Shine = Math.Max(0, face.Shine - App.Clock.Delta / LightOutSeconds);
            face.Swell = BobAt(bobs[i]);
            if (face.Landing?.IsOver(App.Clock.Time) == true)
                face.Landing = null;
            if (drawn[i] == face && face.Landing == null)
                continue;
            drawn[i] = face;
            Paint(i, face);
        }
    }

    void Paint(int i, in CellState face)
    {
        var row = i / CellsPerSide;
        var column = i % CellsPerSide;
        var clears = face.Value + (face.Marks.HasFlag(BoardMark.Clearing) ? 1 : 0);
        var width = cellSize * (1 + face.Swell);
        var tile = clears > 0 ? theme.Tile(row, column) : null;
        if (face.Landing != null && tile != null)
            PaintLanding(i, face.Landing, tile);
        else
        {
            Put(CellLayer.Tile, tile);
            Put(CellLayer.Colour, null);
        }
        Put(CellLayer.Light, face.Shine > 0 ? face.Light : null, face.Shine);
        Put(CellLayer.Marker, MarkerOf(face.Marks));
        Put(CellLayer.Cover, clears > 1 && clears <= Sprites.Cover.Last + 1 ? Sprites.Cover[clears - 1] : null);

        void Put(CellLayer lay, Sprite? sprite, float alpha = 1)
        {
            if (sprite == null)
                grid.Hide(i, (int)lay);
            else
                grid.Set(i, sprite, CellCenter(row, column) * cellSize, width, alpha: alpha, layer: (int)lay);
        }
    }

    void PaintLanding(int i, PieceLanding landing, Sprite tile)
    {
        var middle = CellCenter(i / CellsPerSide, i % CellsPerSide) * cellSize;
        var now = App.Clock.Time;
        var place = landing.TransformAt(middle, cellSize, now);
        var colour = landing.FillAt(middle, cellSize, now);
        grid.SetTransformed(i, Sprites.TilePorcelain, place, SKColors.White, (int)CellLayer.Tile);
        grid.SetTransformed(
            i,
            tile,
            Matrix3x2.CreateScale(float.Lerp(.3f, 1, colour)) * place,
            SKColors.White.WithAlpha((byte)(255 * Math.Min(1, 4 * colour))),
            (int)CellLayer.Colour
        );
    }

    static Sprite? LightOf(BoardMark marks) =>
        marks.HasFlag(BoardMark.Hint) ? Sprites.TileHint
        : marks.HasFlag(BoardMark.OnlyFit) ? Sprites.TileOnly
        : marks.HasFlag(BoardMark.Shadow) ? Sprites.TileShadow
        : null;

    static Sprite? MarkerOf(BoardMark marks) =>
        marks.HasFlag(BoardMark.Key) ? Sprites.MarkKey
        : marks.HasFlag(BoardMark.Flower) ? Sprites.MarkFlower
        : marks.HasFlag(BoardMark.Star) ? Sprites.MarkStar
        : marks.HasFlag(BoardMark.RotateItem) ? Sprites.MarkRotate
        : null;

    protected override void Draw(Painter on, SKRect r) => DrawCells(on);

    internal void DrawCells(Painter on) => grid.Draw(on);
}
