using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Rules.Entities;

/// <summary>An entity that covers cells and is hurt by the cleared lines that cross it.</summary>
public abstract class Brick : Block
{
    int lastHurtPass;

    public sealed override EBlockType BlockType => EBlockType.Brick;
    public BrickAttach? Attach { get; set; }

    public sealed override void Init(BlockEntityCfg cfg, BlockInfo? blockStoreInfo, bool isFromStore)
    {
        // A pooled brick may come from another board, whose passes had the same numbers.
        lastHurtPass = 0;
        base.Init(cfg, blockStoreInfo, isFromStore);
    }

    /// <summary>Hurts the brick once in a pass, however many of its cells are on cleared lines.</summary>
    public void Hurt(int updateCount, FillResult ret)
    {
        if (updateCount == lastHurtPass)
            return;
        lastHurtPass = updateCount;
        OnHurt(ret);
    }

    protected abstract void OnHurt(FillResult ret);
}
