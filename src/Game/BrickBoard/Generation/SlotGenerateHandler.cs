/*
 * Runs the choice of a round's pieces in an event level. Gen turns the score and the filling of
 * the board into modes, then takes the author's set for the round or lets SetBuilder draw one, and
 * shuffles it. GenElement decides separately whether one of the offered pieces carries a
 * collectable. SetBlockStateHandler must be called before either of them, and the difficulty
 * selects the rules that GenElement uses.
 */
using Game.Board.Generation;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Saves;

namespace Game.BrickBoard.Generation;

/// <summary>Chooses the three pieces of a round in an event level, and which of them carries a collectable.</summary>
public sealed class SlotGenerateHandler
{
    const int WantedTargetWeight = 60;
    const int CompleteTargetWeight = 20;
    const int FailsBeforeHelp = 3;

    readonly List<ScoreRulesConfig> scoreRules = Config<ScoreRulesConfig>.Instance[CgVariant.Activity].GetDataList();
    readonly List<ActivityBlockRuleConfig> levelRules = Config<ActivityBlockRuleConfig>.Instance.GetDataList();
    readonly WeightedDraw targetDraw = new();
    IBlockStateHandler fits = null!;
    SetBuilder builder = null!;
    List<GenerateBlock>? designed;
    int difficulty;

    public void SetBlockStateHandler(IBlockStateHandler handler)
    {
        fits = handler;
        // The builder keeps the handler it was given, so a new handler needs a new builder.
        builder = new(handler);
    }

    public void SetActivityDifficulty(int difficult) => difficulty = difficult;

    /// <summary>The sets that the level's author chose, one a round.</summary>
    public void SetGenList(List<GenerateBlock>? list) => designed = list;

    public BlockGenerateResult Gen(GenerateParam param)
    {
        // One roll serves all three modes, so they overlap instead of being independent. With a
        // die rate of 0.1 and an aha rate of 0.3, a roll of 0.05 passes both and 0.2 passes only
        // aha.
        var roll = App.Current.Random.NextSingle();
        var limits = ConstantsConfig.Instance;
        var rule = GenerationRules.PickRule(scoreRules, GenerationRules.ScoreRatio(param.Score, param.PreBestScore));
        // The cast prevents integer division: 16 empty cells of 64 give 0.25, and a fill rate of
        // 0.75 in the result.
        var empty = (float)param.EmptyCount / (param.FillCount + param.EmptyCount);
        var info = new BlockGeneratorInfo(rule)
        {
            Round = param.Round,
            IsHappyMode = empty <= limits.happy_mode,
            IsDie = roll <= rule.die_mode_rate && fits.HasAny(PieceFilters.FitsNowhere),
            IsAhaMode = roll <= rule.aha_rate && fits.HasAny(PieceFilters.ClearsThree),
            IsBlank = 1 - empty <= limits.blank_mode && roll <= rule.blank_mode_rate,
        };
        var (kind, set) = DesignedSet(param.Round) is { } ids
            ? (BlockGenerateDefine.LAST_GEN_TYPE_DESIGN, ids)
            : builder.Build(info);
        // The builder fills its places in a fixed order, for example the helpful piece first, and
        // shuffling hides that. The list belongs to the builder, so the result gets a copy.
        set.Shuffle();
        return new(kind, [.. set], 1 - empty);
    }

    /// <summary>
    /// Round 1 is index 0. A round past the end, or one without a positive id, yields null and the
    /// set is drawn instead. The copy keeps the shuffle away from the author's array.
    /// </summary>
    List<int>? DesignedSet(int round) =>
        designed?.ElementAtOrDefault(round - 1)?.block_id is { } ids && ids.Any(id => id > 0) ? [.. ids] : null;

    /// <param name="elements">For each slot the id of what its piece carries, 0 for nothing.</param>
    /// <returns>False when the roll gave this set no collectable.</returns>
    public bool GenElement(int[] slots, float progress, ActivityGameData gameData, out int[] elements)
    {
        elements = new int[slots.Length];
        var rule = GetConfig(progress);
        var roll = App.Current.Random.NextSingle();
        // From the third failure on the rate is multiplied: 0.2 with a factor of 2 becomes 0.4.
        var rate = gameData.FailTimes >= FailsBeforeHelp ? rule.target_rate * rule.easy_target_rate : rule.target_rate;
        if (rate == 0 || roll > rate)
            return false;

        targetDraw.Clear();
        // Completed targets stay in the draw, at 20 against 60 for one still wanted.
        foreach (var target in gameData.Collections)
            targetDraw.Add(target.Id, target.Collected < target.NeedCount ? WantedTargetWeight : CompleteTargetWeight);
        // Only a filled slot whose piece can be placed now may carry something. If there is none,
        // elements stays all 0 although the method returns true.
        int[] carriers = [.. Enumerable.Range(0, slots.Length).Where(i => slots[i] > 0 && fits.CanPut(slots[i]))];
        if (targetDraw.Draw(out var id, out _) && carriers.Length > 0)
            elements[carriers[App.Current.Random.Next(carriers.Length)]] = id;
        return true;
    }

    /// <summary>The rule of this level's difficulty at this progress.</summary>
    public ActivityBlockRuleConfig GetConfig(float progress)
    {
        progress = Math.Min(progress, 1);
        var rules = levelRules.FindAll(rule => rule.difficult == difficulty);
        if (rules.Count == 0)
        {
            D.Error($"can't find activity block rule config:{difficulty}");
            return levelRules[0];
        }
        // Both bounds are inclusive, so on a shared border the earlier rule wins.
        return rules.Find(rule => rule.min <= progress && progress <= rule.max) ?? rules[0];
    }
}
