namespace Game.BrickBoard;

/// <summary>Something to collect in an event level.</summary>
[Unbuilt]
public sealed class Collection
{
    public int Id;
    public int Collected;
    public int NeedCount;
}
