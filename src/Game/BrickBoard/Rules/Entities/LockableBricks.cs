using Game.BrickBoard.Rules.Behaviors;
using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Rules.Entities;

public interface IShell
{
    bool IsLocked { get; }
}

/// <summary>A brick that is locked or unlocked. It starts locked unless its map or save says otherwise.</summary>
public abstract class LockableBrick : Brick, IShell
{
    public bool IsLocked { get; private set; }

    protected override void OnInit(BlockEntityCfg cfg, BlockInfo? blockStoreInfo) =>
        IsLocked = blockStoreInfo is null or { State: 0 };

    protected override void OnStoreTo(BlockInfo storeInfo) => storeInfo.State = IsLocked ? 0 : 1;

    protected EntityLockRet FlipLock()
    {
        IsLocked = !IsLocked;
        return new(Id, CfgId, IsLocked);
    }
}

/// <summary>Locks and unlocks in turn at the end of each round, and can be hurt only while unlocked.</summary>
public sealed class ShellBrick : LockableBrick
{
    protected override void OnHurt(FillResult ret) =>
        (IsLocked ? BrickHurtComponent.Invincible : BrickHurtComponent.Normal).OnHurt(this, ret);

    protected override void OnBehavior(BehaviorResult ret, BlockBoard board)
    {
        TryMove(ret, board);
        ret.Behaviors.Add(FlipLock());
    }
}

/// <summary>Never dies. Every hit switches it on or off.</summary>
public sealed class LampBulb : LockableBrick
{
    protected override void OnHurt(FillResult ret) =>
        BrickHurtComponent.Invincible.OnHurt(this, ret).HurtBehavior = FlipLock();
}

/// <summary>Never dies. It opens every other round, and gives its pearl to the first hit while it is open.</summary>
public sealed class EternalShellBrick : LockableBrick
{
    public bool HasPearl { get; private set; } = true;

    protected override void OnHurt(FillResult ret)
    {
        var hurt = BrickHurtComponent.Invincible.OnHurt(this, ret);
        if (IsLocked || !HasPearl)
            return;
        HasPearl = false;
        hurt.CollectCount = 1;
    }

    protected override void OnBehavior(BehaviorResult ret, BlockBoard board)
    {
        TryMove(ret, board);
        HasPearl = true;
        ret.Behaviors.Add(FlipLock());
    }
}
