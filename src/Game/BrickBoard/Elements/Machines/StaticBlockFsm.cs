namespace Game.BrickBoard.Elements.Machines;

/// <summary>Plays hits on a brick whose hit points start again, and sends an item each time they run out.</summary>
public sealed class StaticBlockFsm : FigureFsm
{
    /// <summary>The moment of the last hit's clip at which the item leaves.</summary>
    public const float ItemLeavesAt = 40 / 60f;

    int itemsSent;

    bool HasMoreToShow => itemsSent < CurTask.HurtRet!.CollectTimes || Health != HpTo;

    protected override FsmStateData[] States() =>
        [
            new(FsmStateId.Idle, "idle", EnterIdleState, IdleCondition, null),
            new(FsmStateId.Hit, "hit", EnterHitState, AfterHit, ExitHitState),
        ];

    // A hit that an attachment took in full changes nothing, so it has nothing to play.
    protected override float SpeedOfHits() => HasMoreToShow ? Math.Max(1, CurTask.HurtRet!.CollectTimes) : 0;

    void EnterIdleState(string name)
    {
        itemsSent = 0;
        EnterIdle(GetAniFullName(name, isNeedHealth: true, isNeedLock: false));
    }

    void EnterHitState(string name)
    {
        if (Health == 1)
            AniFrameCallBack(ItemLeavesAt / HitSpeed);
        PlayAniWithNextState(GetAniFullName(name, isNeedHealth: true, isNeedLock: false), HitSpeed);
    }

    void AniFrameCallBack(float delayTime) => Owner.After(delayTime, () => CurTask.MoveAniFunc?.Invoke(1));

    void ExitHitState()
    {
        if (--Health > 0)
            return;
        itemsSent++;
        Health = Start.CfgHealth;
    }

    FsmStateId AfterHit(FsmStateId input) => HasMoreToShow ? FsmStateId.Hit : FsmStateId.Idle;
}
