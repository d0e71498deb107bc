namespace Game.Props.Holder;

/// <summary>Raised when the player's key count changes.</summary>
/// <param name="ChangeCount">The difference, or 0 when the count was replaced.</param>
/// <param name="ChangeType">One of <see cref="KeyChangedType"/>, or empty.</param>
public sealed record KeyChangedEvent(int Current, int ChangeCount, string ChangeType);

public static class KeyChangedType
{
    public const string Add = "add";
}
