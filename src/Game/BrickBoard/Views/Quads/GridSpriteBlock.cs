namespace Game.BrickBoard.Views.Quads;

/// <summary>One sprite of a <see cref="QuadGraphic"/>. It is placed by its centre, in the graphic's own space.</summary>
public sealed class GridSpriteBlock(IGridSprite container, Vector2 position, float width, float height)
{
    /// <summary>A smaller change of a vector or a colour is ignored.</summary>
    const float MinChangeSquared = 1e-10f;

    public Sprite? Sprite { get; private set; }
    public SpriteSheet? TargetTexture => Sprite?.Sheet;

    public bool Visible
    {
        get;
        set => Change(ref field, value, differs: field != value);
    } = true;

    public float Width
    {
        get;
        set => Change(ref field, value);
    } = width;

    public float Height
    {
        get;
        set => Change(ref field, value);
    } = height;

    /// <summary>In degrees, anticlockwise.</summary>
    public float Rotate
    {
        get;
        set => Change(ref field, value);
    }

    public Vector2 Position
    {
        get;
        set => Change(ref field, value, Vector2.DistanceSquared(field, value) >= MinChangeSquared);
    } = position;

    /// <summary>Applied after the rotation, along the graphic's axes.</summary>
    public Vector2 Scale
    {
        get;
        set => Change(ref field, value, Vector2.DistanceSquared(field, value) >= MinChangeSquared);
    } = Vector2.One;

    public SKColorF Color
    {
        get;
        set => Change(ref field, value, Vector4.DistanceSquared(Channels(field), Channels(value)) >= MinChangeSquared);
    } = new(1, 1, 1, 1);

    /// <summary>The colour as it is drawn.</summary>
    public SKColor VertexColor => new(ToByte(Color.Red), ToByte(Color.Green), ToByte(Color.Blue), ToByte(Color.Alpha));

    /// <summary>The corners that, unrotated, are the lower left, upper left, upper right and lower right.</summary>
    public Vector2[] Vertices => [Corner(-.5f, -.5f), Corner(-.5f, .5f), Corner(.5f, .5f), Corner(.5f, -.5f)];

    /// <summary>Maps a 1 x 1 box around the origin to the quad.</summary>
    internal Matrix3x2 Transform =>
        Matrix3x2.CreateScale(Width, Height)
        * Matrix3x2.CreateRotation(float.DegreesToRadians(Rotate))
        * Matrix3x2.CreateScale(Scale)
        * Matrix3x2.CreateTranslation(Position);

    /// <summary>With null the quad shows nothing.</summary>
    public void SetSprite(Sprite? sprite)
    {
        Sprite = sprite;
        SetDirty();
    }

    public void UpdateRect(Vector2 position, float width, float height)
    {
        Position = position;
        Width = width;
        Height = height;
    }

    public void SetDirty() => container.SetVerticesDirty();

    void Change<T>(ref T stored, T value, bool differs = true)
    {
        if (!differs)
            return;
        stored = value;
        SetDirty();
    }

    Vector2 Corner(float x, float y) => Vector2.Transform(new(x, y), Transform);

    static Vector4 Channels(SKColorF color) => new(color.Red, color.Green, color.Blue, color.Alpha);

    static byte ToByte(float channel) => (byte)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}
