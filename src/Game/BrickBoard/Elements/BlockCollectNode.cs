/*
 * Sends a collectable item from a brick to its target while the brick itself stays on the board.
 * CollectFlights takes a node from the pool, puts it over the brick and lists it as flying; the
 * node then plays its clip and moves along the path. On landing, the node leaves the list and goes
 * back to the pool before the caller's callback runs. Clear ends the flights early and does not
 * itself report an arrival.
 */
using Game.BrickBoard.Elements.Figures;

namespace Game.BrickBoard.Elements;

/// <summary>An item that flies to its target from a brick that stays. It is pooled.</summary>
public sealed class BlockCollectNode : Node
{
    public static readonly Template Lotus = TemplateOf("lotus", Sprites.TargetLotus);
    public static readonly Template Honey = TemplateOf("honey", Sprites.TargetHoney);
    public static readonly Template Pearl = TemplateOf("pearl", Sprites.TargetPearl);

    readonly FigureView ske;
    Tween? flight;

    BlockCollectNode(FigureView ske)
    {
        this.ske = Add(ske);
        Touchable = false;
    }

    /// <summary>The path of a collected brick, without the swing at its start.</summary>
    public static Vector2[] GetCollectPath(Vector2 startPos, Vector2 endPos) =>
        BaseAniController.GetCollectPath(startPos, endPos)[1..];

    public void DoCollectAni(
        string aniName,
        Vector2 endPos,
        int collectId,
        Action<BlockCollectNode, int> finishCallBack
    )
    {
        const float Unit = BaseAniController.PathUnit;
        ske.Play($"{ske.ElementName}_{aniName}");
        MoveToFront();
        // The path is worked out in multiples of PathUnit, so both ends are divided by it and each
        // point is scaled back up.
        Vector2[] path = [.. GetCollectPath(WorldPosition / Unit, endPos / Unit).Select(point => point * Unit)];
        flight = this.MoveAlong(path, BaseAniController.FlightSeconds, Ease.InOutSine, world: true)
            .Then(() => finishCallBack(this, collectId));
    }

    public bool CheckHasAnim() => flight is { Over: false };

    public void Clear() => flight?.Kill();

    static Template TemplateOf(string name, Sprite sprite) =>
        new(name, () => new BlockCollectNode(new(name, Things.Gift(sprite), fullHp: 1)));
}

/// <summary>The items that one brick has in the air.</summary>
sealed class CollectFlights(Template template)
{
    readonly List<BlockCollectNode> flying = [];

    public bool AnyFlying => flying.Count > 0;

    public void Launch(Node from, Vector2 target, int collectId, Action? arrived)
    {
        // The brick needs a parent: the node becomes its sibling, which is why the local position
        // can be copied as it is.
        var node = (BlockCollectNode)GameObjectPool.Instance.SpawnSync(template, from.Parent!);
        node.Position = from.Position;
        flying.Add(node);
        node.DoCollectAni("collect", target, collectId, OnCollectAniFinish);

        void OnCollectAniFinish(BlockCollectNode landed, int _)
        {
            // Removed first, so that AnyFlying no longer counts this item when the callback asks.
            flying.Remove(landed);
            Recycle(landed);
            arrived?.Invoke();
        }
    }

    public void Clear()
    {
        flying.ForEach(Recycle);
        flying.Clear();
    }

    static void Recycle(BlockCollectNode node)
    {
        node.Clear();
        if (!node.Destroyed)
            GameObjectPool.Instance.Despawn(node);
    }
}
