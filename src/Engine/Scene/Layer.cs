namespace Engine.Scene;

/// <summary>Lifts its node out of the order of the tree, or hides it while everything in it goes on living.</summary>
public sealed class Layer : Component
{
    /// <summary>Without a number the node is drawn where it stands in the tree.</summary>
    public int? Order { get; set; }
}

/// <summary>Its children are neither seen nor touched outside it.</summary>
public sealed class Mask : Node;
