namespace Game.Foundation.Rolls;

/// <summary>One choice of a weighted random pick.</summary>
public sealed class RollData<T>
{
    public T? Id;
    public int Weight;
}
