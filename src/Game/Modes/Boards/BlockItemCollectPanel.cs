using Game.Modes.Boards.Effects;

namespace Game.Modes.Boards;

/// <summary>
/// Flies collected markers from the board to their counters and announces their arrival. Without a target the arrival
/// is announced at once, so no counter waits for a picture. Positions are world positions.
/// </summary>
public sealed class BlockItemCollectPanel : Node
{
    public Node? KeyTarget { get; set; }
    public Node? RotateTarget { get; set; }
    public Node? FlowerTarget { get; set; }

    public void ShowRotate(Vector2 position)
    {
        if (RotateTarget == null)
        {
            Announce();
            return;
        }
        var item = Launch(new Image(Sprites.MarkRotate) { BlocksPointer = false }, position);
        var sparkles = item.Add(new Particles(ParticlePresets.Sparkles, ParticlePresets.MaxSparkles));
        new Sequence(this)
            .Insert(0, item.MoveTo(PositionOf(RotateTarget), 1, Ease.InOutQuad).Then(() => sparkles.Burst(10)))
            .Insert(1, item.FadeTo(0, .5f))
            .Then(() => Land(item, Announce));

        // With -1 the counter works out the increase itself.
        static void Announce() => EventBus.Call(EventDef.RotateAdded, -1);
    }

    /// <summary>A star does not fly.</summary>
    public void ShowStar() => EventBus.Call(EventDef.StarChanged);

    public void ShowKey(Action? action, Vector2 position) =>
        KeyPut(Launch(new Image(Sprites.MarkKey) { BlocksPointer = false }, position), action);

    public void KeyPut(Node key, Action? action)
    {
        if (KeyTarget == null)
        {
            Land(key, action);
            return;
        }
        new Sequence(this)
            .Insert(.2f, key.MoveTo(PositionOf(KeyTarget), .8f, Ease.InFlash))
            .Then(() => Land(key, action));
    }

    public void ShowFlower(Vector2 position) => FlowerPut(Launch(new FlowerEffect(), position), position);

    public void FlowerPut(FlowerEffect flower, Vector2 position)
    {
        if (FlowerTarget == null)
            Land(flower, Announce);
        else
            flower.PlayEffect(position, FlowerTarget.WorldCenter, () => Land(flower, Announce));

        static void Announce() => EventBus.Call(EventDef.PUZZLE_COLLECT_ITEM);
    }

    T Launch<T>(T marker, Vector2 position)
        where T : Node
    {
        // Every slot has come to the front when its piece was dragged.
        MoveToFront();
        Add(marker).Position = ToLocal(position);
        return marker;
    }

    Vector2 PositionOf(Node target) => ToLocal(target.WorldCenter);

    static void Land(Node marker, Action? announce)
    {
        announce?.Invoke();
        marker.Destroy();
    }
}
