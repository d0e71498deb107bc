namespace Game.Board.Generation;

/// <summary>The state of a set while its pieces are chosen one by one.</summary>
public sealed class BlockGeneratorInfo(ScoreRulesConfig rule)
{
    /// <summary>The rule row of the set; null after <see cref="Reset"/>.</summary>
    public ScoreRulesConfig? RuleConfig { get; private set; } = rule;
    public int TypeRateLevel => RuleConfig?.type_rate_level ?? 0;
    public int BlockRateLevel => RuleConfig?.block_rate_level ?? 0;

    /// <summary>The round of an event level.</summary>
    public int Round { get; init; }

    /// <summary>The held piece of an event level, which is dealt less often; 0 for none.</summary>
    public int HolderId { get; set; }
    public bool IsHappyMode { get; set; }
    public bool IsAhaMode { get; set; }
    public bool IsDie { get; set; }
    public bool IsBlank { get; set; }
    public bool IsBlankAha { get; init; }

    /// <summary>The number of pieces drawn so far; the fallback piece does not count.</summary>
    public int Step { get; private set; }

    /// <summary>The number of cells in the pieces drawn so far.</summary>
    public int TotalBlock { get; private set; }

    public void Count(BlockConfig piece)
    {
        Step++;
        TotalBlock += piece.value;
    }

    /// <summary>The third piece must bring the set's cell total into the allowed range.</summary>
    public bool AllowsSize(int value) => Step < 2 || GenerationRules.IsCellTotalInRange(TotalBlock + value);

    public void Reset()
    {
        RuleConfig = null;
        Step = TotalBlock = HolderId = 0;
        IsHappyMode = IsAhaMode = IsDie = IsBlank = false;
    }
}
