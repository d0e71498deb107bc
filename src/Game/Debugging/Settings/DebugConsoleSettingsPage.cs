/*
 * Builds one scrolling column of switches, each bound to a boolean field of the live settings.
 * Flipping one writes the field and then announces the change, which refreshes the pop-ups and
 * saves the settings.
 */
using Game.Debugging.Widgets;

namespace Game.Debugging.Settings;

/// <summary>The switches of the two pop-ups and of the command line.</summary>
public sealed class DebugConsoleSettingsPage : BaseDebugConsolePage
{
    /// <summary>
    /// Returns a reference to the field, so one lambda serves for both reading and writing. The
    /// target must therefore be a field and not an ordinary property.
    /// </summary>
    delegate ref bool Setting();

    public override void Init()
    {
        var rows = new Column(ConsoleTheme.Gap, new(ConsoleTheme.Margin))
        {
            ConsoleText.Heading("Log pop-up"),
            Switch("Show the log pop-up", () => ref LiveSettings.PopupLogShow),
            Switch("Drag the log pop-up", () => ref LiveSettings.PopupLogDraggable),
            ConsoleText.Heading("Frame rate pop-up"),
            Switch("Show the frame rate pop-up", () => ref LiveSettings.PopupFpsShow),
            Switch("Drag the frame rate pop-up", () => ref LiveSettings.PopupFpsDraggable),
            Switch("Frames per second", () => ref LiveSettings.PopupFpsShowFps),
            Switch("Frame time", () => ref LiveSettings.PopupFpsShowFrameTime),
            Switch("Average", () => ref LiveSettings.PopupFpsShowAverageFPS),
            Switch("Minimum and maximum", () => ref LiveSettings.PopupFpsShowMinMaxFPS),
            Switch("Version and build time", () => ref LiveSettings.PopupFpsShowVersionInfo),
            ConsoleText.Heading("Cheats"),
            Switch("Close after running a command", () => ref LiveSettings.CloseOnCheatSubmit),
        };
        Add(new ConsoleScrollView(rows));
    }

    /// <summary>
    /// The starting state is read once, when the row is built. Afterwards the switch keeps its own.
    /// </summary>
    static ConsoleSwitch Switch(string caption, Setting setting) =>
        new(
            caption,
            setting(),
            on =>
            {
                setting() = on;
                // Comes after the write, because listeners read the new value during this call.
                LiveSettings.DispatchChanged();
            }
        );
}
