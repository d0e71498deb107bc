/*
 * Renders two WebP files into a folder, a still row of gallery pictures and an animation of some
 * moves. SaveScreens has the gallery renderer write each picture to a temporary folder and draws
 * it, scaled, into its place in the row. SaveMoves plays a headless game and adds a Camera to its
 * root, whose coroutine collects frames until the moves are done and the list is encoded.
 */
using Vorlet;

namespace Dev.Gallery;

/// <summary>Makes the README's pictures from the running game: some screens side by side, and a few moves.</summary>
static class Showcase
{
    const int Width = 324;
    const int Height = 576;
    const int Gap = 12;
    /// <summary>
    /// An upper limit: filming ends sooner if no best move can be played.
    /// </summary>
    const int Moves = 8;

    static readonly SKWebpEncoderOptions quality = new(SKWebpEncoderCompression.Lossy, 85);

    /// <summary>Names of gallery pictures.</summary>
    static readonly string[] screens =
    [
        "HomePage",
        "PuzzlePlayPage",
        "LevelPage-climb-top",
        "event-level-play-collect",
    ];

    public static void Render(string folder)
    {
        Directory.CreateDirectory(folder);
        SaveScreens(Path.Combine(folder, "screens.webp"));
        SaveMoves(Path.Combine(folder, "moves.webp"));
    }

    static void SaveScreens(string path)
    {
        using var gallery = new TempFolder();
        // A gap follows each screen but the last, so four screens need 4 * 336 - 12 = 1332 pixels.
        using var row = new SKBitmap(screens.Length * (Width + Gap) - Gap, Height);
        using var canvas = new SKCanvas(row);
        canvas.Clear();
        foreach (var (place, name) in screens.Index())
        {
            // Each name must match a gallery picture exactly, because the file read next is built
            // from the same name and language.
            new GalleryRenderer(gallery.Path, "en", name).Render();
            using var picture = SKImage.FromEncodedData(Path.Combine(gallery.Path, $"{name}-en.png"));
            // The third screen, at place 2, starts at x = 672.
            var area = SKRect.Create(place * (Width + Gap), 0, Width, Height);
            canvas.DrawImage(picture, area, new SKSamplingOptions(SKCubicResampler.Mitchell));
        }
        using var pixels = row.PeekPixels();
        using var file = File.Create(path);
        SKWebpEncoder.Encode(file, pixels, quality);
    }

    static void SaveMoves(string path)
    {
        using var data = new TempFolder();
        using var game = new HeadlessGame(new() { DataFolder = data.Path });
        game.Start();
        game.Tap(game.One<Game.Home.HomePageUI>().Start);
        game.Run(seconds: 2);
        game.Player.Play(moves: 14);

        // The start and the first 14 moves are over before the stage is resized and the camera
        // added, so the film begins on a board already in play.
        game.App.Resize(Width, Height);
        var camera = game.App.Root.Add(new Camera());
        for (var move = 0; move < Moves && game.Player.PlayBestMove(); move++)
            game.Run(seconds: .7f);
        using var file = File.Create(path);
        SKWebpEncoder.EncodeAnimated(file, [.. camera.Frames], quality);
    }

    /// <summary>Keeps a picture of every other frame.</summary>
    sealed class Camera : Component
    {
        public List<SKWebpEncoderFrame> Frames { get; } = [];

        protected override void OnStart() => Run(Film());

        IEnumerator<Wait> Film()
        {
            while (true)
            {
                // Waits until the frame is finished, so the picture shows its final state, and
                // then for the next frame, so none is looked at twice.
                yield return Wait.EndOfFrame;
                // Half the frames are kept and each is shown for 1/30 second, which gives true
                // speed when the game runs 60 frames a second.
                if (App.Clock.Frame % 2 == 0)
                    Frames.Add(new(Shoot(), TimeSpan.FromSeconds(1 / 30.0)));
                yield return Wait.Frame;
            }
        }

        SKBitmap Shoot()
        {
            // The bitmap is not disposed here, because it goes into Frames and is read only when
            // the animation is encoded.
            var picture = new SKBitmap(Width, Height);
            using var canvas = new SKCanvas(picture);
            App.Stage.Draw(canvas);
            return picture;
        }
    }
}
