/*
 * Drives an App in simulated time, as fast as the machine allows. The input methods change the
 * app's pointer or keyboard and then go through Run, which plays the frames in which the game can
 * react. Run and Picture call app.Enter before they work on the app. The App passed in is disposed
 * with this object.
 */
namespace Engine.Hosting;

/// <summary>Plays a game without a window: a hand for the pointer, a clock turned by hand, and pictures.</summary>
public class Headless(App app) : IDisposable
{
    protected const float Step = 1 / 60f;

    public App App => app;

    /// <summary>
    /// Rounds to whole frames, at least one: 0.5 s gives 30, and 0 s still gives 1. The wall clock
    /// moves ahead of each frame, and only if it is a FrameTime.
    /// </summary>
    public void Run(float seconds)
    {
        app.Enter();
        for (var n = Math.Max(1, (int)MathF.Round(seconds / Step)); n > 0; n--)
        {
            (app.Clock.Wall as FrameTime)?.Advance(TimeSpan.FromSeconds(Step));
            app.Frame(Step);
        }
    }

    /// <summary>Runs until it is so; a game that never gets there fails.</summary>
    public void RunUntil(Func<bool> so, float seconds = 30)
    {
        // Asks before each frame, so a condition that already holds costs none; 30 s allow about
        // 1800 frames.
        for (var frames = seconds / Step; !so(); frames--)
        {
            if (frames <= 0) throw new TimeoutException($"It did not come to pass within {seconds} s.");
            Run(Step);
        }
    }

    public T One<T>(int index = 0) where T : class
    {
        var found = All<T>();
        return index < found.Count ? found[index] : throw new InvalidOperationException($"There are {found.Count} {typeof(T).Name} on the stage.");
    }

    public List<T> All<T>() where T : class
    {
        var found = new List<T>();
        app.Root.FindAll(found);
        // Drops components whose node is not living; a match that is no Component stays.
        found.RemoveAll(static part => part is Component { Node.Living: false });
        return found;
    }

    public void Tap(Node node) => Tap(node.WorldCenter);

    public void Tap(Vector2 place)
    {
        app.Pointer.Press(place);
        Run(2 * Step);
        app.Pointer.Release(place);
        Run(2 * Step);
    }

    /// <summary>Takes what is there and moves it, without letting go.</summary>
    public void Hold(Vector2 from, Vector2 to, float seconds = .2f)
    {
        app.Pointer.Press(from);
        var steps = Math.Max(1, (int)(seconds / Step));
        // With 4 steps the pointer goes to 1/4, 1/2, 3/4 and the end of the way; the Run after the
        // loop plays the last move.
        for (var i = 1; i <= steps; i++)
        {
            Run(Step);
            app.Pointer.Move(Vector2.Lerp(from, to, (float)i / steps));
        }
        Run(Step);
    }

    public void Release()
    {
        app.Pointer.Release(app.Pointer.Position);
        Run(Step);
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        Hold(from, to);
        Release();
    }

    public void Back()
    {
        app.Pointer.BackKey = true;
        Run(Step);
    }

    public void Type(string text)
    {
        app.Keyboard.Type(text);
        Run(Step);
    }

    public void Press(Key key, bool selects = false)
    {
        app.Keyboard.Press(key, selects);
        Run(Step);
    }

    public void Picture(string path, int width = 540, int height = 960)
    {
        using var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        // Plays no frame: the stage is arranged again for the new size, which the app then keeps.
        app.Enter();
        app.Resize(width, height);
        app.Stage.Arrange(app.Root);
        app.Stage.Draw(canvas);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>As though the process had ended here.</summary>
    public void Dispose() => app.Dispose();
}
