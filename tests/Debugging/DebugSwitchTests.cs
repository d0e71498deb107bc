/*
 * Checks that the console and its commands are missing without the debug setting and work once it
 * is on. The test plays script lines, first in the game from the fixture and then in a second game
 * on the same folder.
 */
using Game.Debugging;
using Game.Debugging.Commands;
using Vorlet;

namespace Tests.Debugging;

public sealed class DebugSwitchTests : StartedGame
{
    void Play(params string[] script) => new ScriptPlayer(game, folder, new ScriptWords(game).Run).Play(script);

    [Fact]
    public void The_console_and_its_commands_exist_only_with_the_switch()
    {
        Assert.Null(DebugConsoleMono.Instance);
        Assert.Empty(DebugConsoleCheatManager.CheatDic);
        Assert.Contains("--debug", Assert.Throws<FormatException>(() => Play("cheat SetLang de")).Message);

        game.Dispose();
        game = new(new() { DataFolder = folder, Set = ["debug=true"] });
        game.Start();
        Play("cheat SetLang de", "key `", "tap \"Cheats\"", "back");
        Assert.Equal("de", game.App.Terms.Language);
        Assert.Empty(game.All<ConsoleWindow>());
        // Back must close only the console and not reach the home page beneath it.
        Assert.False(UIManager.Instance.IsUIOpened(UIType.ExitConfirm));
    }
}
