namespace Game.Props.Holder;

/// <summary>The player's keys, saved in the main record.</summary>
public sealed class HolderData : ICheckedRecord
{
    public int keys;

    public bool IsValid() => keys >= 0;
}
