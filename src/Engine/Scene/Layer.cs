namespace Engine.Scene;

/// <summary>
/// A canvas of its own: lifts its node out of the order of the tree, or hides it while everything in it goes on living.
/// </summary>
public sealed class Layer : Component
{
    /// <summary>Without a number the node is drawn where it stands in the tree. With one it also leaves the masks above it.</summary>
    public int? Order { get; set; }
}
