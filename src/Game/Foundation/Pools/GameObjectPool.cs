namespace Game.Foundation.Pools;

/// <summary>
/// Pools nodes by the template they are made from. Free nodes are kept inactive under the pool's own node.
/// </summary>
public sealed class GameObjectPool : Manager<GameObjectPool>
{
    sealed class TemplatePool
    {
        public readonly Stack<Node> Free = [];
        public int Created;
    }

    /// <summary>Marks a node as belonging to the pool; it is destroyed with its node.</summary>
    sealed class PooledMarker(Template template) : Component
    {
        public Template Template => template;
        public bool InUse;
    }

    readonly Dictionary<Template, TemplatePool> pools = [];
    readonly Node root = new() { Name = nameof(GameObjectPool), Active = false };

    protected override void OnWake() => Node.Add(root);

    public Node SpawnSync(Template template, Node parent)
    {
        var node = PoolOf(template).Free.TryPop(out var free) ? parent.Add(free) : Create(template, parent);
        node.Position = Vector2.Zero;
        node.Scale = Vector2.One;
        node.Get<PooledMarker>()!.InUse = true;
        node.Active = true;
        return node;
    }

    public void Spawn(Template template, Node parent, Action<Node>? callback)
    {
        var node = SpawnSync(template, parent);
        callback?.Invoke(node);
    }

    /// <summary>Creates nodes until at least <paramref name="num"/> are free.</summary>
    public void Preload(Template template, int num)
    {
        var free = PoolOf(template).Free;
        while (free.Count < num)
        {
            var node = Create(template, root);
            node.Active = false;
            free.Push(node);
        }
    }

    public void Despawn(Node node)
    {
        if (node.Get<PooledMarker>() is not { InUse: true, Destroyed: false } marker)
            D.Error("Despawn object is not pool object.");
        else if (!marker.Template.Destroyed)
        {
            marker.InUse = false;
            PoolOf(marker.Template).Free.Push(node);
            node.Active = false;
            root.Add(node);
        }
    }

    /// <summary>The number of nodes ever created from the template.</summary>
    public int GetCount(Template template) => pools.GetValueOrDefault(template)?.Created ?? 0;

    Node Create(Template template, Node parent)
    {
        PoolOf(template).Created++;
        var node = template.Create(parent);
        node.Add(new PooledMarker(template));
        return node;
    }

    TemplatePool PoolOf(Template template)
    {
        if (!pools.TryGetValue(template, out var pool))
            pools[template] = pool = new();
        return pool;
    }
}
