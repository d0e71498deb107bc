/*
 * Shows a collectable in the skin of its configuration id, and answers a task by collecting it at
 * once, collecting it when the hit arrives, or just finishing.
 */
using Game.BrickBoard.Elements.Figures;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Elements;

/// <summary>A collectable on a porcelain tile.</summary>
public sealed class ItemAniController(FigureView ske) : FigureController(ske)
{
    public const string SkinCube = "Cube_";
    public const string IdleAnim = "Item_idle";
    public const string CollectAnim = "Item_collect";

    protected override void Show(Block block)
    {
        Ske.Reset();
        // Id 7 gives "Cube_5"; the setter throws for a name that Things.Item does not list.
        Ske.Skin = SkinCube + (block.CfgId - 2);
        Ske.Loop(IdleAnim);
    }

    protected override void StartAni(CubeAniTask task)
    {
        // A task without a hurt result, or with hit points left, goes straight to collecting.
        if (task.HurtRet is not { HpTo: 0 } hurt || !hurt.HasHurt())
            CollectAndFinish(task);
        else if (IsOnClearedLine(task, GetBasePos(hurt.BlockId)))
            WhenHitArrives(task, () => Collect(task));
        else
            Finish(task);
    }

    void Collect(CubeAniTask task)
    {
        Ske.Play(CollectAnim);
        FlyToTarget(task);
    }
}
