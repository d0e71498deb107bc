namespace Engine.Scene;

/// <summary>A rectangle with y up, like all of the game's coordinates: <c>Min</c> is the bottom left corner.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Size)
{
    public static readonly Rect Unbounded = new(new(-1e6f), new(2e6f));

    public Vector2 Max => Min + Size;
    public Vector2 Center => Min + Size / 2;

    /// <summary>The overlap with the rectangle between two opposite corners, given in either order.</summary>
    public Rect Intersect(Vector2 corner, Vector2 opposite)
    {
        var from = Vector2.Max(Min, Vector2.Min(corner, opposite));
        return new(from, Vector2.Max(Vector2.Zero, Vector2.Min(Max, Vector2.Max(corner, opposite)) - from));
    }

    public bool Contains(Vector2 p) => p.X >= Min.X && p.Y >= Min.Y && p.X <= Max.X && p.Y <= Max.Y;
}
