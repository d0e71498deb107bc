namespace Engine.Hosting;

/// <summary>
/// Runs a game without a window, at a fixed 60 frames a second, with simulated input. Points are in canvas units. Every
/// input method also runs the frames that deliver the input.
/// </summary>
public class HeadlessHost(App app) : IDisposable
{
    protected const float FrameSeconds = 1 / 60f;

    public App App => app;

    /// <summary>Raised where a window would draw the frame.</summary>
    public event Action? FrameEnded;

    /// <summary>What the simulated player points with: a finger, unless this is set.</summary>
    public PointerKind PointerKind
    {
        get => app.Pointer.Kind;
        set => app.Pointer.Kind = value;
    }

    /// <summary>Runs that many seconds of frames as fast as possible, and at least one frame.</summary>
    public void Run(float seconds)
    {
        for (var n = Math.Max(1, (int)MathF.Round(seconds / FrameSeconds)); n > 0; n--)
        {
            app.Network.WaitForReplies();
            (app.Clock.WallClock as FrameTimeProvider)?.Advance(TimeSpan.FromSeconds(FrameSeconds));
            app.Frame(FrameSeconds);
            FrameEnded?.Invoke();
        }
    }

    /// <summary>Runs frames until the condition holds; throws after that many simulated seconds.</summary>
    public void RunUntil(Func<bool> condition, float seconds = 30)
    {
        for (var frames = seconds / FrameSeconds; !condition(); frames--)
        {
            if (frames <= 0)
                throw new TimeoutException($"The condition was not met within {seconds} s.");
            Run(FrameSeconds);
        }
    }

    /// <summary>
    /// The active component of that type at <paramref name="index"/> in tree order. Throws if there is none.
    /// </summary>
    public T One<T>(int index = 0)
        where T : class
    {
        var found = All<T>();
        return index < found.Count
            ? found[index]
            : throw new InvalidOperationException($"There are {found.Count} {typeof(T).Name} on the stage.");
    }

    /// <summary>All components of that type on active nodes, in tree order.</summary>
    public List<T> All<T>()
        where T : class
    {
        var found = new List<T>();
        app.Root.FindAll(found);
        found.RemoveAll(static component => component is Component { Node.ActiveInTree: false });
        return found;
    }

    /// <summary>Taps the node's centre. Whatever lies in front of the node gets the tap instead.</summary>
    public void Tap(Node node) => Tap(node.WorldCenter);

    public void Tap(Vector2 point)
    {
        app.Pointer.Press(point);
        Run(2 * FrameSeconds);
        app.Pointer.Release(point);
        Run(2 * FrameSeconds);
    }

    /// <summary>Moves the pointer without pressing.</summary>
    public void Hover(Vector2 point)
    {
        app.Pointer.Move(point);
        Run(FrameSeconds);
    }

    /// <summary>Presses and drags without releasing.</summary>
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

    /// <summary>Presses and releases the key of that character, without typing it.</summary>
    public void Stroke(char key)
    {
        app.Keyboard.SetKey(key, down: true);
        app.Keyboard.SetKey(key, down: false);
        Run(FrameSeconds);
    }

    public void Press(Key key, bool selects = false)
    {
        app.Keyboard.Press(key, selects);
        Run(FrameSeconds);
    }

    /// <summary>Saves a PNG of that size in pixels. The game stays resized to it.</summary>
    public void Screenshot(string path, int width = 540, int height = 960)
    {
        using var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        app.MakeCurrent();
        app.FitCanvas(width, height);
        app.Stage.Arrange(app.Root);
        app.Stage.Draw(canvas);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>From now on the file dialog answers with this file, or with null is cancelled.</summary>
    public void WillPick(string? path) => app.Phone.ChoosePicture = answer => answer(new(path));

    /// <summary>Ends the game as if the process had been killed.</summary>
    public void Dispose() => app.Dispose();
}
