namespace Game.Foundation.Tools;

public static class UtilApi
{
    /// <summary>
    /// Sets the node's drawing order. Descendants with an order of their own keep it unless
    /// <paramref name="recursive"/> is set.
    /// </summary>
    public static void setRenderSortingLayerByActor(Node? actor, int order, bool recursive)
    {
        if (actor == null)
            return;
        (actor.Get<Layer>() ?? actor.Add(new Layer())).Order = order;
        if (!recursive)
            return;
        var layers = new List<Layer>();
        actor.FindAll(layers);
        foreach (var layer in layers)
            if (layer.Order != null)
                layer.Order = order;
    }
}
