/*
 * Destroys a node's children from last to first, so that removals do not shift the indices still
 * to come.
 */
namespace Game.Foundation.Tools;

public static class EngineExtension
{
    public static void ClearAllChildren(this Node node)
    {
        for (var i = node.Children.Count - 1; i >= 0; i--)
            node.Children[i].Destroy();
    }
}
