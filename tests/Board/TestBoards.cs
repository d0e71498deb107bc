using Game.Board.Pieces;

namespace Tests.Board;

/// <summary>Boards and pieces for the tests.</summary>
static class TestBoards
{
    /// <summary>Rows of digits; a dot is an empty cell. What is not written is empty.</summary>
    public static int[,] Read(params string[] rows)
    {
        var cells = new int[10, 10];
        for (var row = 0; row < rows.Length; row++)
        for (var column = 0; column < rows[row].Length; column++)
            if (rows[row][column] != '.')
                cells[row, column] = rows[row][column] - '0';
        return cells;
    }

    /// <summary>Full lines, wood and nearly full lines come up often.</summary>
    public static int[,] Random(Random chance, int size = 10)
    {
        var cells = new int[size, size];
        var crowded = chance.NextDouble();
        var wood = chance.Next(3) == 0;
        for (var row = 0; row < size; row++)
        {
            var filled = chance.Next(4) == 0 ? .95 : crowded;
            for (var column = 0; column < size; column++)
                if (chance.NextDouble() < filled)
                    cells[row, column] = wood ? chance.Next(1, 4) : 1;
        }
        return cells;
    }

    /// <summary>Cells around the anchor, which need not be one of them.</summary>
    public static Block Piece(Random chance)
    {
        var cells = new HashSet<IntVector2>();
        for (var n = chance.Next(1, 7); n > 0; n--)
            cells.Add(new(chance.Next(-1, 4), chance.Next(-1, 4)));
        return new([.. cells]);
    }
}
