namespace Game.Props.Effects;

/// <summary>Celebrates over the play pages, and lets rotate items that were won on the board fly to their button.</summary>
public sealed class BoardEffectManager : Manager<BoardEffectManager>
{
    static readonly Vector2 center = new(0, 120);
    static readonly Vector2 topLeft = new(-410, 650);

    readonly Template rotateItem = new("ComboRotateEffect", static () => new ComboRotateAnimItem());
    CoolAttractiveEffect? celebrations;

    /// <summary>What flies on the board flies here.</summary>
    public Node? EffectContainer { get; set; }

    protected override void OnWake() => GameObjectPoolPreloader.AddTarget(rotateItem, targetCount: 3, loadPerFrame: 1);

    /// <summary>Celebrations lie over the pages and below the dialogs.</summary>
    public void LoadEffect(Node parent)
    {
        celebrations = parent.Add(new CoolAttractiveEffect());
        celebrations.Index = 1;
    }

    public void PlayEffect(CoolEffectType type) => celebrations?.PlayEffect(type);

    public void PlayScoreEffect(int num) => celebrations?.PlayScoreEffect(num);

    /// <summary>Until it is over, a lost game does not end and the back key does nothing.</summary>
    public bool IsPlayingBreakRecord => celebrations?.IsPlayingBreakRecord == true;

    public void PlayCombRewardEffect(int number, Node? rotateFallTarget) =>
        FlyRotateItems(number, center, rotateFallTarget, scatter: 120);

    public void PlayFloatWindowRewardEffect(int count, Node? rotateFallTarget) =>
        FlyRotateItems(count, topLeft, rotateFallTarget, scatter: 50);

    void FlyRotateItems(int count, Vector2 from, Node? target, int scatter)
    {
        const float First = .8f,
            Apart = .1f;
        for (var i = 0; i < count; i++)
            Scheduler.Delay(
                First + Apart * i,
                () => FlyRotateItem(count > 1 ? from + RandomOffset(scatter) : from, target, Apart * count)
            );
        Scheduler.Delay(
            First + Apart * count + ComboRotateAnimItem.FlightSeconds,
            () => EventBus.Call(EventDef.RotateAdded, count)
        );
    }

    Vector2 RandomOffset(int by) => new(App.CosmeticRandom.Next(-by, by), App.CosmeticRandom.Next(-by, by));

    void FlyRotateItem(Vector2 from, Node? target, float delay)
    {
        if (EffectContainer is not { ActiveInTree: true } container || target == null)
            return;
        var item = (ComboRotateAnimItem)GameObjectPool.Instance.SpawnSync(rotateItem, container);
        item.Fly(from, target, delay);
    }
}
