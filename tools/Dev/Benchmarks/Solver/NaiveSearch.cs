using Game.Board.Pieces;

namespace Dev.Benchmarks.Solver;

/// <summary>The reference solver: finds where a piece fits and what it clears by trying every empty cell.</summary>
public sealed class NaiveSearch
{
    public List<IntVector2> Anchors { get; } = new(100);

    /// <summary>The lines that each of the anchors clears.</summary>
    public List<int> Lines { get; } = new(100);
    public int ClearSum { get; private set; }
    public int Best { get; private set; }
    public IntVector2 BestAnchor { get; private set; }

    public void Run(int[,] cells, NaiveBoard board, Block block)
    {
        Anchors.Clear();
        Lines.Clear();
        ClearSum = -1;
        Best = -1;
        BestAnchor = IntVector2.zero;
        for (var row = 0; row < cells.GetLength(0); row++)
        for (var column = 0; column < cells.GetLength(1); column++)
        {
            if (cells[row, column] > 0)
                continue;
            var lines = board.Try(block.At(new(row, column)));
            if (lines < 0)
                continue;
            Anchors.Add(new(row, column));
            Lines.Add(lines);
            ClearSum = Math.Max(0, ClearSum) + lines;
            if (lines > Best)
            {
                Best = lines;
                BestAnchor = new(row, column);
            }
        }
    }
}
