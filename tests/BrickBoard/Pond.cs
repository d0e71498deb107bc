/*
 * Names the rows of the entity table that tests use and turns short lists of entities into boards.
 * At makes one entity and Cover one for each accepted cell, and BoardOf loads them in the given
 * order onto a board of 10 by 10.
 */
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;

namespace Tests.BrickBoard;

/// <summary>The entity rows by their looks, and a short way to write maps.</summary>
static class Pond
{
    public const int Plain = 1;
    public const int Slab = 9;
    public const int Rabbit = 10;
    public const int Ice = 11;
    public const int ThickIce = 12;
    public const int Ladybird = 15;
    public const int Otter = 17;
    public const int Moss = 19;
    public const int WideSlab = 21;
    public const int Koi = 24;
    public const int Jelly = 28;
    public const int Turtle = 30;
    public const int Lotus = 31;
    public const int Lantern = 33;
    public const int Clam = 34;
    public const int Boat = 35;
    public const int Hive = 36;

    /// <summary>
    /// Takes the block type from the entity's row, so the tables have to be loaded before a map is
    /// written.
    /// </summary>
    public static BlockInfo At(int x, int y, int cfgId) =>
        BlockInfo.At(x, y, cfgId, (EBlockType)Block.GetConfig(cfgId).block_type);

    /// <summary>
    /// Sets no rows, so LoadFromMap takes the entities from Blocks and not from a grid.
    /// </summary>
    public static LevelMapCfg Map(params IEnumerable<BlockInfo> entities) => new() { Blocks = [.. entities] };

    /// <summary>Bricks on every cell that the filter accepts.</summary>
    public static IEnumerable<BlockInfo> Cover(Func<int, int, bool> accepts, int cfgId = Plain) =>
        from x in Enumerable.Range(0, 10)
        from y in Enumerable.Range(0, 10)
        where accepts(x, y)
        select At(x, y, cfgId);

    public static BoardHandler BoardOf(params IEnumerable<BlockInfo> entities)
    {
        var board = new BoardHandler(10, 10);
        board.LoadFromMap(Map(entities));
        return board;
    }
}
