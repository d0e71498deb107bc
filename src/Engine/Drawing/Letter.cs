namespace Engine.Drawing;

/// <summary>
/// A laid-out cluster of one or more characters, in the node's local coordinates. Index and Length count characters of
/// the text without its tags.
/// </summary>
public readonly record struct Letter(int Index, int Length, Vector2 Center, float Width, bool Leftwards)
{
    /// <summary>The caret position after this many of the cluster's characters.</summary>
    internal Vector2 Edge(int characters) =>
        Center + new Vector2((Leftwards ? -1 : 1) * Width * ((float)Math.Min(characters, Length) / Length - .5f), 0);
}
