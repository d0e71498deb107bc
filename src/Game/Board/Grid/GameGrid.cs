namespace Game.Board.Grid;

/// <summary>
/// The cells of one board, [row, column]. 0 is an empty cell; a filled one says how many clears it still needs.
/// </summary>
public sealed class GameGrid(int size)
{
    public int[,] Data { get; } = new int[size, size];

    /// <summary>The copy on which a move is tried before it is made.</summary>
    internal int[,] Scratch { get; } = new int[size, size];

    /// <summary>The board before the last move.</summary>
    internal int[,] Undo { get; } = new int[size, size];

    /// <summary>The full lines of the last move that was tried, whether or not it was then made.</summary>
    internal FullLines TriedLines { get; set; }

    /// <summary>The full lines of the last move that was made.</summary>
    internal FullLines ClearedLines { get; set; }
}
