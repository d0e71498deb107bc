namespace Game.Foundation.Tools;

public static class UtilApi
{
    /// <summary>Lifts the node into this drawing order. What it holds comes along, unless it has an order of its own and this is not recursive.</summary>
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
