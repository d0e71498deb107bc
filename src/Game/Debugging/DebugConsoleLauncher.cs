/*
 * Sets up the console when the launcher wakes, on a layer of its own. If a console already exists,
 * it logs an error and adds nothing.
 */
using Game.Debugging.Settings;

namespace Game.Debugging;

/// <summary>Creates the game's one console, in front of everything but the device's panels.</summary>
public sealed class DebugConsoleLauncher(DebugConsoleSettingsObject settings, DebugConsoleBuildInfoObject? buildInfo)
    : Node
{
    protected override void OnWake()
    {
        if (DebugConsoleMono.Instance != null)
        {
            App.Log.Error("DebugConsoleLauncher cannot support multiple instance.");
            return;
        }
        Anchor = Anchor.Fill;
        Add(new Layer { Order = int.MaxValue - 1 });
        var console = Add(new DebugConsoleMono());
        console.SettingObject = settings;
        console.BuildObject = buildInfo;
        // Comes last because Init reads both properties and fails without a SettingObject.
        console.Init();
    }
}
