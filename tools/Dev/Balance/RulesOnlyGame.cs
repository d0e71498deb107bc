/*
 * Builds the grid, slots, scores, tables, solver and dealer of one mode around shared objects. A
 * caller plays by changing Grid, Slots and Scores, then calls Deal for the next set. Deal passes
 * on the grid's current fill rate and the previous best score, so both must be up to date before
 * the call.
 */
using Game.Board.Generation;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Board.Solving;
using Game.Records;

namespace Dev.Balance;

/// <summary>The rules and the dealer of classic or hard mode, joined as in play, but without a screen.</summary>
public sealed class RulesOnlyGame
{
    /// <summary>
    /// The initializers of Grid, Slots and Scores run before this body, so they can be handed on
    /// here. Tables and Solver must be set before Dealer, which takes both.
    /// </summary>
    public RulesOnlyGame(bool hard)
    {
        var shapes = Config<NormalBlockConfig>.Instance.GetDataList();
        // Hard mode has its own pieces, but the solver is given the normal shapes in both modes.
        IReadOnlyList<BlockConfig> pieces = hard ? Config<HellBlockConfig>.Instance.GetDataList() : shapes;
        IReadOnlyList<BlockTypeConfig> types = hard
            ? Config<HellBlockTypeConfig>.Instance.GetDataList()
            : Config<BlockTypeConfig>.Instance.GetDataList();
        Tables = new(
            types,
            Config<BlockTypeExtendConfig>.Instance.GetDataList(),
            Config<CheatHellBlockTypeExtendConfig>.Instance.GetDataList()
        );
        Solver = new(Grid, Slots, pieces, shapes);
        Dealer = new(
            Slots,
            Tables,
            Solver,
            Scores,
            hard ? new HellBlockGenerator(3, Solver) : new NormalBlockGenerator(3)
        );
    }

    public GameGridHandler Grid { get; } = new(Bitboard.Side);
    public BlockSlotDataManager Slots { get; } = new(3);
    public GameDataHandler Scores { get; } = new();
    public BlockGenerateDataManager Tables { get; }
    public BlockStateHandler Solver { get; }
    public BlockGeneratorHandler Dealer { get; }

    /// <summary>Deals three new pieces and returns the generation type of the set.</summary>
    public int Deal(bool fast = false, bool revival = false)
    {
        Dealer.GenBlocks(revival, Grid.FillRate(), fast, Scores.PrevBestScore);
        return Tables.GetLastGenType();
    }
}
