/*
 * Looks in each language for texts that do not fit, once over the sample screens in running games
 * and once over the gallery's widgets in a bare host. TextFit does the judging after the motions
 * have come to rest. The faults are collected and reported together at the end, so one run shows
 * all that a language needs.
 */
using Dev.Gallery;
using Game.Modes;
using Vorlet;

namespace Tests.Shell.Ui;

public sealed class LanguageTests : IDisposable
{
    /// <summary>Only where things come to rest matters here, and long frames get there sooner.</summary>
    const float FrameSeconds = .25f;

    readonly TempFolder folder = new();

    /// <summary>
    /// Each text file's name is a language code; languages.json lies beside them but is not a
    /// language.
    /// </summary>
    public static TheoryData<string> Languages =>
        [
            .. Directory
                .GetFiles(Path.Combine(Repository.Root, "content", "texts"), "*.json")
                .Select(static path => Path.GetFileNameWithoutExtension(path))
                .Where(static name => name != "languages"),
        ];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_text_of_every_screen_fits_its_place(string language)
    {
        var faults = new List<string>();
        foreach (var group in ScreenSample.All.GroupBy(static sample => (sample.Event, sample.Mode)))
        {
            // Starting a game costs far more than opening a screen, so samples share one.
            using var game = Start(language, group.Key.Event, group.Key.Mode);
            foreach (var sample in group)
                faults.AddRange(FaultsOf(game, sample).Select(fault => $"{sample.Name}: {fault}"));
        }
        AssertNone(faults);
    }

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_text_of_every_widget_fits_its_place(string language)
    {
        var settings = Settings.Defaults.With($"device.language={language}");
        using var host = new HeadlessHost(new App(new AppSetup { DataFolder = NewDataFolder(), Settings = settings }));
        var faults = new List<string>();

        // The pages that are drawn only in English have no translated text.
        foreach (var page in GalleryPage.All.Where(static page => page.Languages is not ["en"]))
        {
            var view = host.App.Root.Add(page.Show());
            Run(host, page.Seconds);
            // TextFit.Faults is a lazy query. AddRange walks it here, so it must stay ahead of
            // Destroy.
            faults.AddRange(TextFit.Faults(view).Select(fault => $"{page.Name}: {fault}"));
            view.Destroy();
        }
        AssertNone(faults);
    }

    /// <summary>
    /// Puts the whole list into the message, one fault per line, where Assert.Empty might shorten
    /// it.
    /// </summary>
    static void AssertNone(List<string> faults) => Assert.True(faults.Count == 0, string.Join('\n', faults));

    HeadlessGame Start(string language, string? runningEvent, EGameMode? mode)
    {
        var game = new HeadlessGame(
            new()
            {
                DataFolder = NewDataFolder(),
                Language = language,
                Event = runningEvent,
            }
        );
        game.Start();
        UIManager.Instance.Close(UIType.TotalScoreBubble);
        // Without a mode the samples open over the home page; with one, the home page makes way
        // for that mode's play page.
        if (mode != null)
        {
            UIManager.Instance.Close(UIType.HomePage);
            GameMode.Instance.ChangeMode(mode.Value);
            Run(game, seconds: 1.5f);
        }
        return game;
    }

    static List<string> FaultsOf(HeadlessGame game, ScreenSample sample)
    {
        var screens = UIManager.Instance;
        // Samples share a game, so what is open now is noted and restored below; otherwise one
        // sample would change what the next is judged on.
        var openBefore = OpenScreens();
        screens.Show(sample.Type, sample.Argument?.Invoke());
        Assert.True(screens.IsUIOpened(sample.Type), $"{sample.Name} did not open.");
        Run(game, sample.Seconds);

        // A screen that closes by itself is judged by what it leaves on show.
        List<string> faults = [.. TextFit.Faults(screens.GetBaseUI(sample.Type)?.Node ?? screens.UICanvas)];
        foreach (var type in OpenScreens().Except(openBefore))
            screens.Close(type);
        // Showing a sample may have closed a page that was open before, so those screens are shown
        // again.
        foreach (var type in openBefore)
            screens.Show(type);
        return faults;
    }

    /// <summary>
    /// A new folder for each game keeps stored settings and progress from passing from one to the
    /// next.
    /// </summary>
    string NewDataFolder() => Directory.CreateDirectory(Path.Combine(folder.Path, Path.GetRandomFileName())).FullName;

    /// <summary>
    /// The order is that of the enum's values, not that in which the screens were opened.
    /// </summary>
    static UIType[] OpenScreens() => [.. Enum.GetValues<UIType>().Where(UIManager.Instance.IsUIOpened)];

    static void Run(HeadlessHost game, float seconds)
    {
        // Runs whole frames and so rounds up: 1.5 s takes 6 frames, .3 s takes 2 and lasts .5 s,
        // and 0 runs none.
        for (var time = 0f; time < seconds; time += FrameSeconds)
            game.App.Frame(FrameSeconds);
    }

    public void Dispose() => folder.Dispose();
}
