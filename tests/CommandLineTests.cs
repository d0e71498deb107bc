using Vorlet;

namespace Tests;

public sealed class CommandLineTests
{
    static (int ExitCode, LaunchOptions? Options) Run(string line)
    {
        LaunchOptions? launched = null;
        var exitCode = CommandLine.Run(
            line.Split(' ', StringSplitOptions.RemoveEmptyEntries),
            options =>
            {
                launched = options;
                return 0;
            }
        );
        return (exitCode, launched);
    }

    [Fact]
    public void Without_options_the_game_opens_its_window_on_the_players_own_progress()
    {
        var options = Run("").Options!;
        Assert.Equal((null, null, null), (options.Script, options.Seed, options.Language));
        Assert.True(Path.IsPathRooted(options.DataFolder));
        Assert.Equal("Vorlet", Path.GetFileName(options.DataFolder));
    }

    [Theory]
    [InlineData("--offscreen")]
    [InlineData("--record sound.wav")]
    [InlineData("--seed many")]
    public void A_wrong_command_line_fails_and_starts_no_game(string line) => Assert.Equal((1, null), Run(line));
}
