namespace Engine.Scene;

/// <summary>
/// Gives a subtree its own draw order. Disabling the layer hides the subtree from view and from the pointer, while its
/// components keep running.
/// </summary>
public sealed class Layer : Component
{
    /// <summary>
    /// Higher orders are drawn in front; the root's is 0. With an order the subtree also escapes the masks above it.
    /// Null draws it in tree order.
    /// </summary>
    public int? Order { get; set; }
}
