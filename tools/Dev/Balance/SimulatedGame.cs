namespace Dev.Balance;

/// <summary>The outcome of a simulated game.</summary>
public sealed class SimulatedGame
{
    public const float SecondsPerPiece = 2.5f;

    public int Score;
    public int Pieces;
    public int Lines;

    /// <summary>Moves that cleared three lines or more.</summary>
    public int GreatClears;

    /// <summary>The filled share of the board on which it ended.</summary>
    public float FillRate;

    /// <summary>Whether this is the player's first game in the mode.</summary>
    public bool IsFirst;

    public float Seconds => Pieces * SecondsPerPiece;
}
