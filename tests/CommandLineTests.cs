/*
 * Checks how a command line becomes launch options and an exit code. Each test passes one line to
 * Run, which parses it with a local callback in place of the game and silences the output. The
 * callback keeps the options it receives, so a test can tell a launch from a refusal as well as
 * read the values.
 */
using Vorlet;

namespace Tests;

public sealed class CommandLineTests
{
    /// <summary>
    /// Splits on spaces, so no argument in a test line can contain one. Options stays null when the
    /// parser refuses the line, because Play is then not called.
    /// </summary>
    static (int ExitCode, LaunchOptions? Options) Run(string line)
    {
        LaunchOptions? launched = null;
        var command = CommandLine.Parse(line.Split(' ', StringSplitOptions.RemoveEmptyEntries), Play);
        var exitCode = command.Invoke(new() { Output = TextWriter.Null, Error = TextWriter.Null });
        return (exitCode, launched);

        int Play(LaunchOptions options)
        {
            launched = options;
            return 0;
        }
    }

    [Fact]
    public void Without_options_the_game_opens_its_window_on_the_players_own_progress()
    {
        var options = Run("").Options!;
        Assert.Equal((null, null, 0), (options.Script, options.Seed, options.Set.Count));
        Assert.Null(options.DataFolder);
        Assert.True(Path.IsPathRooted(LaunchOptions.PlayersFolder));
        Assert.Equal("Vorlet", Path.GetFileName(LaunchOptions.PlayersFolder));
    }

    /// <summary>
    /// Zero must stay distinct from the null that stands for no seed.
    /// </summary>
    [Fact]
    public void A_seed_of_zero_is_a_seed() => Assert.Equal(0, Run("--seed 0").Options!.Seed);

    [Fact]
    public void A_link_is_handed_to_the_game() =>
        Assert.Equal("vorlet://activity/1", Run("--seed 3 vorlet://activity/1").Options!.Link);

    [Fact]
    public void Options_override_the_settings()
    {
        var line =
            "--debug --language de --server https://example.org --set device.country=JP --set adFill.banner=false";
        var settings = Settings.Defaults.With(Run(line).Options!.Set);
        Assert.Equal(
            (true, "de", "https://example.org", "JP", false),
            (
                settings.Debug,
                settings.Device.Language,
                settings.Server.Address,
                settings.Device.Country,
                settings.AdFill.Banner
            )
        );
    }

    /// <summary>
    /// The pair (1, null) demands both a failing exit code and that Play was not reached.
    /// </summary>
    [Theory]
    [InlineData("--offscreen")]
    [InlineData("--record sound.wav")]
    [InlineData("--seed many")]
    [InlineData("--script .")]
    [InlineData("--language xx")]
    [InlineData("--debgu")]
    public void A_wrong_command_line_fails_and_starts_no_game(string line) => Assert.Equal((1, null), Run(line));
}
