using Game.BrickBoard.Elements.Figures;
using Game.BrickBoard.Elements.Machines;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Elements;

/// <summary>An entity with hit points that can also lock and move, and is collected in the end.</summary>
public class EliminateAniController(FigureView ske) : FigureController(ske)
{
    IFsmController fsm = null!;

    public void Init(string elementName, int health, bool isLock, FsmStateId defaultState) =>
        CreateFsm(new(elementName, health, Ske) { IsLock = isLock, DefaultState = defaultState });

    public void CreateFsm(FsmInitData initData)
    {
        fsm = new EliminateFsmController();
        fsm.Init(initData, this);
    }

    /// <summary>The cell that the current task moves to, in the board's space.</summary>
    protected Vector2 Destination => BoardView.GetLocalPositionInBoard(((CubeAniMovementData)Current!.BehaviorRet!).To);

    protected override void Show(Block block)
    {
        Ske.Reset();
        Init(Ske.ElementName, block.Hp, block is IShell shell ? shell.IsLocked : block.IsOutBoard, FsmStateId.Idle);
    }

    protected override void StartAni(CubeAniTask task)
    {
        if (task.HurtRet == null)
            DoBehaviourAni(task);
        else if (task.BehaviorRet == null)
            DoHitAni(task);
        else
            DoHitAni(task with { FinishCallBack = () => DoBehaviourAni(task) });
    }

    protected virtual void DoJumpAni(float time) => Gaits.DOLocalJump(this, Destination);

    void DoHitAni(CubeAniTask task)
    {
        task.MoveAniFunc = _ => Leave(task.HurtRet!);
        WhenHitArrives(task, () => fsm.SetState(task, FsmStateId.Hit));
    }

    /// <summary>What counts for nothing, such as a rabbit cut by the battle's razor, fades where it is.</summary>
    void Leave(CubeAniHurtData hurt)
    {
        if (hurt.CollectTimes > 0)
            DoCollectAni(GetCollectTargetPos(hurt.CollectId), null);
        else
            this.FadeTo(0, FlightSeconds / 2);
    }

    void DoBehaviourAni(CubeAniTask task)
    {
        switch (task.BehaviorRet)
        {
            case CubeAniMovementData move:
                task.MoveAniFunc = (Gait)Cfg.move switch
                {
                    Gait.Jump => DoJumpAni,
                    Gait.Wriggle => DoMoveAni,
                    _ => null,
                };
                Raise();
                fsm.SetState(task, FsmStateId.Move);
                BoardView.UpdateBlockPos(move.Id, move.To);
                break;
            case CubeAniLockData change:
                fsm.SetState(task, change.LockState ? FsmStateId.Lock : FsmStateId.Unlock);
                break;
            default:
                Finish(task);
                break;
        }
    }

    void DoMoveAni(float time)
    {
        Ske.Face(Destination - Position);
        this.MoveTo(Destination, time);
    }
}

/// <summary>The otter, which travels under water: it is simply there, and its clip shows it coming.</summary>
public sealed class GophersAniController(FigureView ske) : EliminateAniController(ske)
{
    protected override void DoJumpAni(float time) => Position = Destination;
}
