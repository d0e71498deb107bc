namespace Game.BrickBoard;

/// <summary>A collection target of an event level, with the player's progress.</summary>
[Unbuilt]
public sealed class Collection
{
    public int Id;
    public int Collected;
    public int NeedCount;
}
