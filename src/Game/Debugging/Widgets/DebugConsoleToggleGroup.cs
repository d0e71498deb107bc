/*
 * Makes registered toggles exclusive: DispatchSet switches off each one except the toggle it is
 * given, which it leaves as it is.
 */
namespace Game.Debugging.Widgets;

public sealed class DebugConsoleToggleGroup
{
    readonly List<DebugConsoleToggle> toggles = [];

    public void RegistToggle(DebugConsoleToggle toggle) => toggles.Add(toggle);

    public void UnregistToggle(DebugConsoleToggle toggle) => toggles.Remove(toggle);

    /// <summary>Turns all the others off.</summary>
    public void DispatchSet(DebugConsoleToggle toggle)
    {
        // Set must not register or unregister a toggle here, since changing the list inside the
        // loop throws.
        foreach (var other in toggles)
            if (other != toggle)
                other.Set(false);
    }
}
