namespace Game.BrickBoard.Elements.Machines;

/// <summary>Plays hits, locking and moves, with the hit points and the lock in the names of the clips.</summary>
public sealed class EliminateFsmController : FigureFsm
{
    const float LockedHitSpeed = 2.5f;

    protected override FsmStateData[] States() =>
        [
            new(FsmStateId.Idle, "idle", EnterIdleState, IdleCondition, null),
            new(FsmStateId.Lock, "lock", EnterLockAndUnlockState, Back2IdleCondition, null),
            new(FsmStateId.Unlock, "unlock", EnterLockAndUnlockState, Back2IdleCondition, null),
            new(FsmStateId.Hit, "hit", EnterHitState, HitCondition, LoseHitPoint),
            new(FsmStateId.Move, "move", EnterMoveState, Back2IdleCondition, null),
            new(FsmStateId.Collect, "collect", EnterCollectState, CollectCondition, ExitCollectState),
        ];

    void EnterIdleState(string name) => EnterIdle(GetAniFullName(name, isNeedHealth: true, isNeedLock: true));

    void EnterLockAndUnlockState(string name)
    {
        IsLock = !IsLock;
        PlayAniWithNextState(GetAniFullName(name, isNeedHealth: true, isNeedLock: false));
    }

    void EnterHitState(string name) =>
        PlayAniWithNextState(
            GetAniFullName(name, isNeedHealth: true, isNeedLock: true),
            IsLock ? LockedHitSpeed : HitSpeed
        );

    // The movement starts first here and below, so that it has arrived when the clip's end finishes the task.
    void EnterMoveState(string name)
    {
        CurTask.MoveAniFunc?.Invoke(Gaits.GlideSeconds);
        PlayAniWithNextState(GetAniFullName(name, isNeedHealth: true, isNeedLock: false));
    }

    void EnterCollectState(string name)
    {
        CurTask.MoveAniFunc?.Invoke(1.5f);
        Owner.PlayOnce(GetAniFullName(name, isNeedHealth: false, isNeedLock: false), () => SetState(FsmStateId.None));
    }

    void ExitCollectState()
    {
        CurTask.CollectCallBack?.Invoke();
        FinishTask();
    }
}
