using Game.BrickBoard.Elements.Figures;
using Game.BrickBoard.Elements.Machines;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Elements;

/// <summary>An entity with hit points that can also lock and move, and is collected in the end.</summary>
public class EliminateAniController(FigureView ske) : FigureController(ske)
{
    const int Jumps = 1;
    const int Wriggles = 2;
    const float JumpSeconds = .5f;
    const float JumpHeight = 100;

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

    protected virtual void DoJumpAni(float time)
    {
        var end = Destination;
        DOLocalJump(end, JumpHeight + Math.Max(0, Position.Y - end.Y), JumpSeconds);
    }

    void DoHitAni(CubeAniTask task)
    {
        task.MoveAniFunc = _ => DoCollectAni(GetCollectTargetPos(task.HurtRet!.CollectId), null);
        WhenHitArrives(task, () => fsm.SetState(task, FsmStateId.Hit));
    }

    void DoBehaviourAni(CubeAniTask task)
    {
        switch (task.BehaviorRet)
        {
            case CubeAniMovementData move:
                task.MoveAniFunc = Cfg.move switch
                {
                    Jumps => DoJumpAni,
                    Wriggles => DoMoveAni,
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

    /// <summary>Starts slowly, which gives the figure time to crouch.</summary>
    void DOLocalJump(Vector2 endValue, float jumpPower, float duration)
    {
        var start = Position;
        this.TweenFloat(0, 1, duration, t => Position = At(t), Ease.InQuad);

        Vector2 At(float t) =>
            new(
                float.Lerp(start.X, endValue.X, t),
                float.Lerp(start.Y, endValue.Y, Ease.OutQuad.At(t)) + 4 * jumpPower * t * (1 - t)
            );
    }
}

/// <summary>The otter, which travels under water: it is simply there, and its clip shows it coming.</summary>
public sealed class GophersAniController(FigureView ske) : EliminateAniController(ske)
{
    protected override void DoJumpAni(float time) => Position = Destination;
}
