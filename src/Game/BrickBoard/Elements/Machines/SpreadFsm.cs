namespace Game.BrickBoard.Elements.Machines;

/// <summary>Plays the growth and the hits of moss. Its clips have neither hit points nor a lock in their names.</summary>
public sealed class SpreadFsm : FigureFsm
{
    protected override FsmStateData[] States() =>
        [
            new(FsmStateId.Idle, "idle", name => EnterIdle(Clip(name)), IdleCondition, null),
            new(FsmStateId.Hit, "hit", EnterHitState, HitCondition, LoseHitPoint),
            new(FsmStateId.Collect, "collect", _ => CurTask.MoveAniFunc?.Invoke(1.5f), CollectCondition, null),
            new(FsmStateId.Grow, "growth", name => PlayAniWithNextState(Clip(name)), Back2IdleCondition, null),
        ];

    void EnterHitState(string name) => PlayAniWithNextState(Clip(name), IsLock ? 1 : HitSpeed);

    string Clip(string name) => GetAniFullName(name, isNeedHealth: false, isNeedLock: false);
}
