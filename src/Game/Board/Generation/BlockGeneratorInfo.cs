namespace Game.Board.Generation;

/// <summary>The state of a set while its pieces are chosen one by one.</summary>
public sealed class BlockGeneratorInfo(ScoreRulesConfig rule)
{
    public int TypeRateLevel { get; } = rule.type_rate_level;
    public int BlockRateLevel { get; } = rule.block_rate_level;

    /// <summary>The round of an event level.</summary>
    public int Round { get; init; }
    public bool IsHappyMode { get; init; }
    public bool IsAhaMode { get; init; }
    public bool IsDie { get; init; }
    public bool IsBlank { get; init; }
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
}
