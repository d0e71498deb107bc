using Game.BrickBoard.Elements.Figures;
using Game.BrickBoard.Elements.Machines;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Elements;

/// <summary>Moss, which grows onto a brick and crumbles where it is when it is hit.</summary>
public sealed class SpreadAniController(FigureView ske) : FigureController(ske)
{
    IFsmController fsm = null!;

    protected override void Show(Block block)
    {
        Ske.Reset();
        Ske[Things.MossCurl].Active = false;
        fsm = new SpreadFsm();
        fsm.Init(new(Ske.ElementName, block.Hp, Ske) { IsLock = block.IsOutBoard }, this);
    }

    protected override void StartAni(CubeAniTask task)
    {
        if (task.HurtRet != null)
            WhenHitArrives(task, () => StartHitAni(task));
        else if (task.BehaviorRet is CubeAniSpreadData)
            Grow(task);
        else
            Finish(task);
    }

    void StartHitAni(CubeAniTask task)
    {
        task.MoveAniFunc = _ => CollectAndFinish(task);
        fsm.SetState(task, FsmStateId.Hit);
    }

    /// <summary>Only the moss of the last round has a curl.</summary>
    void Grow(CubeAniTask task)
    {
        foreach (var moss in Parent!.Children.OfType<SpreadAniController>())
            moss.Ske[Things.MossCurl].Active = moss.Current?.BehaviorRet is CubeAniSpreadData;
        fsm.SetState(task, FsmStateId.Grow);
    }
}
