using Game.Board.Pieces;

namespace Game.Board.Grid;

/// <summary>The rules of one board: what fits, what a move clears, and the magnet.</summary>
public sealed partial class GameGridHandler(int gridSize) : GameGridDataManager(gridSize), IPropHandler
{
    /// <summary>
    /// Puts the piece on the board and clears what it completes. When it does not fit, nothing changes.
    /// </summary>
    public bool Fill(Block block, ref FillResult fillResult)
    {
        if (!Fits(block, out var filled))
            return false;
        var full = FullLines.Of(filled, Length);
        Commit(block, full);
        fillResult.RecordMove(full, GetBoardData());
        return true;
    }

    /// <summary>Previews a move: the result says what would be cleared, and the board stays unchanged.</summary>
    public bool TryFill(Block block, ref FillResult fillResult)
    {
        if (!Fits(block, out var filled))
            return false;
        fillResult.RecordPreview(FullLines.Of(filled, Length), GetBoardData());
        return true;
    }

    public bool TryFill(Block block) => Fits(block, out _);

    /// <summary>
    /// Returns the number of lines that the piece clears, -1 when it does not fit, or -2 when its rotation cannot be
    /// paid for.
    /// </summary>
    public int Fill(Block block, bool isRotated, bool modify)
    {
        if (!Fits(block, out var filled))
            return -1;
        if (isRotated && modify && !BoardHost.Current.TryPayForRotation())
            return -2;
        var full = FullLines.Of(filled, Length);
        if (modify)
            Commit(block, full);
        return full.Count;
    }

    /// <param name="filled">The filled cells with those of the piece.</param>
    bool Fits(Block block, out UInt128 filled)
    {
        filled = Filled;
        foreach (var offset in block.Offsets)
        {
            var (row, column) = block.Position + offset;
            if (!OnBoard(row, column))
                return false;
            var cell = Bitboard.Cell(row, column);
            if ((filled & cell) != 0)
                return false;
            filled |= cell;
        }
        return true;
    }

    // The lines were all found before any is cleared: a cell where a row and a column cross loses two clears.
    void Commit(Block block, FullLines full)
    {
        SaveToTemp();
        var cells = GetBoardData();
        foreach (var offset in block.Offsets)
        {
            var (row, column) = block.Position + offset;
            cells[row, column] = 1;
        }
        for (var row = 0; row < Length; row++)
        for (var column = 0; column < Length; column++)
        {
            var clears = (full.HasRow(row) ? 1 : 0) + (full.HasColumn(column) ? 1 : 0);
            cells[row, column] -= Math.Min(clears, Math.Max(0, cells[row, column]));
        }
    }

    bool OnBoard(int row, int column) => (uint)row < (uint)Length && (uint)column < (uint)Length;

    /// <summary>True when the magnet would move something: a filled cell lies above an empty one.</summary>
    public bool IsFit(PropType type) => (Filled & Free >> Bitboard.Side) != 0;

    public object? ResponseToProp(PropType type) => type == PropType.Magnet ? MagnetTheBlocks() : null;

    public MagnetResult MagnetTheBlocks()
    {
        var result = MagnetRule.Apply(GetBoardData());
        SaveToTemp();
        return result;
    }
}
