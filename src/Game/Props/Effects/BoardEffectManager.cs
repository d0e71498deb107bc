using Game.Foundation.Messages;
using Game.Foundation.Pools;
using Game.Foundation.Scheduling;

namespace Game.Props.Effects;

/// <summary>Celebrates over the play pages, and lets rotate items that were won on the board fly to their button.</summary>
public sealed class BoardEffectManager : Manager<BoardEffectManager>
{
    static readonly Vector2 center = new(0, 120);
static readonly Vector2 topLeft = new(-410, 650);

    readonly Template rotateItem = new("ComboRotateEffect", static () => new ComboRotateAnimItem());
    CoolAttractiveEffect? active;

    /// <summary>What flies on the board flies here.</summary>
    public Node? EffectContainer { get; set; }

    protected override void OnWake() => GameObjectPoolPreloader.AddTarget(rotateItem, targetCount: 3, loadPerFrame: 1);

    /// <summary>Celebrations lie over the pages and below the dialogs.</summary>
    public void LoadEffect(Node parent)
    {
        active = parent.Add(new CoolAttractiveEffect());
        active.Index = 1;
    }

    public void PlayEffect(CoolEffectType type) => active?.PlayEffect(type);
    public void PlayScoreEffect(int num) => active?.PlayScoreEffect(num);

    /// <summary>Until it is over, a lost game does not end and the back key does nothing.</summary>
    public bool IsPlayingBreakRecord => active?.IsPlayingBreakRecord == true;

    public void PlayCombRewardEffect(int number, Node? rotateFallTarget) => Fly(number, center, rotateFallTarget, scatter: 120);
    public void PlayFloatWindowRewardEffect(int count, Node? rotateFallTarget) => Fly(count, topLeft, rotateFallTarget, scatter: 50);

    void Fly(int count, Vector2 from, Node? target, int scatter)
    {
        const float First = .8f, Apart = .1f;
        for (var i = 0; i < count; i++) Scheduler.Delay(First + Apart * i, () => FlyOne(count > 1 ? from + Scattered(scatter) : from, target, Apart * count));
        Scheduler.Delay(First + Apart * count + ComboRotateAnimItem.FlightSeconds, () => EventBus.Call(EventDef.RotateAdded, count));
    }

    Vector2 Scattered(int by) => new(App.Sparks.Next(-by, by), App.Sparks.Next(-by, by));

    void FlyOne(Vector2 from, Node? target, float delay)
    {
        if (EffectContainer is not { Living: true } container || target == null) return;
        var item = (ComboRotateAnimItem)GameObjectPool.Instance.SpawnSync(rotateItem, container);
        item.Fly(from, target, delay);
    }
}
