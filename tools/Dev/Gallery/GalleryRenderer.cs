using Engine.Hosting;
using Game;
using Game.Modes;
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

    // The backdrop keeps moving, so a picture depends on the screens before it. Pinning their order keeps pictures
    // comparable when the screen table is rearranged. A new screen needs no entry: it follows these.
    // csharpier-ignore
    static readonly UIType[] pinnedOrder =
    [
        UIType.NormalPlayPage, UIType.HellPlayPage, UIType.Result, UIType.ResultHell, UIType.NewResult,
        UIType.Setting, UIType.SettingMusic, UIType.SettingHell, UIType.SettingHellMusic, UIType.DashBoard,
        UIType.ExitConfirm, UIType.Toast, UIType.Menu, UIType.MenuBgm, UIType.TransferUI, UIType.Pop_Up_Dialog,
        UIType.RestartConfirm, UIType.RestartConfirmHell, UIType.HellGuide, UIType.Mask, UIType.Prompt,
        UIType.BubblePopUp,
    ];

    readonly IGallerySection[] sections = Implementations.Of<IGallerySection>();
    int pictures;
    int errors;

    /// <summary>Play pages come first, as some dialogs show their game; then the home page as the backdrop.</summary>
    static IEnumerable<UIType> ScreensInOrder =>
        Screens
            .All.Where(static screen => screen.View != null)
            .OrderBy(static screen => screen.Layer != UILayer.Page)
            .ThenBy(static screen => screen.Type == UIType.HomePage)
            .ThenBy(static screen => pinnedOrder.TakeWhile(pinned => pinned != screen.Type).Count())
            .Select(static screen => screen.Type);

    /// <summary>Returns the exit code, which is 1 if the game logged an error or no picture was saved.</summary>
    public int Render()
    {
        foreach (var page in sections.SelectMany(static section => section.Pages).Where(page => IsWanted(page.Name)))
            Array.ForEach(Languages(page.Languages), language => RenderPage(page, language));
        if (IsWanted(Loading) || ScreensInOrder.Any(screen => IsWanted($"{screen}")))
            Array.ForEach(Languages(screenLanguages), RenderScreens);

        Console.WriteLine($"Pictures saved in {folder}: {pictures}");
        return pictures > 0 && errors == 0 ? 0 : 1;
    }

    bool IsWanted(string name) => name.Contains(onlyWord ?? "", StringComparison.OrdinalIgnoreCase);

    string[] Languages(string[] usual) => onlyLanguage == null ? usual : [onlyLanguage];

    void RenderPage(GalleryPage page, string language)
    {
        using var data = new TempFolder();
        var setup = new AppSetup
        {
            DataFolder = data.Path,
            Device = new() { Language = language },
        };
        using var game = new HeadlessHost(new App(setup));
        game.App.Root.Add(page.Show());
        game.Run(page.Seconds);
        SavePicture(game, page.Name, language);
        ReportErrors(game);
    }

    /// <summary>Unwanted screens are opened too, so that a picture looks the same whichever others are saved.</summary>
    void RenderScreens(string language)
    {
        var samples = sections.SelectMany(static section => section.Screens).ToDictionary(static sample => sample.Type);
        using var data = new TempFolder();
        using var game = new HeadlessGame(new() { DataFolder = data.Path, Language = language });
        game.Launch();
        game.Run(seconds: 1.5f);
        game.App.Resize(540, 960);
        SavePicture(game, Loading, language);
        game.RunUntil(static () => UIManager.Exists && UIManager.Instance.GameModuleInit);
        game.Run(seconds: 1);
        UIManager.Instance.Close(UIType.HomePage);
        foreach (var screen in ScreensInOrder)
        {
            Open(game, samples.GetValueOrDefault(screen) ?? new(screen));
            SavePicture(game, $"{screen}", language);
            if (screen != UIType.HomePage)
                UIManager.Instance.Close(screen);
            game.Run(seconds: .5f);
        }
        ReportErrors(game);
    }

    static void Open(HeadlessGame game, ScreenSample sample)
    {
        if (sample.Mode is { } mode)
        {
            GameMode.Instance.ChangeMode(mode);
            game.Run(seconds: 1.5f);
            if (GameMode.Instance.GetCurrentGameController() != null)
                game.Player.Play(moves: 22);
        }
        UIManager.Instance.Show(sample.Type, sample.Argument?.Invoke());
        game.Run(sample.Seconds);
    }

    void SavePicture(HeadlessHost game, string name, string language)
    {
        if (!IsWanted(name))
            return;
        game.Screenshot(Path.Combine(folder, $"{name}-{language}.png"));
        pictures++;
    }

    void ReportErrors(HeadlessHost game)
    {
        foreach (var error in game.App.Log.Errors)
            Console.Error.WriteLine(error);
        errors += game.App.Log.Errors.Count;
    }
}
