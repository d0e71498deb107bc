/*
 * Plays whole games without a display: each dealt set goes to a planner, whose steps are carried
 * out until a piece fits nowhere. Play resets the board and scores, then deals and calls PlaySet
 * until that returns false. The solver and dealer hold the same grid, slots and scores that
 * PlaySet changes, so each step must be booked there before the next deal. The cached places and
 * the fast flag outlive a game, so one instance plays its games one after another.
 */
using Game.Board;
using Game.Board.Generation;
using Game.Board.Records;
using Game.Foundation.Config;

namespace Vorlet.Balance;

/// <summary>Classic or hard mode with its real rules and dealer, but no screen, turns, magnet, holder or revival.</summary>
sealed class SimulatedMode
{
    readonly GameGridHandler grid = new(Bits.Side);
    readonly BlockSlotDataManager slots = new(3);
    readonly GameDataHandler scores = new();
    readonly BlockStateHandler solver;
    readonly BlockGeneratorHandler dealer;
    /// <summary>
    /// Keyed by block id. The places are those on an empty board, so they stay valid from game to
    /// game.
    /// </summary>
    readonly Dictionary<int, Place[]> places = [];
    FillResult fill = new();
    bool fast;

    /// <summary>
    /// Hard mode changes the pieces, their type table and the generator; the solver is given the
    /// normal shapes in both modes.
    /// </summary>
    public SimulatedMode(bool hard)
    {
        var shapes = Config<NormalBlockConfig>.Instance.GetDataList();
        IReadOnlyList<BlockConfig> pieces = hard ? Config<HellBlockConfig>.Instance.GetDataList() : shapes;
        IReadOnlyList<BlockTypeConfig> types = hard ? Config<HellBlockTypeConfig>.Instance.GetDataList() : Config<BlockTypeConfig>.Instance.GetDataList();
        var tables = new BlockGenerateDataManager(types, Config<BlockTypeExtendConfig>.Instance.GetDataList(), Config<CheatHellBlockTypeExtendConfig>.Instance.GetDataList());
        solver = new(grid, slots, pieces, shapes);
        dealer = new(slots, tables, solver, scores, hard ? new HellBlockGenerator(3, solver) : new NormalBlockGenerator(3));
    }

    /// <param name="best">The player's best score so far.</param>
    public SimulatedGame Play(Planner player, int best)
    {
        grid.SetGridData(new int[Bits.Side, Bits.Side]);
        (scores.CurScore, scores.PrevBestScore) = (0, best);
        var game = new SimulatedGame();
        do dealer.GenBlocks(false, grid.FillRate(), fast, best);
        while (PlaySet(player, game));
        game.Score = scores.CurScore;
        game.FillRate = grid.FillRate();
        // Decides for the next game, since this one is over: a long game is followed by a fast
        // one, and after a fast one the flag falls back to false.
        fast = !fast && game.Seconds >= ConstantsConfig.Instance.fast_mode;
        return game;
    }

    /// <summary>False when a piece is left that fits nowhere.</summary>
    bool PlaySet(Planner player, SimulatedGame game)
    {
        for (var left = slots.GetSlotBlocks(); left.Length > 0; left = slots.GetSlotBlocks())
        {
            if (player.Choose(Bits.Filled(grid.GetBoardData()), Array.ConvertAll(left, PlacesOf)) is not { } step) return false;
            var id = left[step.Slot];
            var piece = solver.GetBlockById(id);
            grid.Fill(piece.At(step.Place.Anchor), ref fill);
            // The step's slot counts only the pieces still left, so the real slot has to be found
            // by block id.
            slots.UpdateSlot(Array.FindIndex(slots.Slots, slot => slot.BlockId == id), BlockSlot.ID_EMPTY);

            var lines = fill.ClearCount;
            // With a Length of 4, no line gives 1 * 4 = 4 points and three lines give 2 * (4 + 30)
            // = 68.
            scores.CurScore += Math.Max(1, lines - 1) * (piece.Length + 10 * lines);
            game.Pieces++;
            game.Lines += lines;
            if (lines >= 3) game.GreatClears++;
        }
        return true;
    }

    /// <summary>Everywhere on an empty board.</summary>
    Place[] PlacesOf(int id)
    {
        if (places.TryGetValue(id, out var known)) return known;
        var piece = solver.GetBlockById(id);
        var found = new List<Place>();
        var empty = new GameGridHandler(Bits.Side);
        for (var cell = 0; cell < Bits.Side * Bits.Side; cell++)
        {
            var anchor = Bits.Place(cell);
            if (!empty.TryFill(piece.At(anchor))) continue;
            var cells = UInt128.Zero;
            foreach (var offset in piece.Offsets) cells |= Bits.Cell(anchor.x + offset.x, anchor.y + offset.y);
            found.Add(new(anchor, cells));
        }
        return places[id] = [.. found];
    }
}
