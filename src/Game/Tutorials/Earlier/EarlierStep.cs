/*
 * Turns the comma-separated text of a tutorial row into a board, piece ids and a drop target, and
 * converts such a board into cells of 0 and 1.
 */
using System.Globalization;

namespace Game.Tutorials.Earlier;

/// <summary>The board, pieces and target that a row of the earlier tutorials writes as text.</summary>
public sealed record EarlierStep(bool[,] Board, int[] BlockIds, IntVector2 DropTo)
{
    public static EarlierStep Parse(NewGuideConfig row)
    {
        var cells = row.playground.Split(',');
        var board = new bool[row.size, row.size];
        // Cells run row by row: at size 8, index 10 is row 1, column 2. Missing cells stay empty
        // and surplus ones are ignored.
        for (var i = 0; i < Math.Min(cells.Length, board.Length); i++)
            board[i / row.size, i % row.size] = cells[i] == "1";
        // Needs at least two numbers; fewer throw on the next line.
        var target = Numbers(row.drop_to);
        return new(board, Numbers(row.block_id), new(target[0], target[1]));
    }

    internal static int[,] ToCells(bool[,] board)
    {
        var cells = new int[board.GetLength(0), board.GetLength(1)];
        for (var row = 0; row < board.GetLength(0); row++)
        for (var column = 0; column < board.GetLength(1); column++)
            cells[row, column] = board[row, column] ? 1 : 0;
        return cells;
    }

    static int[] Numbers(string list) =>
        Array.ConvertAll(list.Split(','), static number => int.Parse(number, CultureInfo.InvariantCulture));
}
