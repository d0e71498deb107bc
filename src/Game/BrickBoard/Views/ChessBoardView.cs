/*
 * Translates entities and result records into calls on the chess board. PlayCubeAni copies a
 * record into a task for the cube's controller, with callbacks that report a collected item and
 * remove a dead cube; subclasses supply the collection targets and the sprites. Cubes are found by
 * entity id, so they must be added before they are animated. Hints act on the cubes themselves and
 * are remembered by id, while landing cells and tips are separate marks on the board.
 */
using Game.BrickBoard.Control;
using Game.BrickBoard.Elements;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Views;

/// <summary>
/// What every game on a <see cref="ChessBoard"/> does with it: it makes cubes of entities and animation tasks of result
/// records, and shows the marks of a drag.
/// </summary>
public abstract class ChessBoardView(ChessBoard chessBoard) : IBoardView, IBoardMarks
{
    readonly List<int> hintedIds = [];

    protected ChessBoard Board => chessBoard;

    public abstract void CollectionItem(int id);

    public abstract Vector2 GetCollectTargetPos(int targetId);

    public abstract bool GetBlockTargetSpriteColor(int comboCount, int index, out Sprite sprite, out SKColor color);

    public void UpdateBlockPos(int id, IntVector2 pos) => Board.UpdateBlockPos(id, pos);

    public Vector2 GetLocalPositionInBoard(IntVector2 blockPos) => Board.GetLocalPosWithRowCol(blockPos, new(1, 1));

    /// <summary>
    /// An id without a cube gives (0, 0), which is also the top left cell, so the result does not
    /// tell whether the cube exists.
    /// </summary>
    public IntVector2 GetCubeBasePos(int id) => Board.GetCube(id)?.Pos ?? default;

    public IntVector2 GetRowColWithWorldPos(Vector2 worldPos) => Board.GetRowColWithWorldPos(worldPos);

    public virtual Template GetPrefab(int cfgId) => ElementTemplates.For(cfgId);

    public void AddCube2ChessBoard(Block block, Template template) => Board.AddCube(block, template, this);

    protected void AddCubes(IEnumerable<Block> blocks)
    {
        // GetPrefab is virtual, so a subclass can swap the template for its own here.
        foreach (var block in blocks)
            AddCube2ChessBoard(block, GetPrefab(block.CfgId));
    }

    public void RemoveCube(int id) => Board.RemoveCube(id);

    public void SetCubeActive(int id, bool isShow) => Board.GetCube(id)?.CubeObj.Active = isShow;

    public ICubeAniController? GetAniController(int id) => Board.GetCube(id)?.CubeAniController;

    /// <summary>
    /// Null for an id without a cube, and also for a cube whose controller is not a
    /// BlockAniController.
    /// </summary>
    public BlockEffect? GetBlockEffect(int id) => (GetAniController(id) as BlockAniController)?.SelfBlockEffect;

    public bool CheckAllBlockAnimFinish() => Board.CheckAllAnimFinish();

    /// <summary>Queues one animation on an entity's cube. The task copies what it needs, because results are pooled.</summary>
    public void PlayCubeAni(
        int id,
        FillResult? fillRet,
        BlockHurtRet? hurtRet,
        BlockBehaviorRet? behaviorRet,
        bool withAudio
    )
    {
        var task = new CubeAniTask
        {
            withAudio = withAudio,
            ClearLineX = [.. fillRet?.ClearLineX ?? []],
            ClearLineY = [.. fillRet?.ClearLineY ?? []],
            HurtRet = hurtRet == null ? null : GetCubeAniHurtData(hurtRet),
            BehaviorRet = GetCubeAniBehaviorData(behaviorRet),
        };
        // The id is taken out into a local, so that the callback does not read a pooled record
        // that may hold other values by then.
        if (hurtRet is { CollectCount: > 0, CollectId: var collectId })
            task.CollectCallBack = () => CollectionItem(collectId);
        // The cube goes only when the task calls back, so that its last animation still has a view
        // to play on.
        if (hurtRet is { IsDead: true })
            task.FinishCallBack = () => RemoveCube(id);
        // Without a cube the task is dropped, and both callbacks with it.
        GetAniController(id)?.SetState(task);
        if (behaviorRet is CommonMovementRet { CarriedId: { } carriedId } move)
            Carry(carriedId, move);
    }

    // An attachment that rides on a moving brick has no record of its own, and ice and moss cannot move by themselves.
    void Carry(int id, CommonMovementRet move) =>
        GetAniController(id)
            ?.SetState(
                new() { BehaviorRet = new CubeAniRideData(id, move.To, (Gait)Block.GetConfig(move.CfgId).move) }
            );

    public static CubeAniHurtData GetCubeAniHurtData(BlockHurtRet hurtRet) =>
        new()
        {
            BlockId = hurtRet.BlockId,
            CfgId = hurtRet.CfgId,
            CollectId = hurtRet.CollectId,
            HpFrom = hurtRet.HpFrom,
            HpTo = hurtRet.HpTo,
            IsDead = hurtRet.IsDead,
            HurtLineX = [.. hurtRet.HurtLineX],
            HurtLineY = [.. hurtRet.HurtLineY],
            CollectTimes = hurtRet.CollectCount,
        };

    /// <summary>
    /// A null record and a kind that is not listed both give null, and the task then carries no
    /// behaviour. A new kind of record needs its own arm here to be animated.
    /// </summary>
    public static CubeAniBehaviorData? GetCubeAniBehaviorData(BlockBehaviorRet? behaviorRet) =>
        behaviorRet switch
        {
            CommonMovementRet move => new CubeAniMovementData(move.Id, move.From, move.To),
            CommonSpreadRet spread => new CubeAniSpreadData(spread.Id),
            EntityLockRet flip => new CubeAniLockData(flip.Id, flip.LockState),
            NeutralResChangeRet change => new NeutralResChangeData(change.Id, change.Owner, change.Color),
            _ => null,
        };

    /// <summary>The sound of that many cleared lines.</summary>
    public static GameAudioType GetCleanAudio(int count) => GameAudioType.AudioCombo1 + (Math.Clamp(count, 1, 8) - 1);

    /// <summary>Shows the piece that a pass placed, if there is one.</summary>
    protected void PlayLanding(FillResult ret)
    {
        // This also protects the board's PlayLanding, which divides by the number of blocks.
        if (ret.AddList.Count == 0)
            return;
        AudioPlayer.PlayAudio(GameAudioType.AudioBlockPutDown);
        // The cubes come first, because the board's PlayLanding looks each one up by id and throws
        // when it is missing.
        AddCubes(ret.AddList);
        Board.PlayLanding(ret.AddList);
    }

    /// <summary>Sweeps along the lines that a pass cleared, with their sound.</summary>
    protected void PlayClearedLines(FillResult ret)
    {
        // Both lists of the result are sorted in place here. Tasks queued earlier hold their own
        // copies and keep the old order.
        Board.PlayClearEffect(ret.ClearLineX, ret.ClearLineY);
        if (ret.HasClearedLine())
            AudioPlayer.PlayAudio(GetCleanAudio(ret.GetClearedLineCount()));
    }

    public void SetBlocksHint(List<int> blocksId)
    {
        ClearHintEffect();
        hintedIds.AddRange(blocksId);
        foreach (var id in hintedIds)
            GetBlockEffect(id)?.SetHint();
    }

    public void ClearHintEffect()
    {
        // A hinted cube may have been removed since, and is then skipped.
        foreach (var id in hintedIds)
            GetBlockEffect(id)?.SetDefaultImage();
        hintedIds.Clear();
    }

    public void SetBlocksCanPut(List<IntVector2> canPutPos) => Board.SetChessBoardCanPut(canPutPos);

    public void ClearCanPutEffect() => Board.SetChessBoardCanPut(null);

    public void SetBlocksTip(List<IntVector2> tipPos) => Board.SetChessBoardTip(tipPos);

    public void ClearTipEffect() => Board.SetChessBoardTip(null);

    /// <summary>The tip stays.</summary>
    public void ClearBlocksEffect()
    {
        ClearCanPutEffect();
        ClearHintEffect();
    }

    public void SetBlocksGray()
    {
        ClearBlocksEffect();
        Board.SetGray();
    }

    public void ClearBoard()
    {
        Board.ClearBoard();
        // ClearBlocksEffect leaves the tip alone, so an emptied board has to clear it separately.
        ClearTipEffect();
        ClearBlocksEffect();
    }
}
