namespace Game.Board.Tray;

/// <summary>The cells of a piece view. Offsets are column first: x to the right of the anchor, y below it.</summary>
[Unbuilt]
public sealed class BlockShape(int blockType, Vector2[] offsets)
{
    public int blockType { get; } = blockType;
    public Vector2[] offsetList { get; } = offsets;

    /// <summary>Some cell of the piece lies, as drawn, inside that node.</summary>
    public bool ElementInRect(Node? rect) => false;
}
