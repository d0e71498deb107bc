using Engine.Hosting;
using Vorlet;

namespace Dev.Gallery;

/// <summary>Saves a picture of every gallery page and every screen as <c>name-language.png</c>.</summary>
/// <param name="onlyLanguage">Replaces the usual languages of every picture.</param>
/// <param name="onlyWord">Leaves out the pictures whose name does not contain it, in any case.</param>
sealed class GalleryRenderer(string folder, string? onlyLanguage, string? onlyWord)
{
    const string Loading = "Loading";

    /// <summary>German has the longest words, Arabic runs from right to left.</summary>
    static readonly string[] screenLanguages = ["en", "de", "ar"];

    int pictures;
    int errors;

    /// <summary>Returns the exit code, which is 1 if the game logged an error or no picture was saved.</summary>
    public int Render()
    {
        foreach (var page in GalleryPage.All)
            InEachLanguage(page.Name, page.Languages, language => RenderPage(page, language));
        InEachLanguage(Loading, screenLanguages, RenderLoading);
        foreach (var screen in ScreenSample.All)
            InEachLanguage(screen.Name, screenLanguages, language => RenderScreen(screen, language));

        Console.WriteLine($"Pictures saved in {folder}: {pictures}");
        return pictures > 0 && errors == 0 ? 0 : 1;
    }

    void InEachLanguage(string name, string[] usual, Action<string> render)
    {
        if (name.Contains(onlyWord ?? "", StringComparison.OrdinalIgnoreCase))
            Array.ForEach(onlyLanguage == null ? usual : [onlyLanguage], render);
    }

    void RenderPage(GalleryPage page, string language)
    {
        using var data = new TempFolder();
        var setup = new AppSetup
        {
            DataFolder = data.Path,
            Settings = Settings.Defaults.With($"device.language={language}"),
        };
        using var game = new HeadlessHost(new App(setup));
        game.App.Root.Add(page.Show());
        game.Run(page.Seconds);
        SavePicture(game, page.Name, language);
    }

    void RenderLoading(string language)
    {
        using var data = new TempFolder();
        using var game = new HeadlessGame(new() { DataFolder = data.Path, Language = language });
        game.Launch();
        game.Run(seconds: 1.5f);
        SavePicture(game, Loading, language);
    }

    /// <summary>Each screen gets a game of its own, so that its picture does not depend on the others.</summary>
    void RenderScreen(ScreenSample sample, string language)
    {
        using var data = new TempFolder();
        using var game = new HeadlessGame(
            new()
            {
                DataFolder = data.Path,
                Language = language,
                Event = sample.Event,
            }
        );
        game.Start();
        sample.Open(game);
        game.Run(sample.Seconds);
        SavePicture(game, sample.Name, language);
    }

    void SavePicture(HeadlessHost game, string name, string language)
    {
        game.Screenshot(Path.Combine(folder, $"{name}-{language}.png"));
        pictures++;
        foreach (var error in game.App.Log.Errors)
            Console.Error.WriteLine(error);
        errors += game.App.Log.Errors.Count;
    }
}
