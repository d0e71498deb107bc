/*
 * Deals sets of pieces for the board. GenBlocks saves the set's kind, picks one score rule for the
 * whole set, fills Set by weighted draws through Choices, and has PostGen write the result to the
 * slots; a revival gets a fixed set instead. A crowded board takes the GenHappy path, which may
 * hand over to the aha sets, and other boards use GenNormal. Modes change the outcome by
 * overriding the virtual members that supply tables, scores and the third piece. SetManager must
 * run before GenBlocks, since the fields it fills are null until then.
 */
using Game.Board.Pieces;
using Game.Board.Solving;
using static Game.Board.Generation.BlockGenerateDefine;

namespace Game.Board.Generation;

/// <summary>Deals a set of three pieces by weighted draws and lays it into the offered slots.</summary>
public abstract partial class BaseBlockGenerator(int slotCount)
{
    protected const int SetSize = 3;

    protected readonly List<BlockConfig> Set = new(slotCount);
    /// <summary>
    /// Shared by the different draws, so each one clears it before adding its own candidates.
    /// </summary>
    protected readonly WeightedDraw Choices = new();
    protected BlockSlotDataManager Slots = null!;
    protected BlockGenerateDataManager Tables = null!;
    protected BlockStateHandler Solver = null!;
    IScoreSource scores = null!;

    public void SetManager(
        BlockSlotDataManager slots,
        BlockGenerateDataManager tables,
        BlockStateHandler solver,
        IScoreSource scores
    )
    {
        Slots = slots;
        Tables = tables;
        Solver = solver;
        this.scores = scores;
    }

    /// <param name="fillRate">The filled share of the board.</param>
    public virtual void GenBlocks(bool revivalMode, float fillRate, bool isFastMode, int prevBestScore)
    {
        if (revivalMode)
        {
            Tables.SaveLastGenType(LAST_GEN_TYPE_RETIVAL);
            GenRevivalFixBlock();
            return;
        }
        var happy = IsHappyMode(1 - fillRate);
        // Saved before the draws, because a successful aha draw overwrites it with its own kind.
        Tables.SaveLastGenType(happy ? LAST_GEN_TYPE_HAPPY : LAST_GEN_TYPE_COMMON);
        var rule = PickScoreRulesConfig(GenerationRules.ScoreRatio(GetScore(), prevBestScore));
        Set.Clear();
        // A pass can add more than one piece: an aha pair adds two at once, after which
        // GenCompensate may still choose the third.
        while (Set.Count < SetSize)
        {
            if (happy)
                GenHappy(rule);
            else
                GenNormal(rule);
            if (Set.Count == SetSize - 1 && GenCompensate(Set[^1].id, rule) is { } last)
                Set.Add(last);
        }
        PostGen();
    }

    /// <summary>Lets a mode choose the third piece; null has it drawn like the others.</summary>
    protected virtual BlockConfig? GenCompensate(int blockId, ScoreRulesConfig rule) => null;

    protected virtual IReadOnlyList<ScoreRulesConfig> GetScoreRules() => Tables.GetScoreRuleInAhaPlus();

    protected virtual IReadOnlyList<ScoreRulesConfig> GetScoreRulesInBlankMode() => Tables.GetScoreRulesInBlankMode();

    protected virtual BlockTypeConfig? GetBlockTypeConfig(int value) => Tables.GetBlockTypeConfig(value);

    protected virtual float HappyModeRate() => ConstantsConfig.Instance.happy_mode;

    protected virtual int GetScore() => scores.CurScore;

    protected virtual int GetBestScore() => scores.PrevBestScore;

    protected ScoreRulesConfig PickScoreRulesConfig(float rate) => GenerationRules.PickRule(GetScoreRules(), rate);

    protected ScoreRulesConfig PickScoreRulesInBlankModeConfig(float rate) =>
        GenerationRules.PickRule(GetScoreRulesInBlankMode(), rate);

    protected bool IsHappyMode(float blankRate) => blankRate <= HappyModeRate();

    /// <summary>Draws a size first, then a piece of that size.</summary>
    void GenNormal(ScoreRulesConfig rule)
    {
        Choices.Clear();
        // Several pieces can share a size, so Lacks enters each size once; otherwise a size's
        // chance would grow with its number of pieces.
        foreach (var piece in Solver.BlockConfigsForGen)
            if (KeepsTotalInRange(piece.value) && Choices.Lacks(piece.value))
                Choices.Add(piece.value, ValueWeightGetter(piece.value, rule));
        var value = Choices.Draw(otherwise: 1);

        Choices.Clear();
        foreach (var piece in Solver.BlockConfigsForGen)
            if (piece.value == value)
                Choices.Add(piece.id, BlockWeightGetter(piece, rule));
        Add(Choices.Draw(otherwise: FallbackPiece));
    }

    /// <summary>On a crowded board the first piece fits and the second clears nothing by itself.</summary>
    void GenHappy(ScoreRulesConfig rule)
    {
        if (Set.Count == 0 && GenAhaHappy(rule))
            return;
        // The first pick needs a clear count of 0 or more, the second 0 or less, so negative
        // counts pass there too. The third pick, or an empty draw, falls through to GenNormal.
        if (Set.Count < 2)
        {
            Choices.Clear();
            foreach (var piece in Solver.BlockConfigsForGen)
            {
                var clears = Solver.GetPossibleClearCount(piece.id);
                if (Set.Count == 0 ? clears >= 0 : clears <= 0)
                    Choices.Add(piece.id, FullWeight(piece, rule));
            }
            if (Choices.Draw(out var id, out _))
            {
                Add(id);
                return;
            }
        }
        GenNormal(rule);
    }

    /// <summary>
    /// Tests only the third piece, together with the two already chosen: sizes 4 and 5 with a
    /// candidate of 3 give a total of 12 to check.
    /// </summary>
    bool KeepsTotalInRange(int value)
    {
        if (Set.Count < 2)
            return true;
        foreach (var piece in Set)
            value += piece.value;
        return GenerationRules.IsCellTotalInRange(value);
    }

    /// <summary>
    /// A size without a type row weighs 0, and a penalty above the rate is cut to 0: rate 30 less
    /// penalty 40 gives 0, not -10.
    /// </summary>
    protected int ValueWeightGetter(int value, ScoreRulesConfig rule) =>
        Math.Max(0, (GetBlockTypeConfig(value)?.Rate(rule.type_rate_level) ?? 0) - ValuePenalty(value));

    protected int BlockWeightGetter(BlockConfig piece, ScoreRulesConfig rule) =>
        Math.Max(0, piece.Rate(rule.block_rate_level) - BlockPenalty(piece.id));

    /// <summary>
    /// A product, so a 0 from either the piece or its size makes the whole weight 0.
    /// </summary>
    int FullWeight(BlockConfig piece, ScoreRulesConfig rule) =>
        BlockWeightGetter(piece, rule) * ValueWeightGetter(piece.value, rule);

    /// <summary>The weight that a size loses because the set or the holder already has a piece of it.</summary>
    protected int ValuePenalty(int value)
    {
        var limits = ConstantsConfig.Instance;
        var penalty =
            !Slots.IsHolderEmpty() && Solver.GetBlockById(Slots.GetHolderBlock()).Length == value
                ? limits.avoid_holder_value
                : 0;
        // Adds up per piece: two pieces of this size in the set cost avoid_repetition_value twice.
        foreach (var piece in Set)
            if (piece.value == value)
                penalty += limits.avoid_repetition_value;
        return penalty;
    }

    protected int BlockPenalty(int id)
    {
        var limits = ConstantsConfig.Instance;
        var penalty = !Slots.IsHolderEmpty() && Slots.GetHolderBlock() == id ? limits.avoid_holder_block : 0;
        foreach (var piece in Set)
            if (piece.id == id)
                penalty += limits.avoid_repetition_block;
        return penalty;
    }

    protected void Add(int id) => Set.Add(Solver.GetConfigById(id));

    /// <summary>Lays the set into the slots in random order.</summary>
    protected void PostGen()
    {
        // Without this, slot order would follow draw order, and the happy path's first pick would
        // land in slot 0.
        Set.Shuffle();
        for (var i = 0; i < Set.Count; i++)
            Slots.UpdateSlot(i, Set[i].id);
    }
}
