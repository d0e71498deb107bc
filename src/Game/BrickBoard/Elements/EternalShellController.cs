using Game.BrickBoard.Elements.Figures;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Elements;

/// <summary>The clam. Its tasks finish at once; the lid and the pearl move on their own afterwards.</summary>
public sealed class EternalShellController(FigureView ske) : FigureController(ske)
{
    public const int Shut = 0;
    public const int WithPearl = 1;
    public const int Empty = 2;

    readonly CollectFlights pearls = new(BlockCollectNode.Pearl);

    public int Look { get; private set; }

    public void SetState(bool isLocked, bool hasPearl) =>
        SetState(
            isLocked ? Shut
            : hasPearl ? WithPearl
            : Empty
        );

    public void SetState(int index)
    {
        Look = index;
        // The pearl stays as it is while the lid comes down over it.
        if (index != Shut)
            Ske[Fixtures.Pearl].Active = index == WithPearl;
        Ske.Loop(IdleClip);
    }

    public override bool CheckHasAnim() => base.CheckHasAnim() || pearls.AnyFlying;

    public override void Clear()
    {
        base.Clear();
        pearls.Clear();
    }

    string IdleClip => ClipName(Look == Shut ? "idlelock" : "idle");

    protected override void Show(Block block)
    {
        Ske.Reset();
        var clam = (EternalShellBrick)block;
        SetState(clam.IsLocked, clam.HasPearl);
    }

    protected override void StartAni(CubeAniTask task)
    {
        // Any hit shows the clam open and empty until the round ends, even when it was shut and gave nothing.
        var before = Look;
        SetState(
            task.HurtRet != null ? Empty
            : task.BehaviorRet is CubeAniLockData { LockState: false } ? WithPearl
            : Shut
        );
        if (Look != before)
        {
            var motion =
                Look == Shut ? "lock"
                : before == Shut ? "unlock"
                : "hit";
            Sound(task, motion);
            Ske.Play(ClipName(motion), thenLoop: IdleClip);
        }
        if (task.HurtRet is { CollectTimes: > 0 } hurt)
            pearls.Launch(this, GetCollectTargetPos(hurt.CollectId), hurt.CollectId, task.CollectCallBack);
        Finish(task);
    }
}
