/*
 * Replaces rows in the game's Config tables with small sets that tests choose. The tables are
 * shared through Config<T>.Instance, so new rows are seen by code that reads the table afterwards
 * and stay until they are replaced. SetTurningPieces describes the same turns in two tables, which
 * have to agree.
 */
namespace Tests.Board;

/// <summary>Gives the running game tables of the test's own.</summary>
static class TestTables
{
    /// <summary>
    /// Clears and refills both the list and the lookup by id, because readers use either one. The
    /// ids must differ, as they are the keys of the lookup.
    /// </summary>
    public static void Set<T>(params T[] rows)
        where T : TableVO
    {
        var table = Config<T>.Instance;
        table.GetDataList().Clear();
        table.GetDataSet().Clear();
        table.GetDataList().AddRange(rows);
        foreach (var row in rows)
            table.GetDataSet().Add(row.id, row);
    }

    /// <summary>
    /// The value is the number of cells, counted from the pairs in the text: "0:0,1:0,2:0" gives 3.
    /// The rates are equal, so none of them sets a piece apart.
    /// </summary>
    public static NormalBlockConfig Piece(int id, string shape, BlockType type = BlockType.All) =>
        new()
        {
            id = id,
            shape = shape,
            type = type,
            value = shape.Split(',').Length,
            rate_level1 = 1,
            rate_level2 = 1,
            rate_level3 = 1,
            rate_level4 = 1,
            rate_level5 = 1,
        };

    /// <summary>A single cell, a bar of three and a corner, with all their turns.</summary>
    public static void SetTurningPieces()
    {
        // block_rotate names the piece after one turn: the corner goes 111, 114, 113, 112 and back
        // to 111, the bar swaps between 104 and 105, and the single cell names itself.
        Set<BlockShapeConfig>(
            new()
            {
                id = 101,
                block_rotate = 101,
                shape = "0:0",
            },
            new()
            {
                id = 104,
                block_rotate = 105,
                shape = "0:0,1:0,2:0",
            },
            new()
            {
                id = 105,
                block_rotate = 104,
                shape = "0:0,0:1,0:2",
            },
            new()
            {
                id = 111,
                block_rotate = 114,
                shape = "0:0,1:0,0:1",
            },
            new()
            {
                id = 114,
                block_rotate = 113,
                shape = "0:0,1:0,1:1",
            },
            new()
            {
                id = 113,
                block_rotate = 112,
                shape = "1:0,0:1,1:1",
            },
            new()
            {
                id = 112,
                block_rotate = 111,
                shape = "0:0,0:1,1:1",
            }
        );
        // A chain starts with its own piece and follows block_rotate, so the index is the number
        // of turns: entry 2 of 111 is 113.
        Set<BlockRotateChainConfig>(
            new() { id = 101, chain = [101] },
            new() { id = 104, chain = [104, 105] },
            new() { id = 105, chain = [105, 104] },
            new() { id = 111, chain = [111, 114, 113, 112] },
            new() { id = 114, chain = [114, 113, 112, 111] },
            new() { id = 113, chain = [113, 112, 111, 114] },
            new() { id = 112, chain = [112, 111, 114, 113] }
        );
    }
}
