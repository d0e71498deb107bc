namespace Engine.Scene;

/// <summary>
/// Where a node is attached to its parent, from (0, 0) bottom left to (1, 1) top right. On an axis where <c>Min</c> and
/// <c>Max</c> differ, the node stretches with the parent.
/// </summary>
public readonly record struct Anchor(Vector2 Min, Vector2 Max)
{
    public static readonly Anchor Center = At(.5f, .5f);
    public static readonly Anchor Top = At(.5f, 1);
    public static readonly Anchor Bottom = At(.5f, 0);
    public static readonly Anchor Left = At(0, .5f);
    public static readonly Anchor Right = At(1, .5f);
    public static readonly Anchor TopLeft = At(0, 1);
    public static readonly Anchor TopRight = At(1, 1);
    public static readonly Anchor BottomLeft = At(0, 0);
    public static readonly Anchor BottomRight = At(1, 0);
    public static readonly Anchor FillWidth = new(new(0, .5f), new(1, .5f));
    public static readonly Anchor Fill = new(Vector2.Zero, Vector2.One);

    static Anchor At(float x, float y) => new(new(x, y), new(x, y));
}
