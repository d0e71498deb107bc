/*
 * Fills a board from a level map or a save, writes it back to a save, and prints it as text. Both
 * loaders go through Load, which sorts the entries by type and adds them with the handler's
 * methods. They differ in where the type comes from and in the isFromStore flag given to
 * Block.Create. Saving takes its entries from an object pool and returns those of the previous
 * save.
 */
using System.Text;
using Game.BrickBoard.Rules.Entities;

namespace Game.BrickBoard.Rules;

/// <summary>Converts between a board and its stored forms.</summary>
public static class BoardLoading
{
    public static void LoadFromMap(this BoardHandler handler, LevelMapCfg map)
    {
        handler.ClearBoard();
        var entries = map.Entities(handler.Board.XLength, handler.Board.YLength);
        Load(handler, entries, entry => entry.BlockType, isFromStore: false);
    }

    /// <summary>The board must be empty.</summary>
    public static void LoadFromBoardInfo(this BoardHandler handler, BoardInfo info)
    {
        // Saved entries have BlockType 0, so the type is looked up in the configuration by CfgId.
        Load(handler, info.Blocks, entry => Block.GetConfig(entry.CfgId).block_type, isFromStore: true);
        // The saved position is kept as well, because a block off the board may try to return
        // there.
        foreach (var entry in info.OutBoardBlocks)
            handler.Board.AddOutBoardBlock(Block.Create(entry, isFromStore: true), entry.PosX, entry.PosY);
    }

    // Bricks come first, because attachments need them.
    static void Load(
        BoardHandler handler,
        IEnumerable<BlockInfo> entries,
        Func<BlockInfo, int> typeOf,
        bool isFromStore
    )
    {
        // A lookup gives an empty sequence for a type with no entries, so the loops need no
        // checks.
        var byType = entries.ToLookup(entry => (EBlockType)typeOf(entry));
        // If Create makes another kind of block, the cast gives null, and the handler logs that
        // and skips the entry.
        foreach (var entry in byType[EBlockType.Brick])
            handler.AddBrick(entry.PosX, entry.PosY, Create(entry) as Brick);
        foreach (var entry in byType[EBlockType.BrickAttach])
            handler.AddBrickAttach(entry.PosX, entry.PosY, Create(entry) as BrickAttach);
        foreach (var entry in byType[EBlockType.CellAttach])
            handler.AddCellAttach(entry.PosX, entry.PosY, Create(entry) as CellAttach);

        Block Create(BlockInfo entry) => Block.Create(entry.CfgId, entry, isFromStore);
    }

    /// <summary>Overwrites <paramref name="info"/>, reusing its entries.</summary>
    public static void StoreTo(this BoardHandler handler, BoardInfo info)
    {
        // Both lists are emptied before any entry is taken, so the pool can hand the old ones out
        // again.
        Recycle(info.Blocks);
        Recycle(info.OutBoardBlocks);
        foreach (var brick in handler.GetAllBrick().Values)
            info.Blocks.Add(Stored(brick));
        foreach (var attach in handler.GetAllBrickAttaches().Values)
            info.Blocks.Add(Stored(attach));
        foreach (var block in handler.GetAllOutBoardBlocks().Values)
            info.OutBoardBlocks.Add(Stored(block));
    }

    static void Recycle(List<BlockInfo> entries)
    {
        entries.ForEach(ObjectPool<BlockInfo>.Release);
        // Released entries must leave the list, or a later user of the pool would share them.
        entries.Clear();
    }

    static BlockInfo Stored(Block block)
    {
        var entry = ObjectPool<BlockInfo>.Get();
        // A pooled entry can still hold values from its last use, so these two are reset before
        // the block writes its own.
        entry.State = entry.BlockType = 0;
        block.StoreTo(entry);
        return entry;
    }

    /// <summary>The entity row that is on top in each cell, one line of text a row.</summary>
    public static string ToText(this BoardHandler handler)
    {
        var board = handler.Board;
        var text = new StringBuilder();
        for (var y = 0; y < board.YLength; y++)
        {
            // An attachment hides its brick, and an empty cell counts as 0. Numbers are padded to
            // three digits, so row 7 prints as "007,".
            for (var x = 0; x < board.XLength; x++)
                text.Append($"{board.GetBlockAttach(x, y)?.CfgId ?? board.GetBrick(x, y)?.CfgId ?? 0:000},");
            text.Append('\n');
        }
        return text.ToString();
    }

    public static void LogBoard(this BoardHandler handler) => BlockCoreLog.Info(handler.ToText());
}
