using Game.Debugging;
using Game.Debugging.Commands;

namespace Vorlet;

/// <summary>
/// The words that the game adds to scripts: those of the <see cref="PointerPlayer"/>, and with <c>--debug</c>
/// <code>
/// cheat AddScore 1000      runs a command of the debug console
/// </code>
/// </summary>
public sealed class ScriptWords(HeadlessGame game)
{
    /// <summary>Returns false if the verb is none of these words.</summary>
    public bool Run(string verb, string rest)
    {
        if (verb != "cheat")
            return game.Player.RunCommand(verb, rest);
        if (DebugConsoleMono.Instance == null)
            throw new InvalidOperationException("Cheats need the debug console: start with --debug.");
        game.App.Post(() => DebugConsoleCheatManager.ExecuteCommand(rest)); // inside a frame, which logs what it throws
        game.Run(0);
        return true;
    }
}
