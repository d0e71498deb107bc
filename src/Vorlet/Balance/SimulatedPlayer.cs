/*
 * Plays one player's successive games against the real rules and carries the best score and the
 * fast flag from each game to the next. Play clears the board and score, then alternates between
 * dealing a set and PlaySet, which asks the planner for one step at a time. Board, slots and
 * scores live in the rules object and are changed in place, so games must not overlap.
 */
using Game.Board.Grid;
using Game.Board.Pieces;

namespace Vorlet.Balance;

/// <summary>One player's games in a mode: no turns, magnet, holder or revival.</summary>
sealed class SimulatedPlayer(bool hard, MovePlanner player)
{
    readonly RulesOnlyGame rules = new(hard);
    readonly Dictionary<int, Placement[]> places = [];
    FillResult fill = new();
    int best;
    bool fast;

    public SimulatedGame Play()
    {
        rules.Grid.SetGridData(new int[Bitboard.Side, Bitboard.Side]);
        rules.Scores.CurScore = 0;
        rules.Scores.PrevBestScore = best;
        // Goes by the best score so far, so it has to be read before this game's score is merged
        // into it below.
        var game = new SimulatedGame { IsFirst = best == 0 };
        do rules.Deal(fast);
        while (PlaySet(game));

        game.Score = rules.Scores.CurScore;
        game.FillRate = rules.Grid.FillRate();
        best = Math.Max(best, game.Score);
        fast = !fast && game.Seconds >= ConstantsConfig.Instance.fast_mode;
        return game;
    }

    /// <summary>False when a piece is left that fits nowhere.</summary>
    bool PlaySet(SimulatedGame game)
    {
        // The remaining pieces are read anew for each step, because the last step emptied a slot;
        // an empty list means that the set is used up.
        for (var left = rules.Slots.GetSlotBlocks(); left.Length > 0; left = rules.Slots.GetSlotBlocks())
        {
            if (
                player.Choose(Bitboard.Filled(rules.Grid.GetBoardData()), Array.ConvertAll(left, PlacementsOf))
                is not { } step
            )
                return false;
            var id = left[step.Slot];
            var piece = rules.Solver.GetBlockById(id);
            rules.Grid.Fill(piece.At(step.Place.Anchor), ref fill);
            // If two slots hold the same id, the first is emptied, whichever was chosen; the
            // pieces are equal, so nothing is lost.
            rules.Slots.UpdateSlot(Array.FindIndex(rules.Slots.Slots, slot => slot.BlockId == id), BlockSlot.ID_EMPTY);

            var lines = fill.ClearCount;
            // With a Length of 5, two lines give 1 * (5 + 20) = 25 points and four give 3 * (5 +
            // 40) = 135.
            rules.Scores.CurScore += Math.Max(1, lines - 1) * (piece.Length + 10 * lines);
            game.Pieces++;
            game.Lines += lines;
            if (lines >= 3)
                game.GreatClears++;
        }
        return true;
    }

    /// <summary>Everywhere on an empty board.</summary>
    Placement[] PlacementsOf(int id)
    {
        if (places.TryGetValue(id, out var known))
            return known;
        var piece = rules.Solver.GetBlockById(id);
        var found = new List<Placement>();
        var empty = new GameGridHandler(Bitboard.Side);
        for (var cell = 0; cell < Bitboard.Side * Bitboard.Side; cell++)
        {
            var anchor = Bitboard.ToCell(cell);
            if (!empty.TryFill(piece.At(anchor)))
                continue;
            // One bit for each covered cell, so that the planner can test for overlap with a
            // single AND.
            var cells = UInt128.Zero;
            foreach (var offset in piece.Offsets)
                cells |= Bitboard.Cell(anchor.x + offset.x, anchor.y + offset.y);
            found.Add(new(anchor, cells));
        }
        return places[id] = [.. found];
    }
}
