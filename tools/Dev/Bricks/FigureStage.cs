using Game;
using Game.BrickBoard.Control;
using Game.BrickBoard.Elements;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Views;

namespace Dev.Bricks;

/// <summary>An entity in one of its states.</summary>
/// <param name="Hp">Null for the hit points of its row.</param>
public sealed record FigureSample(int CfgId, int? Hp = null, bool Locked = false, int Owner = 0)
{
    /// <summary>Every row of the entity table in every state that has a look of its own, the small ones first.</summary>
    public static IEnumerable<FigureSample> All =>
        Config<BlockEntityCfg>
            .Instance.GetDataList()
            .OrderBy(row => row.sizeY)
            .ThenBy(row => row.sizeX)
            .SelectMany(StatesOf)
            .Prepend(new(2, Hp: 5));

    public Vector2 Size => new(Block.GetConfig(CfgId).sizeX, Block.GetConfig(CfgId).sizeY);

    public Block Create()
    {
        var block = Block.Create(CfgId, new BlockInfo { State = Locked ? 0 : 1 });
        block.Hp = Hp ?? block.Hp;
        block.IsOutBoard = Locked && block is GopherBrickAttach;
        (block as NeutralResource)?.Owner = Owner;
        return block;
    }

    static IEnumerable<FigureSample> StatesOf(BlockEntityCfg row) =>
        Block.Create(row.id) switch
        {
            IShell or GopherBrickAttach => [new(row.id), new(row.id, Locked: true)],
            NeutralResource => Enumerable
                .Range(0, NeutralResController.SailCount)
                .Select(i => new FigureSample(row.id, Owner: i)),
            Brick when row.sizeX * row.sizeY == 1 => Enumerable
                .Range(0, row.hp)
                .Select(lost => new FigureSample(row.id, row.hp - lost)),
            _ => [new(row.id)],
        };
}

/// <summary>One entity's view without a board, in the cell (0, 0), and the tasks that it can be given.</summary>
public sealed class FigureStage(FigureSample sample) : Node, IBoardView
{
    public Block Block { get; } = sample.Create();
    public BaseAniController View { get; private set; } = null!;

    /// <summary>The callbacks of its tasks, in their order: "collect" and "finish".</summary>
    public List<string> Reports { get; } = [];

    protected override void OnWake()
    {
        if (Block is BrickAttach)
            Add(new Image(Sprites.TileEvent3) { Size = Sprites.TileEvent3.Size });
        View = (BaseAniController)ElementTemplates.For(Block.CfgId).Create(this);
        View.Init(Block, this);
    }

    /// <summary>The top row is cleared. When that kills the entity, all its rows are.</summary>
    public CubeAniTask Hit(int damage = 1)
    {
        var hpTo = Block.Hp - damage;
        return Hurt(hpTo, collects: hpTo == 0 && Block.CollectId != 0 ? 1 : 0);
    }

    /// <summary>A hit on a brick that stays, and gives items.</summary>
    public CubeAniTask Gives(int hpTo, int times = 1) => Hurt(hpTo, times);

    public CubeAniTask Lock(bool locked) => Task() with { BehaviorRet = new CubeAniLockData(Block.Id, locked) };

    public CubeAniTask Move(IntVector2 to) =>
        Task() with
        {
            BehaviorRet = new CubeAniMovementData(Block.Id, default, to),
        };

    public CubeAniTask Grow() => Task() with { BehaviorRet = new CubeAniSpreadData(Block.Id) };

    public CubeAniTask ChangeOwner(int owner) =>
        Task() with
        {
            BehaviorRet = new NeutralResChangeData(Block.Id, owner),
        };

    CubeAniTask Hurt(int hpTo, int collects) =>
        Task() with
        {
            ClearLineY = [0],
            CollectCallBack = collects > 0 ? () => Reports.Add("collect") : null,
            HurtRet = new()
            {
                BlockId = Block.Id,
                CfgId = Block.CfgId,
                CollectId = Block.CollectId,
                HpFrom = Block.Hp,
                HpTo = hpTo,
                IsDead = hpTo == 0,
                HurtLineY = [.. Enumerable.Range(0, hpTo == 0 ? Block.SizeY : 1)],
                CollectTimes = collects,
            },
        };

    CubeAniTask Task() => new() { FinishCallBack = () => Reports.Add("finish") };

    void IBoardView.CollectionItem(int id) { }

    void IBoardView.UpdateBlockPos(int id, IntVector2 pos) => Block.Pos = pos;

    Vector2 IBoardView.GetLocalPositionInBoard(IntVector2 blockPos) =>
        new Vector2(blockPos.x, -blockPos.y) * ChessBoard.CellSize;

    Vector2 IBoardView.GetCollectTargetPos(int targetId) => WorldPosition;

    IntVector2 IBoardView.GetCubeBasePos(int id) => Block.Pos;

    bool IBoardView.GetBlockTargetSpriteColor(int comboCount, int index, out Sprite sprite, out SKColor color)
    {
        (sprite, color) = (Sprites.TilePorcelain, SKColors.White);
        return true;
    }
}
