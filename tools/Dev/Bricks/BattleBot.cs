/*
 * Finds a move by trying the piece of each filled slot on every cell and adding up, for each
 * column and row it would touch, the line's worth times the piece's gain there. The highest sum
 * wins, and the first one found wins a tie.
 */
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;
using Game.Legacy.Battle;

namespace Dev.Bricks;

/// <summary>Chooses the running player's move so that a battle ends soon, whoever wins it.</summary>
public static class BattleBot
{
    /// <summary>Returns null when the player must pass.</summary>
    public static (int SlotIndex, IntVector2 Cell)? Choose(BattleController battle)
    {
        var board = battle.BoardHandler.Board;
        var (columns, rows) = LineWorth(battle);
        (int, IntVector2)? best = null;
        var bestValue = int.MinValue;
        foreach (
            var (index, slot) in battle.PlayerHandler.RunningPlayer.Slots.Index().Where(slot => !slot.Item.IsEmpty)
        )
        {
            var cells = Pieces.Cells(slot.Id);
            for (var x = 0; x < board.XLength; x++)
            for (var y = 0; y < board.YLength; y++)
            {
                // The loops also try places where the piece sticks out, so this relies on CanFill
                // to refuse cells beyond the edge.
                if (!cells.All(cell => board.CanFill(x + cell.x, y + cell.y, 1, 1)))
                    continue;
                var value =
                    cells
                        .CountBy(cell => x + cell.x)
                        .Sum(line => columns[line.Key] * Gain(board.Lines.FreeInColumn(line.Key), line.Value))
                    + cells
                        .CountBy(cell => y + cell.y)
                        .Sum(line => rows[line.Key] * Gain(board.Lines.FreeInRow(line.Key), line.Value));
                if (value > bestValue)
                    (best, bestValue) = ((index, new(x, y)), value);
            }
        }
        return best;
    }

    /// <summary>
    /// Filling the last free cells gives 1000. Otherwise, 2 cells in a line with 8 free give 200 /
    /// 7 = 28 in whole numbers. A piece that fits never fills more than is free, so the divisor is
    /// at least 1.
    /// </summary>
    static int Gain(int free, int filled) => free == filled ? 1000 : 100 * filled / (free - filled + 1);

    /// <summary>What clearing each line is worth. Where only a full board ends the game, it is worth less than nothing.</summary>
    static (int[] Columns, int[] Rows) LineWorth(BattleController battle)
    {
        var plain = battle.BattleType is EBattleType.Survival or EBattleType.CollectBestScore ? -1 : 1;
        int[] columns = [.. Enumerable.Repeat(plain, BattleController.BoardSize)];
        int[] rows = [.. columns];
        // A lamp replaces the worth of its column and row, so completing a line through a locked
        // one counts 4 * 1000. Where lamps share a line, the last one decides.
        foreach (var lamp in battle.BoardHandler.GetAllBrick().Values.OfType<LampBulb>())
            columns[lamp.PosX] = rows[lamp.PosY] = lamp.IsLocked ? 4 : -4;
        return (columns, rows);
    }
}
