namespace Engine.Platform;

/// <summary>How the system's file dialog ended.</summary>
/// <param name="Path">The chosen file; null when the player cancelled or no dialog opened.</param>
public sealed record FileChoice(string? Path, bool DialogOpened = true)
{
    public static readonly FileChoice NoDialog = new(null, DialogOpened: false);
}
