namespace Game.Modes.Boards;

/// <summary>
/// Everything that lies on the cells of a board, drawn in one call: tiles, lights and shadows, markers, wooden covers. Values are set
/// by (row, column); marks name a cell column first.
/// </summary>
public sealed class BoardImage : Graphic
{
    public const int Side = 10;
    const float LightsUp = .09f, GoesOut = .06f;

    enum Lay { Tile, Light, Marker, Cover }

    /// <summary>What the picture of a cell follows from.</summary>
    record struct Face(int Value, BoardMark Marks, Sprite? Light, float Shine);

    readonly SpriteGrid grid = new(Side * Side, Enum.GetValues<Lay>().Length);
    readonly Face[] faces = new Face[Side * Side], drawn = new Face[Side * Side];
    readonly BoardTheme theme;
    readonly float cell;

    public BoardImage(BoardTheme theme, float cell) => (this.theme, this.cell, Size, Solid) = (theme, cell, new(Side * cell), false);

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

    protected override void OnLateUpdate()
    {
        for (var i = 0; i < faces.Length; i++)
        {
            ref var face = ref faces[i];
            if (LightOf(face.Marks) is { } light) (face.Light, face.Shine) = (light, Math.Min(1, face.Shine + App.Clock.Delta / LightsUp));
            else face.Shine = Math.Max(0, face.Shine - App.Clock.Delta / GoesOut);
            if (drawn[i] == face) continue;
            drawn[i] = face;
            Paint(i, face);
        }
    }

    void Paint(int i, in Face face)
    {
        var (row, column, clears) = (i / Side, i % Side, face.Value + (face.Marks.HasFlag(BoardMark.Waiting) ? 1 : 0));
        Put(Lay.Tile, clears > 0 ? theme.Tile(row, column) : null);
        Put(Lay.Light, face.Shine > 0 ? face.Light : null, face.Shine);
        Put(Lay.Marker, MarkerOf(face.Marks));
        Put(Lay.Cover, clears > 1 && clears <= Sprites.Cover.Last + 1 ? Sprites.Cover[clears - 1] : null);

        void Put(Lay lay, Sprite? sprite, float alpha = 1)
        {
            if (sprite == null) grid.Hide(i, (int)lay);
            else grid.Put(i, sprite, Middle(row, column) * cell, cell, alpha: alpha, layer: (int)lay);
        }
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

    protected override void Draw(Painter on, SKRect r) => grid.Draw(on);
}
