namespace Game.Foundation.Rolls;

/// <summary>One choice and how likely it is.</summary>
public sealed class RollData<T>
{
    public T? Id;
    public int Weight;
}
