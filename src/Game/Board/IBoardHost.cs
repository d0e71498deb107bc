namespace Game.Board;

/// <summary>Everything that the board's rules ask of, or report to, the areas above them.</summary>
public interface IBoardHost
{
    /// <summary>The running mode, or <see cref="EGameMode.None"/> before there is one.</summary>
    EGameMode Mode { get; }

    bool IsHolderAvailable { get; }
    bool InRotateMode { get; }
    bool CanAffordRotation { get; }

    /// <summary>True when an experiment asks for the moves of every classic round to be reported.</summary>
    bool ReportsRoundSteps { get; }

    /// <summary>Spends the rotate items for one placed piece. False when the player has too few.</summary>
    bool TryPayForRotation();

    void OnSlotRotate(int fromBlockId);

    void OnMovedToHolder(int blockId);

    /// <summary>Called after every update of a solver, which uses up much of a frame.</summary>
    void OnSolverUpdated();

    /// <summary>Called when a generator turns to a kind of set that the statistics count.</summary>
    /// <param name="kind">One of the kinds in <see cref="Generation.BlockGenerateDefine"/>.</param>
    void CountSetKind(int kind);

    /// <summary>
    /// Called when a piece, or a pair, that clears three lines or more has been drawn for a crowded board.
    /// </summary>
    void OnAhaDealt();
}
