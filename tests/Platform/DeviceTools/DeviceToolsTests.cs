/*
 * Exercises the device helpers against a headless host: screen and system checks, safe area,
 * native bridge calls, analytics events, sharing and opening links. Start builds the host from a
 * test's settings and connects the device services, so it comes before any call to a helper. What
 * the helpers do is observed through replaced phone and keyboard callbacks, sent events and nodes
 * on the screen.
 */
using Device;
using Device.Kit;
using Game.Platform.DeviceTools;
using Game.Platform.NativeApi;
using Game.Platform.Notch;

namespace Tests.Platform.DeviceTools;

public sealed class DeviceToolsTests : IDisposable
{
    readonly TempFolder folder = new();
    /// <summary>
    /// Unset until Start runs; since Dispose uses it, a test that skips Start fails there.
    /// </summary>
    HeadlessHost game = null!;

    void Start(params string[] settings)
    {
        game = new(new App(new() { DataFolder = folder.Path, Settings = Settings.Defaults.With(settings) }));
        DeviceServices.Connect(game.App);
    }

    public void Dispose()
    {
        // The host goes before the folder that holds its data, and the error check comes last so
        // that it also covers errors logged during shutdown.
        game.Dispose();
        folder.Dispose();
        Assert.Empty(game.App.Log.Errors);
    }

    [Theory]
    [InlineData(1080, 2400, 440, false)]
    [InlineData(1600, 2560, 320, true)]
    public void A_tablet_has_a_diagonal_of_seven_inches(int width, int height, int dotsPerInch, bool isTablet)
    {
        Start($"device.dotsPerInch={dotsPerInch}");
        game.App.Resize(width, height);
        Assert.Equal(isTablet, PlatformTools.Instance.IsTablet());
    }

    [Theory]
    [InlineData(20, true, true)]
    [InlineData(23, true, false)]
    [InlineData(24, false, false)]
    public void Old_systems_are_low_end(int level, bool low, bool lowLow)
    {
        Start($"device.systemLevel={level}");
        var tools = PlatformTools.Instance;
        Assert.Equal((low, lowLow), (tools.IsLowEndDevice(), tools.IsLowLowEndDevice()));
    }

    [Fact]
    public void Insets_are_pixels_and_a_notch_lowers_the_top_edge_once()
    {
        Start("device.safeArea.top=80", "device.safeArea.bottom=40", "device.safeArea.right=20");
        game.App.Resize(540, 960);
        // The sides run from -1 to 4, so both ends lie outside the known directions and must give
        // 0. At 540 by 960 the configured 80, 40 and 20 come back halved.
        var insets = Enumerable
            .Range(-1, 6)
            .Select(side => PlatformTools.Instance.GetSafeArea((SafeAreaDirection)side));
        Assert.Equal([0, 40, 20, 0, 10, 0], insets);

        var page = game.App.Root.Add(new Node { Anchor = Anchor.Fill }.With(new NotchScreenAdapter()));
        game.Run(1);
        // The page moves by the full 80 at its top edge, and running on must not add the offset
        // again.
        Assert.Equal((Vector2.Zero, new Vector2(0, -80)), (page.OffsetMin, page.OffsetMax));
    }

    [Fact]
    public void The_phone_has_every_method_that_nothing_calls_yet()
    {
        Start("device.country=", "device.language=pt-BR");
        var tools = PlatformTools.Instance;
        Assert.Equal(("", "Desktop", "33"), (tools.GetCountryCode(), tools.GetDeviceModel(), tools.GetOsVersion()));
        Assert.NotEmpty(tools.GetOsBuildId());
        Assert.Equal("PT", NativeUtils.GetDeviceLanguage());
        Assert.Equal("false", AndroidNativeBridge.IsPad());
        Assert.False(AndroidNativeBridge.IsPlayServicesAvailable());
        Assert.NotNull(AndroidNativeBridge.CreateHashMap("""{"a":1}"""));
        AndroidNativeBridge.InitDisCutout();

        AFPatcher.BeginEvent("level");
        AFPatcher.Append("score", 12);
        AFPatcher.Send();
        AFPatcher.SendEvent("purchase", new() { ["price"] = 1.5, ["first"] = true });
        Assert.Equal(["12"], SentEvents.Of("level", "score"));
        // The dictionary is flattened into key, value and type name, each ended by a semicolon and
        // a line break.
        Assert.Equal(["price;\n1.5;\nDouble;\nfirst;\nTrue;\nBoolean;\n"], SentEvents.Of("purchase", "text"));

        NativeApiManager.Instance.ShowToast("Hello");
        game.Run(.1f);
        Assert.Equal("Hello", game.One<PlainText>().Value);
    }

    [Fact]
    public void Sharing_copies_the_store_link_and_says_so_once()
    {
        Start("server.storeHost=https://example.org");
        var clipboard = "";
        game.App.Keyboard.WriteClipboard = text => clipboard = text;
        LocalService.ShareWithText("");
        // The second share must not stack another banner on the first.
        LocalService.ShareWithText("");
        game.Run(.1f);
        Assert.Equal(
            "https://example.org/store/apps/details?id=app.brannow.tiles.zadud&referrer=utm_source%3DAboutRateUs%26utm_medium%3Dcpi",
            clipboard
        );
        Assert.Single(game.All<PlainBanner>());
    }

    [Theory]
    [InlineData("https://example.org/a b", "https://example.org/a%20b")]
    [InlineData("http://127.0.0.1:8080/tos.html", "http://127.0.0.1:8080/tos.html")]
    [InlineData("file:///bin/sh", null)]
    [InlineData("/bin/sh", null)]
    [InlineData("javascript:alert(1)", null)]
    [InlineData("--help", null)]
    public void Only_web_addresses_reach_the_browser(string address, string? expected)
    {
        Start();
        string? opened = null;
        // Stands in for the browser, so a test opens nothing and a rejected address leaves the
        // variable null.
        game.App.Phone.OpenInBrowser = page =>
        {
            opened = page;
            return true;
        };
        // The space in the first case is escaped on the way, while other schemes, bare paths and
        // option-like text are dropped.
        AndroidNativeBridge.OpenUrl(address);
        game.Run(0);
        Assert.Equal(expected, opened);
    }
}
