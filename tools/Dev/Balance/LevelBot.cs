using Dev.Bricks;
using Game.Board.Grid;
using Game.BrickBoard.Control;
using Game.BrickBoard.Rules;

namespace Dev.Balance;

/// <summary>Plays event levels towards their goal. It turns or parks a piece only when nothing fits.</summary>
public sealed class LevelBot(PlayerSkill skill, int seed)
{
    /// <summary>An attempt that takes longer counts as given up.</summary>
    public const int MaxMoves = 300;

    readonly MovePlanner planner = new(skill, new Random(seed));
    readonly Dictionary<int, Placement[]> placements = [];
    HeadlessLevel Level => field ??= new();

    /// <summary>Plays one attempt through the real controller. Returns the moves of a win, or null for a loss.</summary>
    public int? Play(ActivityLevelConfig row, LevelMapCfg map)
    {
        if (!Level.Start(row, map))
            return null;
        var moves = 0;
        for (; Level.Outcome == null && moves < MaxMoves; moves++)
            Level.Play(Choose(Level.Controller));
        return Level.Controller.IsSuccess() ? moves : null;
    }

    /// <summary>For a level that is not decided yet.</summary>
    public BrickMove Choose(GameController game)
    {
        var offered = new List<Placement[]>();
        for (var index = 0; game.SlotHandler.GetSlot(index) is { } slot; index++)
            offered.Add(slot.IsEmpty ? [] : PlacementsOf(slot.Id));
        var aim = LevelAim.Of(game, out var filled);
        return planner.Choose(filled, [.. offered], aim) is { } move
            ? new(move.Slot, move.Placement.Anchor)
            : BrickMove.Turn(game) ?? new(offered.FindIndex(static places => places.Length > 0), Cell: null);
    }

    Placement[] PlacementsOf(int pieceId)
    {
        if (placements.TryGetValue(pieceId, out var known))
            return known;
        var cells = Pieces.Cells(pieceId);
        return placements[pieceId] = [
            .. from x in Enumerable.Range(0, Bitboard.Side)
            from y in Enumerable.Range(0, Bitboard.Side)
            where cells.All(cell => (uint)(x + cell.x) < Bitboard.Side && (uint)(y + cell.y) < Bitboard.Side)
            let covered = cells.Aggregate(UInt128.Zero, (all, cell) => all | Bitboard.Cell(y + cell.y, x + cell.x))
            select new Placement(new(x, y), covered),
        ];
    }
}
