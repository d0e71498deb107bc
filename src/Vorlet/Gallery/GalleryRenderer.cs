/*
 * Draws two sets of pictures into one folder and returns an exit code. Render first shows each
 * entry of KitPages.All alone in a bare host, then calls RenderScreens once per language, which
 * launches the whole game and opens its screens one after another through UIManager, with
 * arguments and waiting times from ScreenSamples. Both sets keep their data under one temporary
 * folder that is deleted at the end. The result is 0 only if no run of the screens logged an
 * error.
 */
using Engine.Hosting;
using Game;
using Game.Modes;

namespace Vorlet.Gallery;

/// <summary>Draws every shelf and every screen into a folder of pictures.</summary>
static class GalleryRenderer
{
    /// <summary>German has the longest words, Arabic runs from right to left.</summary>
    static readonly string[] languages = ["en", "de", "ar"];

    /// <param name="language">All that are worth seeing when it is empty.</param>
    public static int Render(string folder, string language)
    {
        var data = Directory.CreateTempSubdirectory("vorlet-gallery").FullName;
        try
        {
            // A given language replaces the page's own list: with "ja", the page "lists" is drawn
            // once, in ja, though it names only en and ar.
            foreach (var shelf in KitPages.All)
            foreach (var spoken in language == "" ? shelf.Languages : [language])
            {
                using var game = new HeadlessHost(
                    new(
                        new()
                        {
                            DataFolder = data,
                            Device = new() { Language = spoken },
                        }
                    )
                );
                game.App.Root.Add(shelf.Show());
                game.Run(shelf.Seconds);
                game.Screenshot(Path.Combine(folder, $"{shelf.Name}-{spoken}.png"));
            }
            // Sum runs every language before the comparison, so errors logged in one do not keep
            // the next from being drawn: counts of 0, 2 and 0 add up to 2 and return 1. Each
            // language has its own subfolder, so progress saved by one does not reach another.
            return
                (language == "" ? languages : [language]).Sum(spoken =>
                    RenderScreens(folder, Path.Combine(data, spoken), spoken)
                ) == 0
                ? 0
                : 1;
        }
        finally
        {
            Directory.Delete(data, recursive: true);
        }
    }

    /// <summary>Tells how many errors there were.</summary>
    static int RenderScreens(string folder, string data, string language)
    {
        using var game = new HeadlessGame(new() { DataFolder = data, Language = language });
        game.Launch();
        game.Run(seconds: 1.5f);
        game.Screenshot(Path.Combine(folder, $"Loading-{language}.png"));
        game.RunUntil(static () => UIManager.Exists && UIManager.Instance.GameModuleInit);
        game.Run(seconds: 1);
        // The home page is up once the game is ready; closed here, it is shown again at its turn
        // below.
        UIManager.Instance.Close(UIType.HomePage);
        // First the pages with their games, of which some dialogs tell; the home page last, for the dialogs to lie on.
        foreach (
            var screen in Screens
                .All.Where(static s => s.View != null)
                .OrderBy(static s =>
                    s.Type == UIType.HomePage ? 1
                    : s.Layer == UILayer.Page ? 0
                    : 2
                )
        )
        {
            if (ScreenSamples.ModeOf(screen.Type) is { } mode)
                Play(game, mode);
            UIManager.Instance.Show(screen.Type, ScreenSamples.ArgumentsFor(screen.Type));
            game.Run(ScreenSamples.SecondsFor(screen.Type));
            game.Screenshot(Path.Combine(folder, $"{screen.Type}-{language}.png"));
            if (screen.Type != UIType.HomePage)
                UIManager.Instance.Close(screen.Type);
            game.Run(seconds: .5f);
        }
        foreach (var error in game.App.Log.Errors)
            Console.Error.WriteLine(error);
        return game.App.Log.Errors.Count;
    }

    static void Play(HeadlessGame game, EGameMode mode)
    {
        GameMode.Instance.ChangeMode(mode);
        game.Run(seconds: 1.5f);
        if (GameMode.Instance.GetCurrentGameController() != null)
            game.Player.RunCommand("play", "22");
    }
}
