namespace Game.Props.Effects;

/// <summary>Plays celebrations over the play pages and flies won rotate items to their button.</summary>
public sealed class BoardEffectManager : Manager<BoardEffectManager>
{
    static readonly Vector2 center = new(0, 120);
    static readonly Vector2 topLeft = new(-410, 650);

    readonly Template rotateItem = new("ComboRotateEffect", static () => new ComboRotateAnimItem());
    IBoardEffectComponent? celebrations;

    /// <summary>The parent of flying items: the effect layer of the current board.</summary>
    public Node? EffectContainer { get; set; }

    protected override void OnWake() => GameObjectPoolPreloader.AddTarget(rotateItem, targetCount: 3, loadPerFrame: 1);

    /// <summary>Adds the celebration layer above the pages and below the dialogs.</summary>
    public void LoadEffect(Node parent)
    {
        var layer = parent.Add(new CoolAttractiveEffect());
        layer.Index = 1;
        celebrations = layer;
    }

    public void PlayEffect(CoolEffectType type) => celebrations?.PlayEffect(type);

    public void PlayScoreEffect(int num) => celebrations?.PlayScoreEffect(num);

    /// <summary>While this is true, a lost game waits to end and the back key is ignored.</summary>
    public bool IsPlayingBreakRecord => celebrations?.IsPlayingBreakRecord == true;

    public void OnPlayBreakRecordFinish() => celebrations?.OnPlayBreakRecordFinish();

    public void PlayPointerRewardEffect(int count, Node? rotateFallTarget) =>
        PlayCombRewardEffect(count, rotateFallTarget);

    public void PlayCombRewardEffect(int number, Node? rotateFallTarget) =>
        FlyRotateItems(number, center, rotateFallTarget, scatter: 120);

    public void PlayFloatWindowRewardEffect(int count, Node? rotateFallTarget) =>
        FlyRotateItems(count, topLeft, rotateFallTarget, scatter: 50);

    void FlyRotateItems(int count, Vector2 from, Node? target, int scatter)
    {
        const float FirstDelay = .8f;
        const float Interval = .1f;
        var allStarted = Interval * count;
        for (var i = 0; i < count; i++)
            Scheduler.Delay(
                FirstDelay + Interval * i,
                () => FlyRotateItem(count > 1 ? from + RandomOffset(scatter) : from, target, allStarted)
            );
        var allArrived = FirstDelay + allStarted + ComboRotateAnimItem.FlightSeconds;
        Scheduler.Delay(allArrived, () => EventBus.Call(EventDef.RotateAdded, count));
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
