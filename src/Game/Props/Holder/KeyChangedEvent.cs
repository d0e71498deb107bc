namespace Game.Props.Holder;

/// <summary>The player has other keys than before.</summary>
/// <param name="ChangeCount">Nothing when the count was replaced.</param>
/// <param name="ChangeType">One of <see cref="KeyChangedType"/>, or empty.</param>
public sealed record KeyChangedEvent(int Current, int ChangeCount, string ChangeType);

public static class KeyChangedType
{
    public const string Add = "add";
}
