/*
 * Keeps a second copy of the board that changes only through result records, so a missing or wrong
 * record shows as a difference. Init takes over the start of a level, PlayFillAnim and
 * PlayBehaviorResult apply the records of each move, and AssertMatches compares the copy with the
 * board and the saved data. Records have to arrive in the order of play, because old points and
 * places are checked before they are replaced.
 */
using Dev.Bricks;
using Game.BrickBoard.Control;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;
using Game.BrickBoard.Saves;

namespace Tests.BrickBoard;

/// <summary>A view that knows the board only from the result records, as the real one does.</summary>
sealed class ResultLedger : HeadlessBoard
{
    /// <param name="IsLocked">For a gopher: off the board.</param>
    public readonly record struct Entity(IntVector2 Pos, int Hp, bool IsLocked)
    {
        public static Entity Of(Block block) =>
            new(block.Pos, block.Hp, (block as IShell)?.IsLocked ?? block.IsOutBoard);
    }

    readonly Dictionary<int, Entity> entities = [];
    readonly Dictionary<int, int> collected = [];
    int score;
    int catcherScore;

    /// <summary>
    /// Init does not clear this, so it gathers rows over all levels.
    /// </summary>
    public HashSet<int> HurtRows { get; } = [];

    public override void Init(
        Dictionary<int, Brick> bricks,
        Dictionary<int, BrickAttach> brickAttaches,
        Dictionary<int, Block> outBoardBlocks,
        GameRecord gameRecord,
        IActivityPlayer player
    )
    {
        entities.Clear();
        collected.Clear();
        (score, catcherScore) = (gameRecord.GameData.Score, gameRecord.GameData.CatchScore);
        Add([.. bricks.Values, .. brickAttaches.Values, .. outBoardBlocks.Values]);
    }

    void Add(List<Block> blocks)
    {
        // Starts from the full points of the row, because the block may already have been hurt by
        // the time its record is read. A level loaded with damaged entities would therefore not
        // match. A repeated id throws.
        foreach (var block in blocks)
            entities.Add(block.Id, Entity.Of(block) with { Hp = block.Cfg.hp });
    }

    public override void PlayFillAnim(FillResult ret)
    {
        // New entities go in first, since the hurts below may already name them.
        Add(ret.AddList);
        score += ret.AddedScore;
        // This score comes as a total, while the other is added up from its steps and then
        // checked.
        catcherScore = ret.CatcherScore;
        Assert.True(score == ret.Score);
        foreach (var (id, hurt) in ret.BlockHurts)
        {
            Assert.True(entities[id].Hp == hurt.HpFrom);
            entities[id] = entities[id] with { Hp = hurt.HpTo };
            collected[hurt.CollectId] = collected.GetValueOrDefault(hurt.CollectId) + hurt.CollectCount;
            HurtRows.Add(hurt.CfgId);
            // Has to run before a dead entity is removed, because it looks the entity up by id.
            Apply(hurt.HurtBehavior);
            if (hurt.IsDead)
                entities.Remove(id);
        }
    }

    public override void PlayBehaviorResult(BehaviorResult ret)
    {
        Add(ret.AddList);
        ret.Behaviors.ForEach(Apply);
    }

    void Apply(BlockBehaviorRet? behavior)
    {
        if (behavior is EntityLockRet flip)
            entities[flip.Id] = entities[flip.Id] with { IsLocked = flip.LockState };
        if (behavior is not CommonMovementRet move)
            return;
        Assert.True(entities[move.Id].Pos == move.From);
        entities[move.Id] = entities[move.Id] with { Pos = move.To };
        // An attachment gets no movement record of its own here, so it follows the brick that
        // carries it.
        if (move.CarriedId is { } carried)
            entities[carried] = entities[carried] with { Pos = move.To };
    }

    public void AssertMatches(BlockBoard board, ActivityGameData data)
    {
        var blocks = board.GetAllBlocks();
        // With equal counts and each block found below, the ledger cannot hold an entity that the
        // board has lost.
        Assert.Equal((blocks.Length, data.Score, data.CatchScore), (entities.Count, score, catcherScore));
        Assert.Null(Array.Find(blocks, block => entities[block.Id] != Entity.Of(block)));
        // A target that nothing was collected for is missing from the table and counts as 0.
        Assert.Null(data.Collections.Find(target => target.Collected != collected.GetValueOrDefault(target.Id)));
    }
}
