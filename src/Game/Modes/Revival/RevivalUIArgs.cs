namespace Game.Modes.Revival;

/// <param name="Slots">The pieces that fitted nowhere.</param>
public sealed record RevivalUIArgs(List<BlockConfig> Slots, Action Success, Action Failure)
{
    /// <summary>How far the game is below the best score; 0 when it holds the record.</summary>
    public int PointsToBest { get; init; }
}
