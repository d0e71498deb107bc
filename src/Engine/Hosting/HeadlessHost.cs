namespace Engine.Hosting;

/// <summary>Plays a game without a window: a hand for the pointer, a clock turned by hand, and pictures.</summary>
public class HeadlessHost(App app) : IDisposable
{
    protected const float FrameSeconds = 1 / 60f;

    public App App => app;

    public void Run(float seconds)
    {
        app.MakeCurrent();
        for (var n = Math.Max(1, (int)MathF.Round(seconds / FrameSeconds)); n > 0; n--)
        {
            (app.Clock.WallClock as FrameTimeProvider)?.Advance(TimeSpan.FromSeconds(FrameSeconds));
            app.Frame(FrameSeconds);
        }
    }

    /// <summary>Runs until it is so; a game that never gets there fails.</summary>
    public void RunUntil(Func<bool> condition, float seconds = 30)
    {
        for (var frames = seconds / FrameSeconds; !condition(); frames--)
        {
            if (frames <= 0)
                throw new TimeoutException($"It did not come to pass within {seconds} s.");
            Run(FrameSeconds);
        }
    }

    public T One<T>(int index = 0)
        where T : class
    {
        var found = All<T>();
        return index < found.Count
            ? found[index]
            : throw new InvalidOperationException($"There are {found.Count} {typeof(T).Name} on the stage.");
    }

    public List<T> All<T>()
        where T : class
    {
        var found = new List<T>();
        app.Root.FindAll(found);
        found.RemoveAll(static part => part is Component { Node.ActiveInTree: false });
        return found;
    }

    public void Tap(Node node) => Tap(node.WorldCenter);

    public void Tap(Vector2 point)
    {
        app.Pointer.Press(point);
        Run(2 * FrameSeconds);
        app.Pointer.Release(point);
        Run(2 * FrameSeconds);
    }

    /// <summary>Takes what is there and moves it, without letting go.</summary>
    public void Hold(Vector2 from, Vector2 to, float seconds = .2f)
    {
        app.Pointer.Press(from);
        var steps = Math.Max(1, (int)(seconds / FrameSeconds));
        for (var i = 1; i <= steps; i++)
        {
            Run(FrameSeconds);
            app.Pointer.Move(Vector2.Lerp(from, to, (float)i / steps));
        }
        Run(FrameSeconds);
    }

    public void Release()
    {
        app.Pointer.Release(app.Pointer.Position);
        Run(FrameSeconds);
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        Hold(from, to);
        Release();
    }

    public void Back()
    {
        app.Pointer.BackKey = true;
        Run(FrameSeconds);
    }

    public void Type(string text)
    {
        app.Keyboard.Type(text);
        Run(FrameSeconds);
    }

    public void Press(Key key, bool selects = false)
    {
        app.Keyboard.Press(key, selects);
        Run(FrameSeconds);
    }

    public void Screenshot(string path, int width = 540, int height = 960)
    {
        using var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        app.MakeCurrent();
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
