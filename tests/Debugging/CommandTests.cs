/*
 * Checks how a typed line is split, converted, matched to a command and run, and how buttons fill
 * in such lines. The small commands below are registered from this class: Echo stores its
 * arguments where a test can read them, Letter must not be reached, and Throw fails on purpose.
 * Some tests call the manager directly, others go through the console window.
 */
using Game.Debugging.Commands;

namespace Tests.Debugging;

public sealed class CommandTests : ConsoleGame
{
    public CommandTests() => DebugConsoleCheatManager.Register([typeof(CommandTests)]);

    [DebugConsoleCheatCommand("Echo")]
    static void Echo(byte number, bool flag, string word) =>
        App.Current.Prefs.SetText("echo", $"{number} {flag} {word}");

    [DebugConsoleCheatCommand("Letter")]
    static void Letter(char letter) => Assert.Fail($"It got {letter}.");

    [DebugConsoleCheatCommand("Throw")]
    static void Throw() => throw new InvalidOperationException("no game");

    /// <summary>
    /// Fractions are rounded to the nearest even number, so 2.5 gives 2 and 3.5 gives 4. A word
    /// other than true becomes False without an error.
    /// </summary>
    [Theory]
    [InlineData("Echo  2.5 TRUE a ", "2 True a")]
    [InlineData("Echo 3.5 yes b", "4 False b")]
    public void Words_become_arguments(string line, string echo)
    {
        DebugConsoleCheatManager.ExecuteCommand(line);
        Assert.Equal(echo, App.Prefs.GetText("echo"));
    }

    /// <summary>
    /// Names are case-sensitive, and 256 is one above the range of a byte.
    /// </summary>
    [Theory]
    [InlineData(" ", "command name missing.")]
    [InlineData("echo", "command not found(echo)")]
    [InlineData("Echo 1 true", "command params count not match.(expect 3 got 2)")]
    [InlineData("Echo one true a", "Parse command params exception: ")]
    [InlineData("Echo 256 true a", "Parse command params exception: ")]
    [InlineData("Letter a", "Unexpected command param type = System.Char")]
    public void A_wrong_line_is_refused(string line, string error)
    {
        DebugConsoleCheatManager.ExecuteCommand(line);
        Assert.StartsWith("ExecuteCommand Error: " + error, Assert.Single(TakeErrors()));
        Assert.False(App.Prefs.Has("echo"));
    }

    /// <summary>
    /// The first slash ends the group and the last one starts the caption. What lies between is the
    /// key, so A/B/B/C gives A, B/B and C.
    /// </summary>
    [Theory]
    [InlineData("C", null, null)]
    [InlineData("A/C", "A", null)]
    [InlineData("A/B/B/C", "A", "B/B")]
    public void A_label_may_name_a_group_and_a_key(string label, string? group, string? key)
    {
        DebugConsoleCheatManager.AddCheatButton(label, "Run", 9);
        Assert.Equal([new(group, key, "C", "Run", 9)], DebugConsoleCheatManager.GetCheatButtons(9));
    }

    [Fact]
    public void A_button_fills_every_command_line_and_only_Enter_runs_it()
    {
        Open("Cheats");
        Tap("设置插屏显示次数");
        Tap("Log");
        // Nothing is stored yet, so the button only filled in the line.
        Assert.False(App.Prefs.Has("classical_inter_show_every"));
        Game.Tap(Game.One<DebugConsoleCheatInput>().Field);
        // The 0 is added to the 10 already filled in, hence 100.
        Game.Type("0");
        Game.Press(Key.Enter);
        Assert.Equal(100, App.Prefs.GetInt("classical_inter_show_every"));
        Assert.False(IsOpen);
    }

    [Fact]
    public void What_a_command_throws_is_logged_and_the_console_stays_open()
    {
        Open();
        DebugConsoleCheatInput.SetCheatText("Throw");
        Tap("Run");
        Assert.Equal(["InvalidOperationException: no game"], TakeErrors());
        Assert.True(IsOpen);
    }
}
