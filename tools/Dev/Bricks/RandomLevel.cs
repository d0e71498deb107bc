/*
 * Builds a playable level from a seed: it picks some kinds of entity, scatters them on a board,
 * and derives a goal from what has found a place. One random generator serves all steps in turn,
 * so an added, removed or moved draw changes the levels that existing seeds give.
 */
using Game.BrickBoard.Control;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;

namespace Dev.Bricks;

/// <summary>A level that can be played, of any type and with any kind of entity. A seed always gives the same.</summary>
public sealed record RandomLevel(ActivityLevelConfig Row, LevelMapCfg Map)
{
    const int Size = GameController.BoardSize;

    /// <param name="allow">The entity rows that may appear; by default all.</param>
    public static RandomLevel Make(int seed, Predicate<BlockEntityCfg>? allow = null)
    {
        var random = new Random(seed);
        // At least one row must be allowed, since GetItems throws on an empty choice.
        var rows = Config<BlockEntityCfg>.Instance.GetDataList().FindAll(allow ?? (_ => true));
        var board = new BlockBoard(Size, Size, random);
        // A few kinds at a time meet one another more often than all kinds at once.
        var kinds = random.GetItems([.. rows], random.Next(2, 12));
        // Makes 10 to 59 attempts. One that finds no room places nothing, so the level may hold
        // fewer blocks.
        for (var tries = random.Next(10, 60); tries > 0; tries--)
            TryAdd(board, Block.Create(kinds[random.Next(kinds.Length)].id), random);
        var blocks = board.GetAllBlocks();
        var map = new LevelMapCfg { Blocks = [.. blocks.Select(block => EntryOf(block, random))] };
        return new(GoalFor(blocks, random), map);
    }

    static void TryAdd(BlockBoard board, Block block, Random random)
    {
        var (x, y) = (random.Next(Size), random.Next(Size));
        // Anything that isn't a brick gets a plain brick laid first, to have something to sit on.
        // If the place is taken, the attachment below can still go onto the brick already there.
        if (board.CanFill(x, y, block.SizeX, block.SizeY))
            board.AddBrick(x, y, block as Brick ?? (Brick)Block.Create(Block.PlainCfgId));
        if (block is BrickAttach attach && board.CanBrickAttachFill(x, y, attach.SizeX, attach.SizeY))
            board.AddBrickAttach(x, y, attach);
    }

    static BlockInfo EntryOf(Block block, Random random)
    {
        var entry = BlockInfo.At(block.PosX, block.PosY, block.CfgId, block.BlockType);
        // Draws 0 or 1, so entities with a locked state appear both ways.
        entry.State = random.Next(2);
        return entry;
    }

    static ActivityLevelConfig GoalFor(Block[] blocks, Random random)
    {
        // Counts the blocks for each of up to three collectables, so the goal asks for no more
        // than there are blocks. Two blocks with id 4 and one with id 7 give "4:2,7:1".
        var targets = blocks.Where(block => block.CollectId > 0).CountBy(block => block.CollectId).Take(3).ToList();
        var spreading = blocks.OfType<SpreadBrickAttach>().FirstOrDefault();
        // The arms are tried in order. A draw of 0 or 1 becomes Clear if something spreads, else
        // Collect if there are targets, else falls through to Score, as 4 does.
        var (type, score, collection) = random.Next(5) switch
        {
            <= 1 when spreading != null => (EActivityLevelType.Clear, "", $"{spreading.CfgId}"),
            <= 1 when targets.Count > 0 => (
                EActivityLevelType.Collect,
                "",
                string.Join(',', targets.Select(target => $"{target.Key}:{target.Value}"))
            ),
            2 => (EActivityLevelType.DynamicCollect, "", $"{random.Next(3, 6)}:2,{random.Next(6, 9)}:1"),
            3 => (EActivityLevelType.Catcher, $"{random.Next(150, 400)},40,{random.Next(10, 50)}", ""),
            _ => (EActivityLevelType.Score, $"{random.Next(100, 400)}", ""),
        };
        return new()
        {
            id = 1,
            levelId = "random",
            type = (int)type,
            score = score,
            collection = collection,
            difficult = Config<ActivityBlockRuleConfig>.Instance.GetDataList()[0].difficult,
        };
    }
}
