namespace Game.Board.Grid;

/// <summary>The result of using the magnet, for the view to animate. Cells are (row, column).</summary>
public sealed class MagnetResult
{
    public bool Result;

    /// <summary>The full rows it cleared, from the bottom up.</summary>
    public readonly List<int> ClearRows = [];

    /// <summary>Where each cell fell from and to.</summary>
    public readonly Dictionary<(int, int), (int, int)> DownByMagnet = [];

    /// <summary>Where each remaining cell fell from and to after the rows were cleared.</summary>
    public readonly Dictionary<(int, int), (int, int)> DownAfterClear = [];

    /// <summary>The board as it was before.</summary>
    public int[,] GridSnapshot = new int[0, 0];
}
