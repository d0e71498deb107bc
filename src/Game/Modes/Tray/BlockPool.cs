namespace Game.Modes.Tray;

/// <summary>Piece views by piece, used again and again.</summary>
public sealed class BlockPool : Manager<BlockPool>
{
    readonly Dictionary<int, Queue<DraggableView>> idle = [];
    readonly Node idleRoot = new() { Name = "BlockPool", Active = false };

    protected override void OnWake() => App.Root.Add(idleRoot);

    /// <summary>Null when there is no such piece.</summary>
    public DraggableView? GetBlock(int type, Node parent)
    {
        if (idle.TryGetValue(type, out var views))
            while (views.TryDequeue(out var known))
                if (known.Parent == idleRoot)
                    return parent.Add(known);
        if (Config<BlockShapeConfig>.Instance.GetData(type) is { } row)
            return parent.Add(new DraggableView(row));
        D.Error("error create block :" + type);
        return null;
    }

    public void ReturnBlock(int type, DraggableView view)
    {
        if (!idle.TryGetValue(type, out var views))
            idle[type] = views = [];
        views.Enqueue(view);
        idleRoot.Add(view);
    }
}
