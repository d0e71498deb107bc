using System.Runtime.CompilerServices;
using Game.BrickBoard.Rules.Behaviors;
using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Rules.Entities;

/// <summary>An entity of the brick board: a brick, or an attachment on one.</summary>
public abstract class Block
{
    /// <summary>The row of the plain brick, which pieces are made of.</summary>
    public const int PlainCfgId = 1;

    static readonly PerRun<StrongBox<int>> nextId = new(() => new(1000));

    BlockMoveComponent? movement;

    /// <summary>Unique in a running game, and not saved.</summary>
    public int Id { get; private set; }
    public BlockEntityCfg Cfg { get; private set; } = null!;
    public int CfgId => Cfg.id;

    /// <summary>The level target that it counts towards; 0 for none.</summary>
    public int CollectId => Cfg.target_id;
    public int SizeX => Cfg.sizeX;
    public int SizeY => Cfg.sizeY;

    /// <summary>The leftmost column of its footprint. In a piece it counts from the piece's origin.</summary>
    public int PosX { get; set; }

    /// <summary>The top row of its footprint.</summary>
    public int PosY { get; set; }

    public IntVector2 Pos
    {
        get => new(PosX, PosY);
        set => (PosX, PosY) = value;
    }

    public int Hp { get; set; }

    /// <summary>It has left the board, and keeps the position where it was.</summary>
    public bool IsOutBoard { get; set; }

    /// <summary>It found no way back onto the board, and dies in the next pass.</summary>
    public bool NoWhereToPut { get; set; }
    public abstract EBlockType BlockType { get; }

    /// <param name="isFromStore">Takes the hit points from <paramref name="blockStoreInfo"/>, not from the row.</param>
    public static Block Create(int cfgId, BlockInfo? blockStoreInfo = null, bool isFromStore = false)
    {
        var cfg = GetConfig(cfgId);
        Block block = (EBlockLogicType)cfg.logic_id switch
        {
            EBlockLogicType.NormalBrick => NormalBrick.Get(),
            EBlockLogicType.JellyBrick => new JellyBrick(),
            EBlockLogicType.ShellBrick => new ShellBrick(),
            EBlockLogicType.StaticBrick => new StaticBrick(),
            EBlockLogicType.LampBulb => new LampBulb(),
            EBlockLogicType.EternalShell => new EternalShellBrick(),
            EBlockLogicType.NeutralResource => new NeutralResource(),
            EBlockLogicType.EternalCollect => new EternalCollect(),
            EBlockLogicType.NormaBrickAttach => new NormalBrickAttach(),
            EBlockLogicType.GopherBrickAttach => new GopherBrickAttach(),
            EBlockLogicType.SpreadBrickAttach => new SpreadBrickAttach(),
            _ => throw new InvalidDataException("can't find logic_id:" + cfg.logic_id),
        };
        block.Init(cfg, blockStoreInfo, isFromStore);
        return block;
    }

    public static Block Create(BlockInfo storeInfo, bool isFromStore)
    {
        var block = Create(storeInfo.CfgId, storeInfo, isFromStore);
        block.Hp = storeInfo.Hp;
        return block;
    }

    public static BlockEntityCfg GetConfig(int cfgId) =>
        Config<BlockEntityCfg>.Instance.GetData(cfgId)
        ?? throw new InvalidDataException($"The entity table has no row {cfgId}.");

    /// <summary>Makes a new, unhurt entity of the same row.</summary>
    public static Block CopyBlockToPos(Block block, int posX, int posY)
    {
        var copy = Create(block.CfgId);
        copy.Pos = new(posX, posY);
        return copy;
    }

    public virtual void Init(BlockEntityCfg cfg, BlockInfo? blockStoreInfo, bool isFromStore)
    {
        Id = nextId.Value.Value++;
        Cfg = cfg;
        IsOutBoard = NoWhereToPut = false;
        Hp = isFromStore && blockStoreInfo != null ? blockStoreInfo.Hp : cfg.hp;
        if (blockStoreInfo != null)
            Pos = new(blockStoreInfo.PosX, blockStoreInfo.PosY);
        movement = BlockMoveComponent.For(cfg.move);
        OnInit(cfg, blockStoreInfo);
    }

    public void StoreTo(BlockInfo storeInfo)
    {
        storeInfo.CfgId = CfgId;
        storeInfo.PosX = PosX;
        storeInfo.PosY = PosY;
        storeInfo.Hp = Hp;
        OnStoreTo(storeInfo);
    }

    /// <summary>Does what the entity does at the end of a round.</summary>
    public void UpdateBehavior(BehaviorResult ret, BlockBoard board) => OnBehavior(ret, board);

    /// <summary>Called when the entity is discarded with its board or piece.</summary>
    public virtual void Clear() { }

    protected virtual void OnInit(BlockEntityCfg cfg, BlockInfo? blockStoreInfo) { }

    protected virtual void OnStoreTo(BlockInfo storeInfo) { }

    protected virtual void OnBehavior(BehaviorResult ret, BlockBoard board) => TryMove(ret, board);

    /// <summary>Returns false when its row has no movement or there is no place to go.</summary>
    protected bool TryMove(BehaviorResult ret, BlockBoard board) =>
        movement?.OnBehavior(this, ret, board) == BlockMoveComponent.EMoveResult.Moved;

    public override string ToString() =>
        $"[Id:{Id}][CfgId:{CfgId}][HP:{Hp}][Target:{CollectId}][Size:{SizeX},{SizeY}][Pos:{PosX},{PosY}]";
}
