/*
 * Lends out piece views and takes them back, keeping idle ones in a queue per piece id beneath an
 * inactive node. A view must be returned under the id it was built for, or a later GetBlock hands
 * out the wrong shape.
 */
namespace Game.Modes.Tray;

/// <summary>Pools piece views by piece id.</summary>
public sealed class BlockPool : Manager<BlockPool>
{
    readonly Dictionary<int, Queue<DraggableView>> idle = [];
    readonly Node idleRoot = new() { Name = "BlockPool", Active = false };

    protected override void OnWake() => App.Root.Add(idleRoot);

    /// <summary>Logs an error and returns null when the piece has no shape.</summary>
    public DraggableView? GetBlock(int type, Node parent)
    {
        // Entries whose view no longer lies under idleRoot are dropped, so a view that was queued
        // twice is not handed out while in use.
        if (idle.TryGetValue(type, out var views))
            while (views.TryDequeue(out var pooled))
                if (pooled.Parent == idleRoot)
                    return parent.Add(pooled);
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
