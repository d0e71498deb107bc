using System.Globalization;
using Device.Links;
using Game.Debugging;
using Game.Debugging.Commands;

namespace Vorlet;

/// <summary>
/// The words that the game adds to scripts: those of the <see cref="PointerPlayer"/>, and
/// <code>
/// link vorlet://activity   follows a link from another program
/// cheat AddScore 1000      runs a command of the debug console; needs --debug
/// later 24                 moves the player's clock on by that many hours
/// </code>
/// </summary>
public sealed class ScriptWords(HeadlessGame game)
{
    /// <summary>Returns false if the verb is none of these words.</summary>
    public bool Run(string verb, string rest)
    {
        if (verb == "link")
            LinkService.Instance.Open(rest);
        else if (verb == "cheat")
            Cheat(rest);
        else if (verb == "later")
            game.SkipTime(TimeSpan.FromHours(double.Parse(rest, CultureInfo.InvariantCulture)));
        else
            return game.Player.RunCommand(verb, rest);
        game.Run(0);
        return true;
    }

    void Cheat(string command)
    {
        if (DebugConsoleMono.Instance == null)
            throw new InvalidOperationException("Cheats need the debug console: start with --debug.");
        game.App.Post(() => DebugConsoleCheatManager.ExecuteCommand(command)); // inside a frame, which logs what it throws
    }
}
