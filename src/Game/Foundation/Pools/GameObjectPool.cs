namespace Game.Foundation.Pools;

/// <summary>Nodes for use and return, by the template that they are made from. The free ones lie unseen under the pool's own node.</summary>
public sealed class GameObjectPool : Manager<GameObjectPool>
{
    sealed class TemplatePool
    {
        public readonly Stack<Node> Free = [];
        public int Created;
    }

    /// <summary>Tells a node of the pool from others. A node that its holder destroys takes it along.</summary>
    sealed class PooledMarker(Template template) : Component
    {
        public Template Template => template;
        public bool Out;
    }

    readonly Dictionary<Template, TemplatePool> pools = [];
    readonly Node root = new() { Name = nameof(GameObjectPool), Active = false };

    protected override void OnWake() => Node.Add(root);

    public Node SpawnSync(Template template, Node parent)
    {
        var node = PoolOf(template).Free.TryPop(out var free) ? parent.Add(free) : Create(template, parent);
        node.Position = Vector2.Zero;
        node.Scale = Vector2.One;
        node.Get<PooledMarker>()!.Out = true;
        node.Active = true;
        return node;
    }

    public void Spawn(Template template, Node parent, Action<Node>? callback)
    {
        var node = SpawnSync(template, parent);
        callback?.Invoke(node);
    }

    /// <summary>Sees to it that at least so many are free.</summary>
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
        if (node.Get<PooledMarker>() is not { Out: true, Destroyed: false } tag)
            D.Error("Despawn object is not pool object.");
        else if (!tag.Template.Destroyed)
        {
            tag.Out = false;
            PoolOf(tag.Template).Free.Push(node);
            node.Active = false;
            root.Add(node);
        }
    }

    /// <summary>How many were ever made from the template.</summary>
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
        if (!pools.TryGetValue(template, out var shelf))
            pools[template] = shelf = new();
        return shelf;
    }
}
