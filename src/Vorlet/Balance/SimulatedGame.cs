namespace Vorlet.Balance;

/// <summary>What is known of a simulated game.</summary>
sealed class SimulatedGame
{
    public int Score, Pieces, Lines, Sets;
    /// <summary>Moves that cleared three lines or more.</summary>
    public int GreatClears;
    /// <summary>How many sets of each kind were dealt.</summary>
    public readonly int[] Kinds = new int[10];
    /// <summary>Of the board on which it ended.</summary>
    public float FillRate;
}
