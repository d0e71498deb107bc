/*
 * Tests a level's row, its map and a saved attempt against the entity and piece tables, without
 * touching the running game. FindFault checks the level type, then the map, then the goal, and
 * returns the first fault as text for the log. Accept turns that into a yes or no and a toast, and
 * CanResume asks the same kind of questions of a saved attempt. Both layouts go through
 * LayoutFault, which places the entities on a scratch board.
 */
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Saves;

namespace Game.BrickBoard.Control;

/// <summary>Finds broken level data before it is played. Most of it would count as won at once, reward included.</summary>
public static class LevelCheck
{
    /// <summary>Returns false for a broken level, after logging why and telling the player.</summary>
    public static bool Accept(ActivityLevelConfig row, LevelMapCfg map)
    {
        if (FindFault(row, map) is not { } fault)
            return true;
        D.Error(fault);
        UIManager.Instance.ShowDialogAsync(
            UIType.Toast,
            new ToastUiArg { Param = App.Current.Terms[TextString.ui_event_level_broken] },
            audioType: GameAudioType.None
        );
        return false;
    }

    /// <summary>Returns null when the level can be played.</summary>
    public static string? FindFault(ActivityLevelConfig row, LevelMapCfg map)
    {
        var goal = new LevelGoal(row);
        if (!Enum.IsDefined(goal.Type))
            return $"Level:{row.levelId} has unknown level type {row.type}";
        // The map is checked first because the goal check of a clear level reads the map's
        // entities, which must not contain null.
        return (MapFault(map) ?? GoalFault(goal, map)) is { } fault ? $"Level:{row.levelId} {fault}" : null;
    }

    /// <summary>A saved attempt may be damaged, or older than the tables. Then the level starts from its map.</summary>
    public static bool CanResume(ActivityLevelConfig row, ActivityGameData saved)
    {
        var targets = new LevelGoal(row).NewTargets().Select(target => target.Id);
        var isSound =
            saved.RoundData.Round > 0
            && saved.Collections.Select(target => target.Id).SequenceEqual(targets)
            && saved.Slots.Append(saved.Holder).All(IsKnown)
            && LayoutFault(saved.Board.Blocks) == null
            && saved.Board.OutBoardBlocks.TrueForAll(entry => Has(entry, EBlockLogicType.GopherBrickAttach));
        if (!isSound)
            App.Current.Log.Warn($"The saved attempt at level {row.levelId} cannot be resumed.");
        return isSound;
    }

    /// <summary>
    /// An empty slot passes without its id or elements being looked at.
    /// </summary>
    static bool IsKnown(SlotData slot) =>
        slot.IsEmpty || Pieces.Exists(slot.OrignId) && slot.Elements.Values.All(CanBeCarried);

    static string? MapFault(LevelMapCfg map)
    {
        // This is how an unreadable map arrives. A level with a bare board is written as an empty grid.
        if (map is { IsVersion2: true, Blocks: [], GenerateBlocks: [] })
            return "has no map";
        // Has to precede the checks below, which read the members of each entity.
        if (map.Blocks.Contains(null!) || map.Grid?.Contains(null!) == true)
            return "has a null in its map";
        if (!map.GenerateBlocks.TrueForAll(CanBeDealt))
            return "has a designed round with too many or unknown pieces";
        // An unknown id gives a null row, and null differs from each type number, so one
        // comparison finds both unknown and mistyped entities.
        return Entities(map).FirstOrDefault(entry => Row(entry.CfgId)?.block_type != entry.BlockType) is { } wrong
            ? $"has an entity {wrong.CfgId} that is unknown or not of type {wrong.BlockType}"
            : LayoutFault(Entities(map));
    }

    /// <summary>
    /// A round without piece ids passes, and an id of 0 or less needs no known piece.
    /// </summary>
    static bool CanBeDealt(GenerateBlock? round) =>
        round?.block_id is not { } ids
        || ids.Length <= ActivityGameData.SlotCount && ids.All(id => id <= 0 || Pieces.Exists(id));

    /// <summary>Lays the entities out on a board of its own, bricks first.</summary>
    static string? LayoutFault(IEnumerable<BlockInfo> entries)
    {
        var board = new BlockBoard(GameController.BoardSize, GameController.BoardSize);
        foreach (var entry in entries.OrderBy(entry => Row(entry.CfgId)?.block_type))
        {
            var (x, y) = (entry.PosX, entry.PosY);
            // An unknown id gives no block, so it matches neither branch and ends in the fault
            // below. Each entity is added before the next is tested, so they are checked against
            // each other as well.
            var block = Row(entry.CfgId) == null ? null : Block.Create(entry.CfgId);
            if (block is Brick brick && board.CanFill(x, y, brick.SizeX, brick.SizeY))
                board.AddBrick(x, y, brick);
            else if (block is BrickAttach attach && board.CanBrickAttachFill(x, y, attach.SizeX, attach.SizeY))
                board.AddBrickAttach(x, y, attach);
            else
                return $"has no room for entity {entry.CfgId} at ({x}, {y})";
        }
        board.Clear();
        return null;
    }

    /// <summary>
    /// The texts "200,0,10" of a catcher level pass the first test, as 200 is above 0, but fail the
    /// second: the catcher also starts at 0, and IsFailure counts a tie as caught. A score that is
    /// not a number reads as 0 and fails the first.
    /// </summary>
    static string? GoalFault(LevelGoal goal, LevelMapCfg map) =>
        goal.Type switch
        {
            EActivityLevelType.Score or EActivityLevelType.Catcher when goal.TargetScore <= goal.StartScore =>
                "has no score to reach",
            EActivityLevelType.Catcher when goal.StartScore <= 0 => "starts with the player already caught",
            EActivityLevelType.Collect
            or EActivityLevelType.DynamicCollect
                when goal.NewTargets().Any(target => target.Id <= 0 || target.NeedCount <= 0) =>
                "has a target without id or count",
            EActivityLevelType.DynamicCollect when !goal.NewTargets().All(target => CanBeCarried(target.Id)) =>
                "has a target that no piece can carry",
            EActivityLevelType.Clear when !Entities(map).Any(entry => Has(entry, EBlockLogicType.SpreadBrickAttach)) =>
                "has nothing to clear",
            _ => null,
        };

    /// <summary>
    /// The entity must fill a single cell, because a piece holds its elements by cell, and must
    /// name itself as its target.
    /// </summary>
    static bool CanBeCarried(int cfgId) =>
        Row(cfgId) is { block_type: (int)EBlockType.Brick, sizeX: 1, sizeY: 1 } row && row.target_id == cfgId;

    /// <summary>
    /// False for an unknown id, since a null row equals no logic number.
    /// </summary>
    static bool Has(BlockInfo entry, EBlockLogicType logic) => Row(entry.CfgId)?.logic_id == (int)logic;

    /// <summary>
    /// Entries whose type is not in EBlockType are dropped here, so the checks built on this
    /// neither report them nor lay them out.
    /// </summary>
    static IEnumerable<BlockInfo> Entities(LevelMapCfg map) =>
        map.Entities(GameController.BoardSize, GameController.BoardSize)
            .Where(entry => Enum.IsDefined((EBlockType)entry.BlockType));

    static BlockEntityCfg? Row(int cfgId) => Config<BlockEntityCfg>.Instance.GetData(cfgId);
}
