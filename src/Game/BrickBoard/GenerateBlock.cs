namespace Game.BrickBoard;

/// <summary>The pieces that a level's author chose for one round.</summary>
public sealed class GenerateBlock
{
    public int[]? block_id;
}
