/*
 * Checks how settings are layered and how mistakes in them are reported. Read lays a settings file
 * over the defaults, With lays one assignment over the result, and either throws a FormatException
 * that names the bad setting. Each test instance writes into its own temporary folder.
 */
namespace Tests.Configuration;

public sealed class SettingsTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    Settings Read(string file)
    {
        File.WriteAllText(Path.Combine(folder.Path, Settings.FileName), file);
        return Settings.Defaults.WithFileIn(folder.Path);
    }

    [Fact]
    public void The_players_file_overrides_the_defaults_and_the_command_line_overrides_both()
    {
        // The file sets the country to DE and the later assignment replaces it with JP, while the
        // safe area from the file stays.
        var settings = Read("""{ "debug": true, "device": { "country": "DE", "safeArea": { "top": 80.5 } } }""")
            .With("device.country=JP");
        var device = Settings.Defaults.Device with { Country = "JP", SafeArea = new(0, 0, 0, 80.5f) };
        Assert.Equal(Settings.Defaults with { Debug = true, Device = device }, settings);
    }

    /// <summary>
    /// The group 'keys' must be read over without an error and leave no trace, unlike the unknown
    /// 'adFill.baner' further down.
    /// </summary>
    [Fact]
    public void A_file_may_still_hold_the_settings_of_earlier_versions() =>
        Assert.Equal(
            Settings.Defaults with
            {
                Debug = true,
            },
            Read("""{ "keys": { "pushProductionId": "1", "pushKeyId": "2", "pushSecret": "3" }, "debug": true }""")
        );

    [Theory]
    [InlineData("device.contry=DE", "There is no setting 'device.contry'.")]
    [InlineData("device=DE", "There is no setting 'device'.")]
    [InlineData("debug", "The setting 'debug' has no value")]
    [InlineData("debug=yes", "'debug' must be true or false")]
    [InlineData("device.country=Germany", "'device.country' must be two capital letters")]
    [InlineData("device.systemLevel=3.5", "'device.systemLevel' must be a whole number")]
    [InlineData("device.dotsPerInch=many", "'device.dotsPerInch' must be a number")]
    [InlineData("device.safeArea.top=-1", "'device.safeArea' must be from 0")]
    [InlineData("server.address=http://example.org", "'server.address' must be an https address")]
    public void A_wrong_setting_is_named(string assignment, string message) =>
        Assert.Contains(message, Assert.Throws<FormatException>(() => Settings.Defaults.With(assignment)).Message);

    [Theory]
    [InlineData("""{ "adFill": { "baner": false } }""", "settings.json: There is no setting 'adFill.baner'.")]
    [InlineData("{\n nonsense", "settings.json: Line 2 is not valid JSON.")]
    [InlineData("[]", "settings.json: The settings must stand between { and }.")]
    public void A_wrong_file_is_named(string file, string message) =>
        Assert.EndsWith(message, Assert.Throws<FormatException>(() => Read(file)).Message);
}
