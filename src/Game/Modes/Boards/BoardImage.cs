namespace Game.Modes.Boards;

/// <summary>
/// Everything that lies on the cells of a board, drawn in one call: tiles, lights and shadows, markers, wooden covers. Values are set
/// by (row, column); marks name a cell column first.
/// </summary>
public sealed class BoardImage : Graphic
{
    public const int Side = 10;
    const float LightsUp = .09f;
const float GoesOut = .06f;
const float BobTime = .3f;

    enum Lay { Tile, Colour, Light, Marker, Cover }

    /// <summary>What the picture of a cell follows from.</summary>
    record struct Face(int Value, BoardMark Marks, Sprite? Light, float Shine, float Swell, Landing? Landing);

    record struct Bob(double Start, float Height);

    readonly SpriteGrid grid = new(Side * Side, Enum.GetValues<Lay>().Length);
    readonly Face[] faces = new Face[Side * Side];
readonly Face[] drawn = new Face[Side * Side];
    readonly Bob[] bobs = new Bob[Side * Side];
    readonly BoardTheme theme;
    readonly float cell;

    public BoardImage(BoardTheme theme, float cell) {
this.theme = theme;
this.cell = cell;
Size = new(Side * cell);
Solid = false;
}

    /// <summary>The middle of a cell, counted in cells from that of the board.</summary>
    public static Vector2 Middle(float row, float column) => new(column - (Side - 1) / 2f, (Side - 1) / 2f - row);

    /// <summary>0 is empty, 1 a tile, and above that a tile under wood that needs so many clears.</summary>
    public void SetValue(int row, int column, int value) => faces[row * Side + column].Value = value;
    public int GetValue(int row, int column) => faces[row * Side + column].Value;

    public void Show(BoardMark mark, int column, int row) => faces[row * Side + column].Marks |= mark;
    public void Clear(BoardMark mark, int column, int row) => faces[row * Side + column].Marks &= ~mark;

    public void Clear(BoardMark mark)
    {
        foreach (ref var face in faces.AsSpan()) face.Marks &= ~mark;
    }

    /// <summary>Takes one marker away. Of two on the same cell the other stays.</summary>
    public void RemoveItem(int column, int row)
    {
        var markers = (int)(faces[row * Side + column].Marks & BoardMark.Markers);
        Clear((BoardMark)(markers & -markers), column, row);
    }

    internal void Land(Landing landing, int row, int column) => faces[row * Side + column].Landing = landing;

    /// <summary>What lies there rises and sinks once with the water.</summary>
    public void Rock(int row, int column, float delay, float height) => bobs[row * Side + column] = new(App.Clock.Time + delay, height);

    float SwellOf(in Bob bob)
    {
        var t = (float)(App.Clock.Time - bob.Start) / BobTime;
        return t is > 0 and < 1 ? bob.Height * MathF.Sin(t * MathF.PI) : 0;
    }

    protected override void OnLateUpdate()
    {
        for (var i = 0; i < faces.Length; i++)
        {
            ref var face = ref faces[i];
            if (LightOf(face.Marks) is { } light) {
face.Light = light;
face.Shine = Math.Min(1, face.Shine + App.Clock.Delta / LightsUp);
}
            else face.Shine = Math.Max(0, face.Shine - App.Clock.Delta / GoesOut);
            face.Swell = SwellOf(bobs[i]);
            if (face.Landing?.Over(App.Clock.Time) == true) face.Landing = null;
            if (drawn[i] == face && face.Landing == null) continue;
            drawn[i] = face;
            Paint(i, face);
        }
    }

    void Paint(int i, in Face face)
    {
        var row = i / Side;
var column = i % Side;
var clears = face.Value + (face.Marks.HasFlag(BoardMark.Waiting) ? 1 : 0);
        var width = cell * (1 + face.Swell);
        var tile = clears > 0 ? theme.Tile(row, column) : null;
        if (face.Landing != null && tile != null) PaintLanding(i, face.Landing, tile);
        else
        {
            Put(Lay.Tile, tile);
            Put(Lay.Colour, null);
        }
        Put(Lay.Light, face.Shine > 0 ? face.Light : null, face.Shine);
        Put(Lay.Marker, MarkerOf(face.Marks));
        Put(Lay.Cover, clears > 1 && clears <= Sprites.Cover.Last + 1 ? Sprites.Cover[clears - 1] : null);

        void Put(Lay lay, Sprite? sprite, float alpha = 1)
        {
            if (sprite == null) grid.Hide(i, (int)lay);
            else grid.Put(i, sprite, Middle(row, column) * cell, width, alpha: alpha, layer: (int)lay);
        }
    }

    void PaintLanding(int i, Landing landing, Sprite tile)
    {
        var middle = Middle(i / Side, i % Side) * cell;
var now = App.Clock.Time;
        var place = landing.Place(middle, cell, now);
var colour = landing.Colour(middle, cell, now);
        grid.Place(i, Sprites.TilePorcelain, place, SKColors.White, (int)Lay.Tile);
        grid.Place(i, tile, Matrix3x2.CreateScale(float.Lerp(.3f, 1, colour)) * place, SKColors.White.WithAlpha((byte)(255 * Math.Min(1, 4 * colour))), (int)Lay.Colour);
    }

    static Sprite? LightOf(BoardMark marks) =>
        marks.HasFlag(BoardMark.Hint) ? Sprites.TileHint :
        marks.HasFlag(BoardMark.Only) ? Sprites.TileOnly :
        marks.HasFlag(BoardMark.Shadow) ? Sprites.TileShadow : null;

    static Sprite? MarkerOf(BoardMark marks) =>
        marks.HasFlag(BoardMark.Key) ? Sprites.MarkKey :
        marks.HasFlag(BoardMark.Flower) ? Sprites.MarkFlower :
        marks.HasFlag(BoardMark.Star) ? Sprites.MarkStar :
        marks.HasFlag(BoardMark.RotateItem) ? Sprites.MarkRotate : null;

    protected override void Draw(Painter on, SKRect r) => DrawCells(on);
    internal void DrawCells(Painter on) => grid.Draw(on);
}
