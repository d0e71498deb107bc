using Game.Board.Solving;

namespace Game.Board.Generation;

/// <summary>
/// Hard mode's generator. It has its own tables and favours a third piece that is listed as a match of the second.
/// </summary>
public sealed class HellBlockGenerator : NormalBlockGenerator
{
    public HellBlockGenerator(int slotCount, BlockStateHandler solver)
        : base(slotCount) => Solver = solver;

    protected override IReadOnlyList<ScoreRulesConfig> GetScoreRules() => Tables.GetHellScoreRules();

    protected override BlockTypeConfig? GetBlockTypeConfig(int value) => Tables.GetHellBlockTypeConfig(value);

    protected override BlockExtendConfig? GetBlockExtendConfig(int id) =>
        Config<CheatHellBlockExtendConfig>.Instance.GetData(id);

    protected override BlockTypeConfig? GetBlockTypeExtendConfig(int value) =>
        Tables.GetCheatHellBlockTypeExtendConfig(value);

    /// <summary>
    /// Draws any piece that fits, whatever the set's cell total; matches of the previous piece weigh more.
    /// </summary>
    protected override BlockConfig? GenCompensate(int blockId, ScoreRulesConfig rule)
    {
        if (Config<HellMatchConfig>.Instance.GetData(blockId) is not { } match)
            return null;
        Choices.Clear();
        foreach (var piece in Solver.BlockConfigsForGen)
            if (Solver.GetPossibleClearCount(piece.id) >= 0)
                Choices.Add(piece.id, BlockWeightGetter(piece, rule) + GetMatchWeight(match, piece.id));
        return Choices.Draw(out var id, out _) ? Solver.GetConfigById(id) : null;
    }

    static int GetMatchWeight(HellMatchConfig match, int id) =>
        Array.LastIndexOf(match.matchs, id) is var place && place >= 0 ? match.weights[place] : 0;
}
