using Game.BrickBoard.Control;
using Game.BrickBoard.Rules;

namespace Dev.Bricks;

/// <param name="Cell">Where the piece's cell (0, 0) goes, as column and row; null parks the piece.</param>
public readonly record struct BrickMove(int SlotIndex, IntVector2? Cell)
{
    /// <summary>The piece stays in its slot and is turned once.</summary>
    public bool IsTurn { get; init; }

    /// <summary>Turns a piece towards a place where it fits. Returns null when there is none, or no rotate mode.</summary>
    public static BrickMove? Turn(GameController game)
    {
        for (var index = 0; game.SlotHandler.GetSlot(index) is { } slot; index++)
            if (slot.CanRotate && Pieces.Chain(slot.Id)?.Exists(game.StateHandler.CanPut) == true)
                return new(index, null) { IsTurn = true };
        return null;
    }
}

/// <summary>
/// Clears as many lines as one move can, and otherwise fills the fullest lines. It turns a piece only when none fits.
/// </summary>
public static class SimplePlayer
{
    /// <summary>Returns null when no move is left.</summary>
    public static BrickMove? Choose(GameController game)
    {
        var slots = game.SlotHandler;
        BrickMove? best = null;
        var bestValue = int.MinValue;
        for (var index = 0; slots.GetSlot(index) is { } slot; index++)
        {
            if (slot.IsEmpty)
                continue;
            // With a free holder, parking is the move of last resort.
            if (best == null && slots.GetHolder().IsEmpty)
                best = new(index, null);
            var cells = Pieces.Cells(slot.Id);
            for (var x = 0; x < GameController.BoardSize; x++)
            for (var y = 0; y < GameController.BoardSize; y++)
                if (Value(game.BoardHandler.Board, cells, x, y) is { } value && value > bestValue)
                    (best, bestValue) = (new(index, new(x, y)), value);
        }
        return best ?? BrickMove.Turn(game);
    }

    /// <summary>Returns null where the piece does not fit.</summary>
    static int? Value(BlockBoard board, (int x, int y)[] cells, int x, int y)
    {
        foreach (var (dx, dy) in cells)
            if (!board.CanFill(x + dx, y + dy, 1, 1))
                return null;
        var value = 0;
        foreach (var (dx, dy) in cells)
        {
            var freeInColumn = board.Lines.FreeInColumn(x + dx);
            var freeInRow = board.Lines.FreeInRow(y + dy);
            foreach (var other in cells)
            {
                freeInColumn -= other.x == dx ? 1 : 0;
                freeInRow -= other.y == dy ? 1 : 0;
            }
            value += LineValue(freeInColumn) + LineValue(freeInRow);
        }
        return value;
    }

    static int LineValue(int freeCells) => freeCells == 0 ? 1000 : 100 / (freeCells + 1);
}
