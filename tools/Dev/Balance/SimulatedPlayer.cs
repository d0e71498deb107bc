/*
 * Plays whole games on the rules alone, with a planner choosing each placement. Play resets the
 * grid and score, then deals sets and lets PlaySet place them until none of the pieces left fits.
 * The best score and the fast flag carry over, so the order of the games on one instance matters.
 */
using Game.Board.Grid;
using Game.Board.Pieces;

namespace Dev.Balance;

/// <summary>Plays one game after another in one mode, without rotation, magnet, holder or revival.</summary>
sealed class SimulatedPlayer(bool hard, MovePlanner planner)
{
    readonly RulesOnlyGame rules = new(hard);
    readonly Dictionary<int, Placement[]> placements = [];
    FillResult fill = new();
    int best;
    bool fast;

    public SimulatedGame Play()
    {
        rules.Grid.SetGridData(new int[Bitboard.Side, Bitboard.Side]);
        rules.Scores.CurScore = 0;
        rules.Scores.PrevBestScore = best;
        var game = new SimulatedGame { IsFirst = best == 0 };
        do rules.Deal(fast);
        while (PlaySet(game));

        game.Score = rules.Scores.CurScore;
        game.FillRate = rules.Grid.FillRate();
        best = Math.Max(best, game.Score);
        // A game that lasts at least fast_mode seconds makes the next one fast. A fast game always
        // clears the flag, so two never follow each other.
        fast = !fast && game.Seconds >= ConstantsConfig.Instance.fast_mode;
        return game;
    }

    /// <summary>Returns false when a piece is left that fits nowhere.</summary>
    bool PlaySet(SimulatedGame game)
    {
        for (var left = rules.Slots.GetSlotBlocks(); left.Length > 0; left = rules.Slots.GetSlotBlocks())
        {
            var board = Bitboard.Filled(rules.Grid.GetBoardData());
            // The planner looks ahead over all pieces left, but only its first move is played
            // before it plans again.
            if (planner.Choose(board, Array.ConvertAll(left, PlacementsOf)) is not { } move)
                return false;
            var id = left[move.Slot];
            var piece = rules.Solver.GetBlockById(id);
            rules.Grid.Fill(piece.At(move.Placement.Anchor), ref fill);
            // move.Slot is an index into the pieces left, not into the slots, so the slot is found
            // by its piece id.
            rules.Slots.UpdateSlot(Array.FindIndex(rules.Slots.Slots, slot => slot.BlockId == id), BlockSlot.ID_EMPTY);

            var lines = fill.ClearCount;
            // A piece of length 5 that clears 3 lines scores 2 * (5 + 30) = 70; without a cleared
            // line it scores 5.
            rules.Scores.CurScore += Math.Max(1, lines - 1) * (piece.Length + 10 * lines);
            game.Pieces++;
            game.Lines += lines;
            if (lines >= 3)
                game.GreatClears++;
        }
        return true;
    }

    Placement[] PlacementsOf(int id) =>
        placements.GetValueOrDefault(id) ?? (placements[id] = Placement.AllOf(rules.Solver.GetBlockById(id)));
}
