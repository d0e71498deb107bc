namespace Game.Props.Holder;

/// <summary>It is kept in the main record.</summary>
public sealed class HolderData
{
    public int keys;
}
