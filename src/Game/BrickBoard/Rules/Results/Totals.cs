namespace Game.BrickBoard.Rules.Results;

/// <summary>A pass with the passive passes that followed it. Releasing it to its pool releases them too.</summary>
public sealed class FillResultTotal : IPoolObject
{
    public FillResult Main { get; private set; } = null!;
    public List<FillResult> PassiveRets { get; } = [];

    public void OnSpawn() => Main = ObjectPool<FillResult>.Get();

    public void OnRecycle()
    {
        ObjectPool<FillResult>.Release(Main);
        Main = null!;
        PassiveRets.ForEach(ObjectPool<FillResult>.Release);
        PassiveRets.Clear();
    }
}

/// <summary>The end of a round with the passive passes that followed it.</summary>
public sealed class BehaviorResultTotal : IPoolObject
{
    public BehaviorResult BehaviorResult { get; private set; } = null!;
    public List<FillResult> Passives { get; } = [];

    public void OnSpawn() => BehaviorResult = ObjectPool<BehaviorResult>.Get();

    public void OnRecycle()
    {
        ObjectPool<BehaviorResult>.Release(BehaviorResult);
        BehaviorResult = null!;
        Passives.ForEach(ObjectPool<FillResult>.Release);
        Passives.Clear();
    }
}
