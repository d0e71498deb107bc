/*
 * Turns a hit on the block into hit clips and flying items. StartAni stores the launch of an item
 * in the task, and the state machine made in Show calls it while the clips play, so Show has to
 * come before the first hit. A task without a hurt result is finished at once.
 */
using Game.BrickBoard.Elements.Figures;
using Game.BrickBoard.Elements.Machines;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Elements;

/// <summary>A brick that stays, and sends an item to its target each time its hit points run out.</summary>
public sealed class StaticBlockAniController(FigureView ske, Template collectNodePrefab) : FigureController(ske)
{
    readonly CollectFlights flights = new(collectNodePrefab);
    IFsmController fsm = null!;

    /// <summary>
    /// Items in flight count as animation even when the base class reports none.
    /// </summary>
    public override bool CheckHasAnim() => base.CheckHasAnim() || flights.AnyFlying;

    public override void Clear()
    {
        base.Clear();
        flights.Clear();
    }

    protected override void Show(Block block)
    {
        Ske.Reset();
        InitFsm(block);
    }

    protected override void StartAni(CubeAniTask task)
    {
        if (task.HurtRet is not { } hurt)
        {
            Finish(task);
            return;
        }
        // Set before the hit is played, because the state machine skips a null MoveAniFunc and no
        // item would leave.
        task.MoveAniFunc = _ =>
            flights.Launch(this, GetCollectTargetPos(hurt.CollectId), hurt.CollectId, task.CollectCallBack);
        WhenHitArrives(task, () => StartHitAni(task));
    }

    void InitFsm(Block block)
    {
        fsm = new StaticBlockFsm();
        // Hp is what the block shows first, CfgHealth what it returns to at 0: with 1 of 3 left,
        // the next hit sends an item and the count restarts at 3.
        fsm.Init(new(Ske.ElementName, block.Hp, Ske) { CfgHealth = block.Cfg.hp }, this);
    }

    void StartHitAni(CubeAniTask task)
    {
        Raise();
        fsm.SetState(task, FsmStateId.Hit);
    }
}
