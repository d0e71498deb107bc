/*
 * Shows each entry of Widgets.All alone in a new headless game for each of its languages, runs it
 * for half a second and saves it as name-language.png; the games share one temporary data folder,
 * deleted even when a drawing throws.
 */
using Engine.Hosting;

namespace Vorlet.Gallery;

/// <summary>Draws every shelf into a folder of pictures.</summary>
static class Exhibition
{
    public static int Hang(string folder)
    {
        var data = Directory.CreateTempSubdirectory("vorlet-gallery").FullName;
        try
        {
            foreach (var shelf in Widgets.All)
                foreach (var language in shelf.Languages)
                {
                    using var game = new Headless(new(new() { DataFolder = data, Device = new() { Language = language } }));
                    game.App.Root.Add(shelf.Show());
                    game.Run(seconds: .5f);
                    game.Picture(Path.Combine(folder, $"{shelf.Name}-{language}.png"));
                }
            return 0;
        }
        finally { Directory.Delete(data, recursive: true); }
    }
}
