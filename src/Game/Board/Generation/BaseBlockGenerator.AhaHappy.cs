using static Game.Board.Generation.BlockGenerateDefine;

namespace Game.Board.Generation;

/// <summary>"Aha" sets, which offer the player a clear of three lines or more.</summary>
public abstract partial class BaseBlockGenerator
{
    public enum EAhaHappyType
    {
        AHA_BASIC,
        AHA_PLUS1_1,
        AHA_PLUS1_2,
        AHA_PLUS2_1,
        AHA_PLUS2_2,
    }

    /// <summary>Returns false, having dealt nothing, when no kind of aha set is possible.</summary>
    bool GenAhaHappy(ScoreRulesConfig rule)
    {
        // The columns say in which order the kinds are tried, not how likely they are.
        Span<(int Order, EAhaHappyType Type)> kinds =
        [
            (rule.aha_basic, EAhaHappyType.AHA_BASIC),
            (rule.aha_plus1_1, EAhaHappyType.AHA_PLUS1_1),
            (rule.aha_plus1_2, EAhaHappyType.AHA_PLUS1_2),
            (rule.aha_plus2_1, EAhaHappyType.AHA_PLUS2_1),
            (rule.aha_plus2_2, EAhaHappyType.AHA_PLUS2_2),
        ];
        kinds.Sort();
        var roll = App.Current.Random.NextSingle();
        foreach (var (order, type) in kinds)
        {
            if (order <= 0 || !CanRunAhaType(type, rule, roll))
                continue;
            RunAhaType(type, rule);
            return true;
        }
        return false;
    }

    bool CanRunAhaType(EAhaHappyType type, ScoreRulesConfig rule, float roll) =>
        roll < rule.aha_rate
        && type switch
        {
            EAhaHappyType.AHA_BASIC => Solver.GetComboBlockCount() > 0,
            EAhaHappyType.AHA_PLUS1_1 => Solver.GetAhaPlusComboBlockCount() > 0,
            EAhaHappyType.AHA_PLUS1_2 => Solver.GetAhaPlusComboBlockCount() > 0
                && Solver.GetNoFillBlockList().Length > 0,
            _ => false,
        };

    void RunAhaType(EAhaHappyType type, ScoreRulesConfig rule)
    {
        switch (type)
        {
            case EAhaHappyType.AHA_PLUS1_1:
                BoardHost.Current.CountSetKind(LAST_GEN_TYPE_AHA_PLUS_1_1);
                GenAhaHappyPlus(rule, LAST_GEN_TYPE_AHA_PLUS_1_1);
                break;
            case EAhaHappyType.AHA_PLUS1_2:
                BoardHost.Current.CountSetKind(LAST_GEN_TYPE_AHA_PLUS_1_2);
                if (GenAhaHappyPlus(rule, LAST_GEN_TYPE_AHA_PLUS_1_2))
                    AddNoFill();
                break;
            default:
                GenAhaHappyBasic(rule);
                break;
        }
    }

    void GenAhaHappyBasic(ScoreRulesConfig rule)
    {
        Choices.Clear();
        foreach (var id in Solver.GetComboBlockList())
            if (Choices.Lacks(id))
                Choices.Add(id, FullWeight(Solver.GetConfigById(id), rule));
        if (DrawAha(rule, LAST_GEN_TYPE_AHA, out var drawn))
            Add(drawn);
    }

    /// <summary>Deals two pieces that together clear three lines or more.</summary>
    bool GenAhaHappyPlus(ScoreRulesConfig rule, int kind)
    {
        SetEqualChoices(Solver.GetAhaPlusComboBlockList());
        if (!DrawAha(rule, kind, out var drawn))
            return false;
        Set.AddRange(Solver.GetSubBlock(drawn));
        return true;
    }

    void AddNoFill()
    {
        SetEqualChoices(Solver.GetNoFillBlockList());
        if (Choices.Draw(out var drawn, out _))
            Add(drawn);
    }

    void SetEqualChoices(int[] ids)
    {
        Choices.Clear();
        foreach (var id in ids)
            if (Choices.Lacks(id))
                Choices.Add(id, 1);
    }

    /// <summary>
    /// Deals an ordinary piece instead, and returns false, when the draw is empty or its pick has no weight.
    /// </summary>
    bool DrawAha(ScoreRulesConfig rule, int kind, out int id)
    {
        if (!Choices.Draw(out id, out var weight) || weight == 0)
        {
            GenNormal(rule);
            return false;
        }
        Tables.SaveLastGenType(kind);
        BoardHost.Current.OnAhaDealt();
        return true;
    }
}
