namespace Game.Props.Holder;

/// <summary>The player's keys, saved in the main record.</summary>
public sealed class HolderData
{
    public int keys;
}
