/*
 * Starts the debug console in a running game and leaves it closed, so derived tests call Open
 * before they tap anything in it.
 */
using Game.Debugging;
using Game.Debugging.Cheats;
using Game.Debugging.Settings;

namespace Tests.Debugging;

/// <summary>A fixture with an empty game and a closed console.</summary>
public abstract class ConsoleGame : RunningGame
{
    protected ConsoleGame() => StartConsole();

    protected static DebugConsoleSettings LiveSettings => DebugConsoleManager.GetSettings()!;
    protected static bool IsOpen => DebugConsoleMono.Instance!.IsMainPageShowing();

    /// <summary>
    /// Kept apart from the constructor because a test has to call it again after restarting the
    /// game.
    /// </summary>
    protected void StartConsole()
    {
        CheatManager.Init();
        Game.Run(0);
    }

    protected void Open(string tab = "Log")
    {
        Game.Stroke('`');
        Tap(tab);
    }

    protected void Tap(string caption) => Game.TapCaption(caption);
}
